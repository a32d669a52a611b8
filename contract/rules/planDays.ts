import { REPEAT_FREQUENCY, WEEKDAYS } from '../codes';
import type { Repeat } from '../common';
import type { Day, Time } from '../types';

/** Of one plan. Whoever plans for longer makes a new one. */
export const MOST_DOSES = 2000;

const DAY_MS = 86_400_000;

/**
 * The days on which a medicine is given, for app and server alike. A plan names calendar days, the first and the last of
 * them included: whatever hour stands behind a day, and wherever somebody reads it, it stays that day.
 */
export function planDays(repeat: Repeat): Day[] {
  if (!repeat.isRepeatOn) return [];
  const { freq, interval, byweekday } = repeat;
  if (freq === REPEAT_FREQUENCY.WEEKLY && !byweekday) return [];
  const weekdays = freq === REPEAT_FREQUENCY.WEEKLY ? (byweekday ?? '').split(',') : undefined;
  const [first, last] = [dayIn(repeat.dtstart), dayIn(repeat.until)].map((day) => Date.parse(day)) as [number, number];
  const days: Day[] = [];
  for (let at = first; at <= last && days.length <= MOST_DOSES; at += (weekdays ? 1 : interval) * DAY_MS) {
    const date = new Date(at);
    if (!weekdays || weekdays.includes(WEEKDAYS[date.getUTCDay()]!)) days.push(dayIn(date.toISOString()));
  }
  return days;
}

const LONGEST_PAUSE = 7;

/**
 * The next day on which it would be given after its last: there a course that began in the evening makes up for what was due
 * on its first day before.
 */
export function dayAfterLast(repeat: Repeat): Day | undefined {
  if (!repeat.isRepeatOn) return undefined;
  const more = Math.max(LONGEST_PAUSE, repeat.interval) * DAY_MS;
  const until = new Date(Date.parse(dayIn(repeat.until)) + more).toISOString();
  return planDays({ ...repeat, until })[planDays(repeat).length];
}

/** Of what is planned for some days. */
export const lastDayOf = ({ repeatConfig, madeUp }: { repeatConfig: Repeat; madeUp?: readonly Time[] }) =>
  repeatConfig.isRepeatOn ? (madeUp?.length && dayAfterLast(repeatConfig)) || dayIn(repeatConfig.until) : undefined;

/** The calendar day that a text begins with. */
export const dayIn = (text: string): Day => text.slice(0, 10);
