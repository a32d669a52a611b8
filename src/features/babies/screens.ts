import { onDemand } from '@/components/onDemand';
import { ROUTE_NAMES } from '@/foundation/routes';

export const screens = {
  NewBaby: onDemand(() => import('./NewBabyScreen')),
  BabyProfile: onDemand(() => import('./BabyProfileScreen')),
  BabyIdentificationCardScreen: onDemand(() => import('./BabyIdentificationCardScreen')),
  BabiesList: onDemand(async () => ({ default: (await import('./BabyListScreens')).BabiesListScreen })),
  [ROUTE_NAMES.BABY_LIST]: onDemand(async () => ({ default: (await import('./BabyListScreens')).BabyListScreen })),
};
