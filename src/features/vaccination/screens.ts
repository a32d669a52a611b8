import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';

export const screens = {
  Vaccination: screen<DetailParams>(() => import('./VaccinationScreen')),
};
