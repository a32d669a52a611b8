import { lazy } from 'react';

export const screens = {
  Home: lazy(() => import('./DashboardScreen')),
};
