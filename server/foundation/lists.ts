import type { Paging } from '@contract/common';
import type { Page } from '@contract/types';

export const PAGE_SIZE = 10;

/** What a table holds under a word that somebody else chose: every object also knows words like "constructor". */
export const entryOf = <Entry>(table: Record<string, Entry>, word: string): Entry | undefined =>
  Object.hasOwn(table, word) ? table[word] : undefined;

/** Without the fields that were left out. */
export const sentFields = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields;

/** One page of a list that lies in memory, which is in the order of its ids. Without page and size it comes whole. */
export function pageOf<T extends object>(items: readonly T[], { page, size, sortBy, sortOrder }: Paging): Page<T> {
  const key = sortBy as keyof T;
  const compare = (one: T, other: T) =>
    typeof one[key] === 'number'
      ? Number(one[key]) - Number(other[key])
      : String(one[key]).localeCompare(String(other[key]), 'en');
  const sorted =
    sortBy && sortBy !== 'id' && items[0] && Object.hasOwn(items[0], sortBy) ? [...items].sort(compare) : [...items];
  if (sortOrder === 1) sorted.reverse();
  const whole = page === undefined && size === undefined;
  const length = whole ? items.length : (size ?? PAGE_SIZE);
  const start = ((page ?? 1) - 1) * length;
  return {
    results: sorted.slice(start, start + length),
    pagination: { currentPage: page ?? 1, size: length, totalCount: items.length },
  };
}

const MOST = 500;
/** GraphQL counts no further. */
const LAST_PAGE = 2 ** 31 - 1;

const between = (least: number, most: number, value: number) => Math.min(most, Math.max(least, Math.floor(value)));

type Asked = { page?: number | null; size?: number | null };

/** The number and the length of a page, whatever was asked for. */
export const pageAsked = ({ page, size }: Asked) =>
  [between(1, LAST_PAGE, page ?? 1), between(1, MOST, size ?? PAGE_SIZE)] as const;

/** One page of what was found and put in order. */
export function pageFrom<Entry>(found: Entry[], asked: Asked) {
  const [number, length] = pageAsked(asked);
  return {
    results: found.slice((number - 1) * length, number * length),
    pagination: { totalCount: found.length, currentPage: number, size: length },
  };
}
