import type { Baby } from '@contract/types';
import { screen } from '@/components/screen';

interface AboutBaby {
  babyDetails?: Baby;
}

export const screens = {
  EmergencyInformation: screen<AboutBaby>(() => import('./EmergencyInformation')),
  ParentInfo: screen<AboutBaby>(() => import('./ParentInfo')),
};
