import { screen } from '@/components/screen';

const home = screen(() => import('./DashboardScreen'));

export const screens = {
  Home: home,
  BabyDetails: home,
};
