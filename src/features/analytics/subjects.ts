import type { Compared, Row, Trend } from '@/features/activities/register';
import { activityKinds } from '@/features/activities/register';
import type { Reader } from '@/features/activities/words';
import { NONE, sum, trend } from '@/features/activityDetails/figures';
import { localize } from '@/foundation/texts';

const count = (rows: Row[]) => sum(rows, 'count');
const times = (count: number) => localize('activity.activityCommon.times', { count });

interface Figure {
  value: number;
  text: string;
}

/** An activity in two periods. */
export interface Comparison extends Pick<Compared, 'isNoAmount'> {
  type: string;
  /** The kind of feed, or which of the other activities. */
  subType?: string;
  now: Figure;
  /** Nothing while it isn't known. */
  before?: Figure;
  trends: Trend[];
}

const kindOf = (row: Row): string | undefined => row.feeding_type ?? row.other_type ?? undefined;

/** What was logged in either period, always in the same order. */
export function comparisonsOf(now: Row[], before: Row[] | undefined, reader: Reader): Comparison[] {
  const kindsIn = (type: string) =>
    new Set([...now, ...(before ?? [])].filter((row) => row.activity_type === type).map(kindOf));
  const subjects = activityKinds().flatMap(([type, { compared = [{}] }]) =>
    compared.flatMap((one) =>
      [...(one.ofEachKind ? kindsIn(type) : [one.subType])].map((subType) => ({ ...one, type, subType })),
    ),
  );
  return subjects.flatMap(({ type, subType, figure = count, inWords = times, trends, isNoAmount }) => {
    const own = (rows: Row[]) => rows.filter((row) => row.activity_type === type && kindOf(row) === subType);
    const figureOf = (rows: Row[]): Figure => {
      const value = figure(rows);
      return { value, text: rows.length ? inWords(value, reader) : isNoAmount ? NONE : inWords(0, reader) };
    };
    const [rows, rowsBefore] = [own(now), before && own(before)];
    if (!rows.length && !rowsBefore?.length) return [];
    return {
      type,
      subType,
      isNoAmount,
      now: figureOf(rows),
      before: rowsBefore && figureOf(rowsBefore),
      trends: rows.length ? (trends?.(rows, reader) ?? [trend('sessions', 'avg', count(rows))]) : [],
    };
  });
}
