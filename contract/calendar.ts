import type { z } from 'zod';
import type { ActivityStatus, EventType, VisitType } from './codes';
import { day, id, iso, optional, paging } from './common';
import type { Doctor } from './doctors';
import type { DoseTime } from './medicines';
import type { Id, Iso, Page } from './types';

/** Between two instants, or all of a day. */
export const calendarSearch = paging
  .extend({ patientId: id, startDate: optional(iso), endDate: optional(iso), date: optional(day) })
  .refine(({ startDate, endDate, date }) => !!date || (!!startDate && !!endDate));

interface Reminder {
  id: Id;
  /** When this occurrence begins. */
  date: Iso;
  /** The same. */
  startDate: Iso;
  title: string;
  subTitle?: string;
}
/** With a doctor the title reads "check-up with Asha Rao", in English whatever the language. */
export interface VisitReminder extends Reminder {
  type: 'appointment';
  appointment: { id: Id; isEvent: boolean; isCheckedIn: boolean; visitType?: VisitType; eventType?: EventType };
  doctor?: Pick<Doctor, 'firstName' | 'lastName'>;
  doctorLocation?: { healthcareFacility: { name: string } };
}
export interface DoseReminder extends Reminder {
  type: 'medicine';
  medicine: {
    status: ActivityStatus;
    /** Its form: "Tablet". */
    medicineTypeString: string;
    btMedicineId: Id;
    activityId: Id;
    /** Nobody waits for a dose that was due before it was planned. */
    createdDate: Iso;
    timeOfDay: DoseTime;
  };
}
/** A planned one is due on a day and not at an hour. */
export interface VaccinationReminder extends Reminder {
  type: 'vaccination';
  vaccination: {
    status: ActivityStatus;
    vaccinationId: Id;
    activityId: Id;
    /** It is on time through this day. */
    onTimeUntil?: Iso;
    /** Nobody has entered yet what the baby has had: nothing counts as late. */
    nothingEntered?: boolean;
    /** A doctor says whether it is still needed. */
    isUnclear?: boolean;
  };
}
/** One occurrence of something that is planned for a baby. */
export type CalendarItem = VisitReminder | DoseReminder | VaccinationReminder;

export interface CalendarCalls {
  /** In the order of their dates. */
  'POST /patient-tracking/calendar/search': { data: z.infer<typeof calendarSearch>; answer: Page<CalendarItem> };
}
