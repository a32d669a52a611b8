import { REPEAT_FREQUENCY, WEEKDAYS } from '@contract/codes';
import type { Repeat } from '@contract/common';
import type { Iso } from '@contract/types';
import dayjs from 'dayjs';
import { getRepeatConfig, type RepeatChoice, repeatChoiceOf } from '@/components/dates/repeatChoice';

const weekdayOf = (date: Iso) => WEEKDAYS[dayjs(date).day()]!;
const isOnly = <Value>(list: Value[], value: Value) => list.length === 1 && list[0] === value;

/** The days of a series go with its first one, as long as nobody has chosen others. */
export function onDayOf(choice: RepeatChoice, start: Iso, before?: Iso): RepeatChoice {
  const { on, freq, weekdays, monthdays, onThe } = choice;
  if (!on || !start) return choice;
  const follows = <Value>(list: Value[], of: (date: Iso) => Value) =>
    !list.length || (!!before && isOnly(list, of(before)));
  const dateOf = (date: Iso) => dayjs(date).date();
  if (freq === REPEAT_FREQUENCY.WEEKLY && follows(weekdays, weekdayOf))
    return { ...choice, weekdays: [weekdayOf(start)] };
  if (freq === REPEAT_FREQUENCY.MONTHLY && !onThe && follows(monthdays, dateOf)) {
    return { ...choice, monthdays: [dateOf(start)] };
  }
  return choice;
}

/** Another frequency begins with the day of the visit. From there on the parent ticks, and may untick the last one. */
export const chosenAfter = (before: RepeatChoice, next: RepeatChoice, start: Iso) =>
  next.freq === before.freq && next.onThe === before.onThe ? next : onDayOf(next, start);

/** Days travel without an hour of their own. */
const asDay = (date: Iso) => `${dayjs(date).format('YYYY-MM-DD')}T05:00:00.000Z`;

export function repeatConfigOf(choice: RepeatChoice, start: Iso): Repeat {
  const config = getRepeatConfig(choice, new Date(start));
  return config.isRepeatOn ? { ...config, dtstart: asDay(start), until: asDay(config.until) } : config;
}

/** The choice that a stored series came from. In the Americas the moment behind its last day is still the evening before. */
export function repeatOf(record: Partial<Repeat>): RepeatChoice {
  const choice = repeatChoiceOf(record);
  return choice.until ? { ...choice, until: dayjs(choice.until.slice(0, 10)).toISOString() } : choice;
}
