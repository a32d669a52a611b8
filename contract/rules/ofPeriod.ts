import type { Iso } from '../types';

// What a day, a week or a month has of a record, in the sums of the server as in the charts of the app. Its bounds are
// those of the reader's calendar. Without bounds it is all time.
//
// - Amounts and counts belong to where the record began, whole: a bottle over midnight is one bottle.
// - Time is divided at midnight: no day has more than its hours.
// - Lengths are never cut. What is counted has its least, most and mean beside the count, of the same records. The mean
//   sleep and the pauses between sleeps are those of all that reach into the period: a night is known to both its days.

interface Period {
  startDate?: Iso;
  endDate?: Iso;
}
type Moment = Date | Iso;

const boundsOf = ({ startDate, endDate }: Period) => [
  startDate ? Date.parse(startDate) : Number.NEGATIVE_INFINITY,
  endDate ? Date.parse(endDate) + 1 : Number.POSITIVE_INFINITY, // the last instant belongs to it whole
];

/** Whether an amount counts here. */
export function beginsIn(period: Period, start: Moment): boolean {
  const [first, next] = boundsOf(period) as [number, number];
  const at = new Date(start).getTime();
  return at >= first && at < next;
}

/** How much of the record's time counts here, from 0 to 1. */
export function partIn(period: Period, start: Moment, end: Moment): number {
  const [first, next] = boundsOf(period) as [number, number];
  const [from, to] = [new Date(start).getTime(), new Date(end).getTime()];
  if (from >= to) return beginsIn(period, start) ? 1 : 0;
  return Math.max(0, Math.min(to, next) - Math.max(from, first)) / (to - from);
}
