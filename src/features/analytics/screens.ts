import { screen } from '@/components/screen';

export const screens = {
  Analytics: screen(() => import('./AnalyticsScreen')),
};
