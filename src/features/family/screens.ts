import type { Baby } from '@contract/babies';
import { screen } from '@/components/screen';

interface AboutBaby {
  babyDetails?: Baby;
}

export const screens = {
  EmergencyInformation: screen<AboutBaby>(() => import('./EmergencyInformation')),
  FamilyCareGiver: screen<AboutBaby>(() => import('./FamilyCareGiver')),
  ParentInfo: screen<AboutBaby>(() => import('./ParentInfo')),
};
