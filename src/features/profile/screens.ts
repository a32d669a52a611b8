import type { Baby } from '@contract/babies';
import { screen } from '@/components/screen';

export const screens = {
  More: screen(() => import('./MoreScreen')),
  Profile: screen(() => import('./ProfileScreen')),
  /** An address that was being entered goes on over it. */
  EditProfile: screen<{ goesOn?: 'home' | 'billing' } | undefined>(() => import('./EditProfileScreen')),
  AccountStorageScreen: screen<{ babyDetails?: Baby } | undefined>(() => import('./AccountStorageScreen')),
  ReferAFriendScreen: screen(() => import('./ReferAFriendScreen')),
  DefaultUnits: screen(() => import('./DefaultUnitsScreen')),
};
