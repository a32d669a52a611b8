import type { Activity, DoseLog } from '@contract/activities';
import { ACTIVITY_STATUS, MEDICINE_FREQUENCY } from '@contract/codes';
import type { Dose } from '@contract/schedules';
import type { Day } from '@contract/types';
import dayjs from 'dayjs';
import { keyOf } from '@/components/dates/calendarDays';
import { optionText } from '@/features/activities/options';
import { doseAmount } from './forms';
import { timeOfDayList } from './options';

/** A dose of the schedule, or a logged one as the timeline has it. */
export type AnyDose = Dose | Activity;

export const planOf = ({ medicine }: AnyDose) => medicine!.btMedicine;
export const medicineOf = (dose: AnyDose) => planOf(dose).medicine;
export const isNeededOnly = (dose: AnyDose) => planOf(dose).frequency === MEDICINE_FREQUENCY.AS_NEEDED;
export const statusOf = ({ status = ACTIVITY_STATUS.PENDING }: AnyDose) => status;
export const isOpen = (dose: AnyDose) => statusOf(dose) === ACTIVITY_STATUS.PENDING;
/** Its time has come. */
export const isDue = (dose: AnyDose, now: Date) =>
  isOpen(dose) && !isNeededOnly(dose) && new Date(dose.startDate) <= now;
/** Who plans in the evening has missed nothing in the morning: such a dose can be logged, but nobody waits for it. */
const isOverdue = (dose: AnyDose, now: Date) => isDue(dose, now) && dose.startDate >= dose.createdDate;

export const stateOf = (dose: AnyDose, now: Date) =>
  isOverdue(dose, now) ? 'overdue' : isDue(dose, now) ? 'beforePlan' : statusOf(dose);

export const amountOf = (dose: AnyDose) => doseAmount(dose.medicine!.timeOfDay, medicineOf(dose).medicineTypeString);
/** "After breakfast"; nothing where only the clock counts. */
export const slotOf = ({ medicine }: { medicine?: Pick<DoseLog, 'timeOfDay'> }) => {
  const { timeOfDay } = medicine!.timeOfDay;
  return timeOfDay === 'at_specific_time' ? '' : (optionText(timeOfDayList, timeOfDay) ?? '');
};

export const keyOfDose = (dose: AnyDose) => dose.id ?? dose.medicine!.btMedicineId;

/** What is late stands on top, then what is still to come, and last what is over. */
export function inTurn<Entry extends AnyDose>(doses: Entry[], now: Date) {
  const late = doses.filter((dose) => isOverdue(dose, now));
  const ahead = doses.filter((dose) => isOpen(dose) && !isDue(dose, now));
  const over = doses.filter((dose) => !late.includes(dose) && !ahead.includes(dose));
  return { late, rest: [...ahead, ...over] };
}

const STILL_LATE = 12;
const isLongAgo = (dose: AnyDose, now: Date) => dayjs(now).diff(dose.startDate, 'hour') >= STILL_LATE;

/** What a day asks for. After midnight nobody loses sight of what is late since the evening. */
export const isOnDay = (dose: AnyDose, day: Day, now: Date) =>
  keyOf(dose.startDate) === day || (day === keyOf(now) && isOverdue(dose, now) && !isLongAgo(dose, now));

/** What the form takes for the time of the dose: it is given now, unless it belongs to another day and was only not logged. */
export function timeToOffer(dose: AnyDose, now: Date): string {
  const isSettled = !isOpen(dose);
  return isSettled || (isLongAgo(dose, now) && !isNeededOnly(dose)) ? dose.startDate : now.toISOString();
}
