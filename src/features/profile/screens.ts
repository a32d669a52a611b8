import { lazy } from 'react';

export const screens = {
  More: lazy(() => import('./MoreScreen')),
  Profile: lazy(() => import('./ProfileScreen')),
  DefaultUnits: lazy(() => import('./DefaultUnitsScreen')),
};
