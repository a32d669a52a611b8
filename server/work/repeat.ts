import { REPEAT_FREQUENCY } from '@contract/codes';
import type { Repeat } from '@contract/common';
import { dayIn } from '@contract/rules/planDays';
import { type ByWeekday, RRule } from 'rrule';
import { DAY_MS, instantOf, wallClock } from '../foundation/time';

const { MONTHLY, WEEKLY } = REPEAT_FREQUENCY;

const list = (text: string | null | undefined) => (text ? text.split(',') : []);
const numbers = (text: string | null | undefined) => list(text).map(Number);

/**
 * The starts of a daily, weekly or monthly series between two instants, both included. The series is anchored on its own
 * first start and keeps its time on the wall clock of the zone, also over a change to summer time.
 */
export function occurrences(repeat: Repeat, start: Date, zone: string, from: Date, to: Date): Date[] {
  if (!repeat.isRepeatOn) return start >= from && start <= to ? [start] : [];
  const { freq, interval, dtstart, until, bymonthday, byweekday, ontheday } = repeat;
  const anchor = wallClock(start, zone);
  const weekdays = list(byweekday) as ByWeekday[];
  const onWeekday = Boolean(ontheday) && weekdays.length > 0;
  const monthDays = numbers(bymonthday);
  const inMonth = onWeekday
    ? { byweekday: weekdays, bysetpos: ontheday }
    : { bymonthday: monthDays.length ? monthDays : anchor.getUTCDate() };
  const rule = new RRule({
    dtstart: anchor,
    until: new Date(Date.parse(dayIn(until)) + DAY_MS - 1),
    freq,
    interval,
    ...(freq === WEEKLY && weekdays.length > 0 && { byweekday: weekdays }),
    ...(freq === MONTHLY && inMonth),
  });
  return rule
    .between(wallClock(from, zone), wallClock(to, zone), true)
    .filter((wall) => dayIn(wall.toISOString()) >= dayIn(dtstart))
    .map((wall) => instantOf(wall, zone));
}
