import type { Baby } from '@contract/babies';
import type { Id, Iso } from '@contract/types';
import dayjs from 'dayjs';
import { getEndOfday, getStartOfday } from '@/foundation/dates';
import { earliestMemory } from './when';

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

/** When something to add to that period was: now, or as early in it as the baby was there to remember. */
export function startOf(period: Period, baby: Pick<Baby, 'dob'>): Iso | undefined {
  const { from, until } = rangeOf(period);
  if (!dayjs().isAfter(until)) return;
  const earliest = dayjs(baby.dob).isAfter(until) ? earliestMemory(baby) : baby.dob;
  return dayjs(earliest).isAfter(from) ? earliest : from;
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
