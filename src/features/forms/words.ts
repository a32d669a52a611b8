import type { DefaultUnit } from '@contract/account';
import { differenceInDay, formatDate, timePattern, todayDate } from '@/foundation/dates';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';

interface Subject {
  /** A key, or the name that somebody gave it. */
  title: string;
  babyName?: string;
}

/** "Temperature of Mia". */
export const whatOf = ({ title, babyName }: Subject) =>
  capitalizeFirstLetter(babyName ? localize('forms.about', { what: localize(title), babyName }) : localize(title));

/** "Entered at 23:37, not saved yet"; what is older names its day. */
export const enteredText = (at: number, units: DefaultUnit[]) =>
  differenceInDay(at) < 1
    ? localize('forms.enteredAt', { time: formatDate(at, timePattern(units)) })
    : localize('forms.enteredOn', { day: todayDate(at, units) });
