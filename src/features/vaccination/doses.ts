import type { Baby } from '@contract/babies';
import { ACTIVITY_STATUS, type ActivityStatus } from '@contract/codes';
import type { Vaccination } from '@contract/schedules';
import type { Vaccine } from '@contract/vaccinations';
import { keyOf } from '@/components/dates/calendarDays';
import type { Status } from '@/components/words/StatusChip';
import { birthOf, differenceInMonth, formatDate } from '@/foundation/dates';
import { removeHtmlTags } from '@/foundation/helpers';

/** Keys: what a parent answers. */
export const ANSWERS: Record<ActivityStatus, string> = {
  [ACTIVITY_STATUS.COMPLETED]: 'vaccination.done',
  [ACTIVITY_STATUS.NOT_COMPLETE]: 'vaccination.skipped',
  [ACTIVITY_STATUS.PENDING]: 'vaccination.planned',
};

/** "later" is planned for a day still to come; "waiting" for a doctor to say whether it is still needed. */
export type Stage = Status | 'later';
/** Keys. */
export const STATES: Record<Status, string> = {
  done: 'vaccination.done',
  due: 'vaccination.due',
  overdue: 'label.overDue',
  waiting: 'vaccination.askDoctor',
  skipped: 'vaccination.skipped',
};

/** All that says how a dose stands: the calendar knows no more of it. */
type Planned = Pick<Vaccination, 'startDate' | 'status'> & {
  vaccination: Pick<Vaccination['vaccination'], 'onTimeUntil' | 'nothingEntered' | 'isUnclear'>;
};

/** The last day on which the programme counts it as on time. */
export const lastDayOf = ({ startDate, vaccination }: Planned) => vaccination.onTimeUntil ?? startDate;

/** A family that moved far away finds the day that stands on the card. */
export const dayOfDose = ({ startDate, vaccination }: Vaccination) => vaccination.givenOn ?? startDate;

const isPast = (dose: Planned, now: Date) => keyOf(lastDayOf(dose)) < keyOf(now);

/** Whoever joins with an older baby has the doses on a card, and none of them here. */
export const waitsForCard = (dose: Planned, now: Date) =>
  dose.status === ACTIVITY_STATUS.PENDING && !!dose.vaccination.nothingEntered && isPast(dose, now);

/** A dose is due by days, and overdue once its last day on time is over. */
export function stageOf(dose: Planned, now: Date): Stage {
  const { status, startDate } = dose;
  if (status === ACTIVITY_STATUS.COMPLETED) return 'done';
  if (status === ACTIVITY_STATUS.NOT_COMPLETE) return 'skipped';
  const [today, start] = [keyOf(now), keyOf(startDate)];
  if (start > today) return 'later';
  if (dose.vaccination.isUnclear) return 'waiting';
  return start < today && isPast(dose, now) && !dose.vaccination.nothingEntered ? 'overdue' : 'due';
}

export const isAnswered = ({ status }: Vaccination) => status !== ACTIVITY_STATUS.PENDING;
export const vaccineName = ({ title }: Pick<Vaccine, 'title'>) => removeHtmlTags(title);
export const diseasesOf = ({ vaccinationAgainst }: Pick<Vaccine, 'vaccinationAgainst'>) =>
  vaccinationAgainst.map(({ name }) => name).join(', ');

/** What belongs together on the schedule: all of one age, or of one month. */
export interface DoseGroup {
  id: string;
  title: string;
  doses: Vaccination[];
  /** What the programme has for some children alone, and is not planned for this one. */
  offered?: Vaccine[];
}
interface AgeGroup extends Required<DoseGroup> {
  /** Of age. */
  months: number;
  /** Its place among all ages: months are whole, and six weeks come before two months. */
  place: number;
}

export const isOfProgramme = ({ details }: Vaccination) => details.isSystemDefined;
/** What waits by the programme would be planned again at once. */
export const mayDelete = ({ status, details }: Vaccination) =>
  status !== ACTIVITY_STATUS.PENDING || !details.isSystemDefined || !details.isRoutineVaccine;

/** Of the programme. What was skipped wasn't given. */
export function hasHadAll(doses: Vaccination[]) {
  const planned = doses.filter(isOfProgramme);
  return planned.length > 0 && planned.every(({ status }) => status === ACTIVITY_STATUS.COMPLETED);
}

/** The vaccines of the programme under the age at which each is due, youngest first. */
export function groupByAge(doses: Vaccination[], offered: Vaccine[] = []): AgeGroup[] {
  const groups = new Map<string, AgeGroup>();
  function groupOf({ ageGroups }: Vaccine) {
    const { slug: id, name: title, order: place, metaData } = ageGroups[0]!;
    const group = groups.get(id) ?? { id, title, months: metaData?.value ?? 0, place, doses: [], offered: [] };
    groups.set(id, group);
    return group;
  }
  for (const dose of doses.filter(isOfProgramme)) groupOf(dose.details).doses.push(dose);
  for (const vaccine of offered) groupOf(vaccine).offered.push(vaccine);
  for (const group of groups.values()) group.doses.sort((one, other) => (one.order ?? 0) - (other.order ?? 0));
  return [...groups.values()].sort((one, other) => one.place - other.place);
}

/** What the family added itself, by calendar month. */
export function groupByMonth(doses: Vaccination[]): DoseGroup[] {
  const own = doses.filter((dose) => !isOfProgramme(dose));
  own.sort((one, other) => one.startDate.localeCompare(other.startDate));
  const groups: DoseGroup[] = [];
  for (const dose of own) {
    const id = keyOf(dose.startDate).slice(0, 7);
    if (groups.at(-1)?.id === id) groups.at(-1)!.doses.push(dose);
    else groups.push({ id, title: formatDate(dose.startDate, 'MMMM YYYY'), doses: [dose] });
  }
  return groups;
}

/** Nobody counts more days than these. */
export const COUNTED = 100;

const FIFTH_YEAR = 60;

/** Where the schedule opens: at the baby's own age, or at the next one at which something is left to do. */
export function groupForAge(groups: AgeGroup[], baby: Pick<Baby, 'dob' | 'bornAt'>): AgeGroup | undefined {
  const age = differenceInMonth(birthOf(baby));
  const ahead = groups.filter(({ months }) => months >= age);
  const next = ahead.find(({ doses }) => !doses.every(isAnswered)) ?? ahead[0];
  const isBetween = next && (age <= 1 || next.months === age || next !== groups[0]);
  return isBetween ? next : groups.find(({ months }) => months === FIFTH_YEAR);
}
