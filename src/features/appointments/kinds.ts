import type { Appointment } from '@contract/appointments';
import { BANNER_SCREEN, EVENT_TYPE, type EventType } from '@contract/codes';
import type { Doctor } from '@contract/doctors';
import { visitTypeArray } from '@/components/dates/repeatTables';
import { doctorName } from '@/features/doctors/doctor';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { capitalizeFirstLetter, getTranslationKeyByValue } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';

/** Visits to doctors and the family's own events are one kind of record; this is all that sets them apart. */
export interface VisitKind {
  isEvent: boolean;
  /** Its picture and colour. */
  type: typeof Type.APPOINTMENT | typeof Type.EVENT;
  routes: { details: 'APPOINTMENTS_DETAILS' | 'EVENTS_DETAILS'; edit: 'APPOINTMENTS_ADD_EDIT' | 'EVENT_ADD_EDIT' };
  banners: string;
  /** Their words have the same names: `localize('events.today')`. */
  words: 'appointment' | 'events';
}

export const appointmentKind: VisitKind = {
  isEvent: false,
  type: Type.APPOINTMENT,
  routes: { details: 'APPOINTMENTS_DETAILS', edit: 'APPOINTMENTS_ADD_EDIT' },
  banners: BANNER_SCREEN.APPOINTMENT_DASHBOARD,
  words: 'appointment',
};
export const eventKind: VisitKind = {
  isEvent: true,
  type: Type.EVENT,
  routes: { details: 'EVENTS_DETAILS', edit: 'EVENT_ADD_EDIT' },
  banners: BANNER_SCREEN.EVENT_DASHBOARD,
  words: 'events',
};
export const kindOf = ({ isEvent }: Pick<Appointment, 'isEvent'>) => (isEvent ? eventKind : appointmentKind);

export const visitTypeText = (visitType: string) => localize(getTranslationKeyByValue(visitType, visitTypeArray));

/** What it is about: the kind of visit, or what the family called the event. */
export const titleOf = ({ isEvent, visitType, reasonForVisit }: Appointment) =>
  isEvent ? capitalizeFirstLetter(reasonForVisit) : visitTypeText(visitType);

interface Circumstances {
  eventType?: EventType;
  doctor?: Pick<Doctor, 'firstName' | 'lastName'>;
  doctorLocation?: { healthcareFacility: { name: string } };
}
/** Of a visit with whom and where, of an event its kind. */
export const placeOf = ({ eventType, doctor, doctorLocation }: Circumstances) =>
  [
    eventType && localize(getTranslationKeyByValue(eventType, eventTypes)),
    doctor && doctorName(doctor),
    doctorLocation?.healthcareFacility.name,
  ]
    .filter(Boolean)
    .join(', ');

export const eventTypes = [
  [EVENT_TYPE.PERSONAL, 'Personal', 'appointment.visitTypeArray.personal'],
  [EVENT_TYPE.SCHOOL, 'School', 'appointment.visitTypeArray.school'],
  [EVENT_TYPE.WORK, 'Work', 'appointment.visitTypeArray.work'],
].map(([value, title, translationKey]) => ({ value, title, translationKey }));
