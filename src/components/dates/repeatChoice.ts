import { REPEAT_FREQUENCY, type RepeatFrequency, WEEKDAYS, type Weekday } from '@contract/codes';
import type { Iso, Repeat } from '@contract/types';
import { endOfDay } from '@/foundation/dates';

const { YEARLY, MONTHLY, WEEKLY } = REPEAT_FREQUENCY;

/** How something repeats, as somebody is choosing it: parts may still be missing. */
export interface RepeatChoice {
  on: boolean;
  freq?: RepeatFrequency;
  /** As typed. */
  interval: string;
  /** Some moment of the last day. */
  until?: Iso;
  weekdays: Weekday[];
  monthdays: number[];
  months: number[];
  /** Falls on a weekday at a position in the month, not on ticked days. */
  onThe: boolean;
  /** First to fifth, or -1 for the last. */
  position?: number;
  /** One weekday, the working days or the weekend. */
  positionDays?: string;
}

export const WORKING_DAYS = 'MO,TU,WE,TH,FR';
export const WEEKEND_DAYS = 'SA,SU';
const POSITION_DAYS: string[] = [...WEEKDAYS, WORKING_DAYS, WEEKEND_DAYS];

const noDays = { weekdays: [], monthdays: [], months: [], onThe: false, position: undefined, positionDays: undefined };

export const noRepeat = (now: Date): RepeatChoice => ({
  on: false,
  interval: '',
  until: now.toISOString(),
  ...noDays,
});

// A new answer to one question empties those that hang on it.

export const switched = (choice: RepeatChoice, on: boolean): RepeatChoice => ({
  ...choice,
  ...noDays,
  on,
  freq: undefined,
  interval: '',
});

export const withFrequency = (choice: RepeatChoice, freq: RepeatFrequency): RepeatChoice => ({
  ...choice,
  ...noDays,
  freq,
  interval: '1',
});

export const withInterval = (choice: RepeatChoice, interval: string): RepeatChoice => {
  if (!/^\d{0,2}$/.test(interval)) return choice;
  return interval ? { ...choice, interval } : { ...choice, ...noDays, interval };
};

/** The key of the text that says what is missing; nothing when the choice is complete. */
export function validate({ on, freq, interval, until, onThe, ...days }: RepeatChoice): string | undefined {
  if (!on) return undefined;
  if (freq === undefined) return 'appointments.selectFrequency';
  if (!Number(interval)) return 'appointments.enterTheInterval'; // a series that advances by nothing never ends
  if (freq === WEEKLY && !onThe && !days.weekdays.length) return 'appointments.selectAtleastOnWeekDay';
  if (freq === MONTHLY && !onThe && !days.monthdays.length) return 'appointments.selectAtleastOnMonthDate';
  if (freq === YEARLY && !days.months.length) return 'appointments.selectAtleastOnMonth';
  if (onThe && (freq === MONTHLY || freq === YEARLY) && !(days.position && days.positionDays))
    return 'appointments.pleaseSelectOptions';
  return until ? undefined : 'appointments.selectEndDate';
}

const rising = (numbers: number[]) => [...numbers].sort((a, b) => a - b).join(',');

/** The record to store. Its last day ends where the user is. */
export function build(choice: RepeatChoice, now: Date): Repeat {
  if (!choice.on) return { isRepeatOn: false };
  return {
    isRepeatOn: true,
    freq: choice.freq!,
    dtstart: now.toISOString(),
    interval: Number(choice.interval || 1),
    count: 0,
    until: endOfDay(choice.until || now),
    byweekday: choice.positionDays ?? WEEKDAYS.filter((day) => choice.weekdays.includes(day)).join(','),
    bymonthday: rising(choice.monthdays),
    bymonth: rising(choice.months),
    ontheday: (choice.position ?? 0) as 0,
  };
}

const listed = (text?: string | null) => text?.split(',').filter(Boolean) ?? [];

interface ParseOptions {
  /** What may be chosen; another frequency counts as none. */
  frequencies: readonly RepeatFrequency[];
  /** Filled over this choice: what the record doesn't name stays. */
  over: RepeatChoice;
}

/** The choice that a stored record came from. */
export function parse(record: Partial<Repeat>, { frequencies, over }: ParseOptions): RepeatChoice {
  const { freq, interval, until, byweekday, bymonthday, bymonth, ontheday } = record as Partial<
    Extract<Repeat, { isRepeatOn: true }>
  >;
  const months = listed(bymonth).map(Number);
  const choice = {
    ...over,
    on: record.isRepeatOn || over.on,
    freq: frequencies.find((offered) => offered === freq),
    interval: interval ? String(interval) : over.interval,
    until,
    monthdays: bymonthday ? listed(bymonthday).map(Number) : over.monthdays,
    months: months.length ? months : over.months,
  };
  if (ontheday)
    return {
      ...choice,
      onThe: true,
      position: ontheday,
      positionDays: POSITION_DAYS.find((days) => days === byweekday),
    };
  const weekdays = WEEKDAYS.filter((day) => listed(byweekday).includes(day));
  return { ...choice, weekdays: weekdays.length ? weekdays : over.weekdays };
}
