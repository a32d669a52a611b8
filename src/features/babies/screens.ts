import { lazy } from 'react';
import { ROUTE_NAMES } from '@/foundation/routes';

export const screens = {
  NewBaby: lazy(() => import('./NewBabyScreen')),
  BabyProfile: lazy(() => import('./BabyProfileScreen')),
  BabyIdentificationCardScreen: lazy(() => import('./BabyIdentificationCardScreen')),
  BabiesList: lazy(async () => ({ default: (await import('./BabyListScreens')).BabiesListScreen })),
  [ROUTE_NAMES.BABY_LIST]: lazy(async () => ({ default: (await import('./BabyListScreens')).BabyListScreen })),
};
