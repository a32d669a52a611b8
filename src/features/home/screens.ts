import { onDemand } from '@/components/onDemand';

export const screens = {
  Home: onDemand(() => import('./DashboardScreen')),
};
