import { onDemand } from '@/components/onDemand';

export const screens = {
  SeeAllActivityList: onDemand(() => import('./SeeAllActivityList')),
};
