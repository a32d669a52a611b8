import { screen } from '@/components/screen';

export const screens = {
  More: screen(() => import('./MoreScreen')),
  Profile: screen(() => import('./ProfileScreen')),
  DefaultUnits: screen(() => import('./DefaultUnitsScreen')),
};
