import dayjs from 'dayjs';
import { keyOf, weekStart } from '@/components/dates/calendarDays';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';

/** What a review screen shows: a day, or the week around it. Days are those of the phone: "2026-12-22". */
export interface Period {
  mode: 'day' | 'week';
  day: string;
}

export const today = (mode: Period['mode'] = 'day'): Period => ({ mode, day: keyOf() });

export const stepped = ({ mode, day }: Period, by: 1 | -1): Period => ({ mode, day: keyOf(dayjs(day).add(by, mode)) });

/** Sunday to Saturday. */
export const weekOf = (day: string) => {
  const sunday = weekStart(day, 0);
  return Array.from({ length: 7 }, (_, at) => keyOf(sunday.add(at, 'day')));
};

/** The first and the last day. */
export function rangeOf({ mode, day }: Period): [first: string, last: string] {
  if (mode === 'day') return [day, day];
  const week = weekOf(day);
  return [week[0]!, week[6]!];
}

export function titleOf(period: Period, now: string) {
  const [first, last] = rangeOf(period);
  if (period.mode === 'week') return `${formatDate(first, 'D MMM')} - ${formatDate(last)}`;
  const isToday = period.day === now;
  return isToday ? `${localize('common.today')}, ${formatDate(period.day, 'D MMM')}` : formatDate(period.day);
}
