import dayjs from 'dayjs';
import { daysFrom, keyOf, weekStart } from '@/components/dates/calendarDays';
import { formatDate, getEndOfday, getStartOfday } from '@/foundation/dates';
import { localize } from '@/foundation/texts';

/** What a review screen shows: a day, or the week or month around it. Days are those of the phone: "2026-12-22". */
export interface Period {
  mode: 'day' | 'week' | 'month';
  day: string;
}

export const today = (mode: Period['mode'] = 'day'): Period => ({ mode, day: keyOf() });

export const stepped = ({ mode, day }: Period, by: 1 | -1): Period => ({ mode, day: keyOf(dayjs(day).add(by, mode)) });

export function daysOf({ mode, day }: Period): string[] {
  if (mode === 'day') return [day];
  const first = mode === 'week' ? weekStart(day) : dayjs(day).startOf('month');
  return daysFrom(first, mode === 'week' ? 7 : first.daysInMonth()).map((date) => keyOf(date));
}

/** The first and the last day. */
export function rangeOf(period: Period): [first: string, last: string] {
  const days = daysOf(period);
  return [days[0]!, days.at(-1)!];
}

/** The same as instants, as the server is asked for them. */
export function boundsOf(period: Period) {
  const [first, last] = rangeOf(period);
  return { startDate: getStartOfday(first), endDate: getEndOfday(last) };
}

export function titleOf(period: Period, now: string) {
  const [first, last] = rangeOf(period);
  if (period.mode === 'month') return formatDate(first, 'MMMM YYYY');
  if (period.mode === 'week') return `${formatDate(first, 'D MMM')} - ${formatDate(last)}`;
  const isToday = period.day === now;
  return isToday ? `${localize('common.today')}, ${formatDate(period.day, 'D MMM')}` : formatDate(period.day);
}
