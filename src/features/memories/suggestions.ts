import { MEMORY_CATEGORY, SPECIFIC_DATE } from '@contract/codes';
import type { Baby, Iso, Memory, Milestone } from '@contract/types';
import { differenceInDay, formatDate, getStartOfday } from '@/foundation/dates';
import { festivalYear } from './when';

const { DATES, DAYS, HOLIDAYS, MONTHS } = MEMORY_CATEGORY;

/** Around a festival most photos are of it. */
const NEAR = 3;
const MONTH = 30.44;
/** The first weeks are counted by the day. */
const COUNTED_DAYS = 90;

/** What belongs to the link besides the milestone: a day of its own, or which year's festival it was. */
export function detailsFor(
  { category, slug, details }: Milestone,
  memory: Iso,
): Pick<NonNullable<Memory['details']>, 'date' | 'year'> | undefined {
  if (category?.slug === HOLIDAYS) return { year: festivalYear(details?.date, memory) };
  if (category?.slug === DATES && slug === SPECIFIC_DATE) return { date: formatDate(memory, 'YYYY-MM-DD') };
}

/** What a memory of that moment is most likely about: a festival, the baby's age, or just the day. */
export function suggestionsFor(milestones: readonly Milestone[], baby: Pick<Baby, 'dob'>, memory: Iso): Milestone[] {
  const age = differenceInDay(getStartOfday(baby.dob), getStartOfday(memory));
  if (age < 0) return [];
  const [category, count] = age <= COUNTED_DAYS ? [DAYS, age] : [MONTHS, Math.floor(age / MONTH)];
  const isNear = (day?: string) => !!day && Math.abs(differenceInDay(day, getStartOfday(memory))) <= NEAR;
  return [
    milestones.find((one) => one.category?.slug === HOLIDAYS && isNear(one.details?.date)),
    milestones.find((one) => one.category?.slug === category && Number.parseInt(one.slug, 10) === count),
    milestones.find((one) => one.slug === SPECIFIC_DATE),
  ].filter((one) => !!one);
}
