import { screen } from '@/components/screen';

export const screens = {
  SeeAllActivityList: screen(() => import('./SeeAllActivityList')),
};
