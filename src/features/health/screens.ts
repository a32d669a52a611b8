import type { Baby } from '@contract/babies';
import { screen } from '@/components/screen';

interface AboutBaby {
  babyDetails?: Baby;
}

export const screens = {
  Allergies: screen<AboutBaby>(() => import('./Allergies')),
  MedicalRecord: screen<AboutBaby>(() => import('./MedicalConditions')),
};
