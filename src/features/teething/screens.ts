import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';
import type { Place } from './teeth';

export const screens = {
  /** The tooth is marked when the form opens. */
  Teething: screen<LogParams & { place?: Place }>(() => import('./TeethingScreen')),
  TeethingDetails: screen<DetailParams>(() => import('./TeethingDetailsScreen')),
  TeethingInformation: screen(() => import('./TeethingInformationScreen')),
};
