import { screen } from '@/components/screen';
import type { ListParams } from '@/features/health/BabyRecordList';

export const screens = {
  EmergencyInformation: screen<ListParams>(() => import('./EmergencyInformation')),
  FamilyCareGiver: screen<ListParams>(() => import('./FamilyCareGiver')),
  ParentInfo: screen<ListParams>(() => import('./ParentInfo')),
};
