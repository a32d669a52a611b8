import { REPEAT_FREQUENCY, WEEKDAYS } from '../codes';
import type { Repeat } from '../common';
import type { Day } from '../types';

/** Of one plan. Whoever plans for longer makes a new one. */
export const MOST_DOSES = 5000;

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

/** The calendar day that a text begins with. */
export const dayIn = (text: string): Day => text.slice(0, 10);
