import type { Activity } from '@contract/activities';
import type { Prescription } from '@contract/appointments';
import type { Baby } from '@contract/babies';
import type { Doctor, DoctorLocation } from '@contract/doctors';
import type { Memory } from '@contract/memories';
import type { Id } from '@contract/types';
import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { Scope } from './SeriesChoice';

/** The visit or event to show, and what the form of a record hands back for it. */
export interface VisitParams {
  appointmentId?: Id;
  temperatureParamData?: Activity;
  growthParamData?: Activity;
  symptomsParamData?: Activity;
  milestoneParamData?: Activity;
  vacciationParamData?: Activity;
  prescriptionParamData?: Prescription;
  memoriesParamData?: Memory;
}

export interface VisitFormParams
  extends Pick<VisitParams, 'appointmentId' | 'symptomsParamData' | 'vacciationParamData'> {
  babyDetails?: Baby;
  /** Of a series: whether the change is for this one alone. */
  editOneOrAllAppointment?: Scope;
  /** The id is that of the visit that the new one follows up. */
  followUpAppointment?: boolean;
  selectedDoctor?: Doctor;
  location?: DoctorLocation;
}

const home = screen<DetailParams>(() => import('./AppointmentsHome'));

export const screens = {
  /** From the menu of the last tab. */
  Appointments: home,
  APPOINTMENTS_HOME: home,
  APPOINTMENTS_DETAILS: screen<VisitParams>(() => import('./VisitDetail'), ['appointmentId']),
  APPOINTMENTS_ADD_EDIT: screen<VisitFormParams>(() => import('./AddAppointments'), ['appointmentId']),
};
