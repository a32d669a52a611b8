import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { VisitFormParams, VisitParams } from '@/features/appointments/screens';

export const screens = {
  EVENTS_HOME: screen<DetailParams>(() => import('./EventsHome')),
  EVENTS_DETAILS: screen<VisitParams>(() => import('@/features/appointments/VisitDetail'), ['appointmentId']),
  EVENT_ADD_EDIT: screen<VisitFormParams>(() => import('./AddEditEvents'), ['appointmentId']),
};
