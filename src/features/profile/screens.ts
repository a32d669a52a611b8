import { onDemand } from '@/components/onDemand';

export const screens = {
  More: onDemand(() => import('./MoreScreen')),
  Profile: onDemand(() => import('./ProfileScreen')),
  DefaultUnits: onDemand(() => import('./DefaultUnitsScreen')),
};
