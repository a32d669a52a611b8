import { REPEAT_FREQUENCY } from '@contract/codes';
import type { Day, Repeat } from '@contract/types';
import { type ByWeekday, RRule } from 'rrule';
import { DAY_MS, instantOf, wallClock } from './time';

const { YEARLY, MONTHLY, WEEKLY } = REPEAT_FREQUENCY;

const list = (text: string | null | undefined) => (text ? text.split(',') : []);
const numbers = (text: string | null | undefined) => list(text).map(Number);
/** These rules name days, whatever hour stands behind them. */
const dayIn = (text: string): Day => text.slice(0, 10);

/**
 * The starts of a series between two instants, both included. The series is anchored on its own first start and keeps
 * its time on the wall clock of the zone, also over a change to summer time.
 */
export function occurrences(repeat: Repeat, start: Date, zone: string, from: Date, to: Date): Date[] {
  if (!repeat.isRepeatOn) return start >= from && start <= to ? [start] : [];
  const { freq, interval, dtstart, until, bymonth, bymonthday, byweekday, ontheday } = repeat;
  const anchor = wallClock(start, zone);
  const weekdays = list(byweekday) as ByWeekday[];
  const onWeekday = Boolean(ontheday) && weekdays.length > 0;
  const monthDays = numbers(bymonthday);
  // A position counts within the month. So a yearly rule runs through the months, and the years are counted below.
  const inMonth = onWeekday
    ? { byweekday: weekdays, bysetpos: ontheday }
    : { bymonthday: monthDays.length ? monthDays : anchor.getUTCDate() };
  const rule = new RRule({
    dtstart: anchor,
    until: new Date(Date.parse(dayIn(until)) + DAY_MS - 1),
    freq: freq === YEARLY ? MONTHLY : freq,
    interval: freq === YEARLY ? 1 : interval,
    ...(freq === YEARLY && { bymonth: bymonth ? numbers(bymonth) : anchor.getUTCMonth() + 1 }),
    ...(freq === WEEKLY && weekdays.length > 0 && { byweekday: weekdays }),
    ...((freq === YEARLY || freq === MONTHLY) && inMonth),
  });
  const years = (wall: Date) => wall.getUTCFullYear() - anchor.getUTCFullYear();
  return rule
    .between(wallClock(from, zone), wallClock(to, zone), true)
    .filter((wall) => wall.toISOString().slice(0, 10) >= dayIn(dtstart))
    .filter((wall) => freq !== YEARLY || years(wall) % interval === 0)
    .map((wall) => instantOf(wall, zone));
}
