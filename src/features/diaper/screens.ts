import { lazy } from 'react';

export const screens = {
  DiaperChange: lazy(() => import('./DiaperChangeScreen')),
  DiaperChangeDetails: lazy(() => import('./DiaperChangeDetailsScreen')),
};
