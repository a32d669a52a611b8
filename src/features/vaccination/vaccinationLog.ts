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
import { alarmOf } from '@/features/temperature/TemperatureAlertCard';
import { birthOf, toMinute } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { postVaccinationActivity } from './calls';
import { lastDayOf } from './doses';

const { PENDING, COMPLETED, NOT_COMPLETE } = ACTIVITY_STATUS;

export interface VaccinationValues {
  status: ActivityStatus;
  /** When it was given, or is to be; "" until it is said. */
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

/**
 * A vaccine that isn't part of any series comes again after a year, the next of a series soon; what a programme has for
 * some children at the age that it names, unless that is over.
 */
export function nextDate({ isRoutineVaccine, ageGroups }: Vaccine, baby: Baby, lastDose?: Activity): Iso {
  if (!lastDose || isRoutineVaccine) {
    const soon = dayjs().add(A_WEEK, 'day');
    const months = ageGroups[0]?.metaData?.value;
    const atAge = months === undefined ? soon : dayjs(birthOf(baby)).add(months, 'month');
    return toMinute(atAge.isAfter(soon) ? atAge : soon);
  }
  const next = new Date(lastDose.startDate);
  next.setFullYear(next.getFullYear() + 1); // never too early: the 29th of February leads to the 1st of March
  return toMinute(next);
}

const LONG_AGO = 14;
const NOON = 12;

/** The day on which it was due, for those who copy a card: neither before the birth nor still to come. */
export function dayOnCard({ startDate }: Pick<Vaccination, 'startDate'>, { dob }: Baby): Iso {
  const noon = dayjs(startDate).startOf('day').hour(NOON);
  if (noon.isBefore(dob)) return dob;
  return toMinute(noon.isAfter(dayjs()) ? undefined : noon);
}

/** A dose of long ago may have been given then or just now: doctors reckon by that day, so the parent says which. */
export const isLongOverdue = (dose?: Vaccination) =>
  dose?.status === PENDING && dayjs().diff(lastDayOf(dose), 'day') >= LONG_AGO;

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
  },
  start(at) {
    const usual = { record: COMPLETED, track: PENDING, nextDose: PENDING }[mode];
    const isWaiting = !dose || dose.status === PENDING;
    const status = isWaiting ? (onlyStatus ?? usual) : dose.status;
    const given = isLongOverdue(dose) && !isVisit ? '' : at;
    const planned = dose?.startDate ?? nextDate(vaccine, baby, lastDose);
    return {
      status,
      time: isWaiting && status !== PENDING ? given : planned,
      symptoms: dose?.vaccination.postVaccineSymptoms ?? [],
    };
  },
  trifles: ['time', 'status'],
  hasPhotos: ({ status }) => status !== NOT_COMPLETE,
  refuse({ status, time }) {
    if (status !== COMPLETED) return;
    if (!time) return localize('vaccination.sayWhenGiven');
    return dayjs(time).isAfter(dayjs()) && localize('alert.timeShouldNotBeInFuture');
  },
  toRecord({ status, time: said, symptoms }) {
    const time = said || dayOnCard(dose!, baby);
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
  alarm: ({ startDate, vaccination }) => alarmOf(baby, startDate, undefined, vaccination?.postVaccineSymptoms),
  afterwards,
  sequels,
  visit: 'vacciationParamData',
});
