import type { Id, Iso } from '@contract/types';
import dayjs from 'dayjs';
import { getEndOfday, getStartOfday } from '@/foundation/dates';

/** What of the memories is shown, and in which order. */
export interface MemoryFilters {
  from?: Iso;
  until?: Iso;
  category?: { id: Id; name: string };
  isFavourite?: true;
  oldestFirst?: true;
}

/** A year of the album, or one of its months (January is 0). */
export interface Period {
  year: number;
  month?: number;
}

function rangeOf({ year, month }: Period) {
  const start = dayjs(new Date(year, month ?? 0, 1));
  return { from: start.toISOString(), until: start.endOf(month === undefined ? 'year' : 'month').toISOString() };
}

/** The search that finds them. A period takes the place of the dates. */
export function searchOf(patientId: Id, filters: MemoryFilters, period?: Period) {
  const { from, until } = period ? rangeOf(period) : filters;
  return {
    patientId,
    sortBy: 'date',
    sortOrder: filters.oldestFirst ? 0 : 1,
    ...(from && { startDate: getStartOfday(from) }),
    ...(until && { endDate: getEndOfday(until) }),
    ...(filters.category && { categoryId: filters.category.id }),
    ...(filters.isFavourite && { isFavourite: true }),
  };
}

/** When something to add to that period was: now, or at least on its first day. */
export function startOf(period: Period) {
  const { from, until } = rangeOf(period);
  return dayjs().isAfter(until) ? from : undefined;
}

// The chooser of years and months

interface Bounds {
  first: number;
  last: Required<Period>;
}

/** From the year before the birth to this month. */
export const periodBounds = (dob: Iso, now = new Date()): Bounds => ({
  first: dayjs(dob).year() - 1,
  last: { year: now.getFullYear(), month: now.getMonth() },
});

export const isToCome = ({ last }: Bounds, year: number, month: number) =>
  year > last.year || (year === last.year && month > last.month);

/** The month that is shown already leads back to the present year as a whole. */
export const pressMonth = ({ last }: Bounds, shown: Period, month: number): Period =>
  shown.month === month ? { year: last.year } : { year: shown.year, month };
