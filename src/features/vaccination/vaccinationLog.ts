import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { ACTIVITY_STATUS, ACTIVITY_TYPE, type ActivityStatus } from '@contract/codes';
import { plannedOn } from '@contract/rules/plannedDay';
import type { Vaccination } from '@contract/schedules';
import type { Iso } from '@contract/types';
import type { Vaccine } from '@contract/vaccinations';
import dayjs from 'dayjs';
import { keyOf } from '@/components/dates/calendarDays';
import type { LogKind } from '@/features/activityLog/log';
import { toMinute } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { postVaccinationActivity } from './calls';
import { lastDayOf } from './doses';

const { PENDING, COMPLETED } = ACTIVITY_STATUS;

export interface VaccinationValues {
  status: ActivityStatus;
  /** When it was given, or is to be. */
  time: Iso;
  symptoms: string[];
}

/**
 * `record` logs a dose, `track` one of a vaccine of which nothing is planned, and `nextDose` plans the one after the dose
 * that was just logged.
 */
export type Mode = 'record' | 'track' | 'nextDose';

interface Options {
  vaccine: Vaccine;
  baby: Baby;
  mode: Mode;
  /** The one that is answered or changed. */
  dose?: Vaccination;
  /** It is given during a visit to a doctor. */
  isVisit: boolean;
  /** The only answer that the opener can use. */
  onlyStatus?: ActivityStatus;
  /** The dose that was just logged. */
  lastDose?: Activity;
  sequels?: LogKind<VaccinationValues>['sequels'];
  afterwards?: LogKind<VaccinationValues>['afterwards'];
}

const A_WEEK = 7;

/** A vaccine that isn't part of any series comes again after a year, the next of a series soon. */
export function nextDate({ isRoutineVaccine }: Vaccine, lastDose?: Activity): Iso {
  if (!lastDose || isRoutineVaccine) return toMinute(dayjs().add(A_WEEK, 'day'));
  const next = new Date(lastDose.startDate);
  next.setFullYear(next.getFullYear() + 1); // never too early: the 29th of February leads to the 1st of March
  return toMinute(next);
}

const LONG_AGO = 14;
const NOON = 12;

/** Whoever opens a dose is at the clinic, or has just come from there; one of long ago is copied from a card. */
function startOf(dose: Vaccination, { dob }: Baby): Iso {
  const now = dayjs();
  if (dose.status !== PENDING) return dose.startDate;
  if (now.diff(lastDayOf(dose), 'day') < LONG_AGO) return toMinute(now);
  const due = dayjs(dose.startDate).startOf('day').hour(NOON);
  return toMinute(due.isBefore(dob) ? dob : due);
}

export const vaccinationLog = ({
  vaccine,
  baby,
  mode,
  dose,
  isVisit,
  onlyStatus,
  lastDose,
  sequels,
  afterwards,
}: Options): LogKind<VaccinationValues> => ({
  slug: BTActivityTypeEnum.VACCINATION,
  subject: `${vaccine.id} ${mode}`,
  save: postVaccinationActivity,
  texts: {
    add: { record: 'label.logVaccination', track: 'label.trackVaccination', nextDose: 'activity.scheduleNextDose' }[
      mode
    ],
    edit: 'label.editVaccinationLog',
    saved: 'success.Vaccination_recorded_successfully',
    savedText: 'success.Your_baby’s_vaccination_has_been_recorded_successfully',
  },
  start(at) {
    const planned = { record: COMPLETED, track: PENDING, nextDose: PENDING }[mode];
    const isWaiting = !dose || dose.status === PENDING;
    const status = isWaiting ? (onlyStatus ?? planned) : dose.status;
    const isGivenNow = isWaiting && status !== PENDING && (isVisit || !dose);
    return {
      status,
      time: isGivenNow ? at : dose ? startOf(dose, baby) : nextDate(vaccine, lastDose),
      symptoms: dose?.vaccination.postVaccineSymptoms ?? [],
    };
  },
  trifles: ['time', 'status'],
  hasPhotos: ({ status }) => status === COMPLETED,
  refuse: ({ status, time }) =>
    status === COMPLETED && dayjs(time).isAfter(dayjs()) && localize('alert.timeShouldNotBeInFuture'),
  toRecord({ status, time, symptoms }) {
    const day = plannedOn(keyOf(time));
    const at = status === PENDING && day > baby.dob ? day : time;
    const isAsBefore = dose && dose.status !== PENDING && dose.startDate === time;
    const givenOn = isAsBefore ? dose.vaccination.givenOn : keyOf(time);
    return {
      activityType: ACTIVITY_TYPE.VACCINATION,
      startDate: at,
      endDate: at,
      status,
      shownStatus: dose?.status,
      vaccination: {
        vaccinationId: vaccine.id,
        postVaccineSymptoms: status === COMPLETED ? symptoms : [],
        ...(status !== PENDING && givenOn && { givenOn }),
      },
    };
  },
  afterwards,
  sequels,
  visit: 'vacciationParamData',
});
