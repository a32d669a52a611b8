import { screen } from '@/components/screen';
import type { ListParams } from './BabyRecordList';

export const screens = {
  Allergies: screen<ListParams>(() => import('./Allergies')),
  MedicalRecord: screen<ListParams>(() => import('./MedicalConditions')),
};
