import { ACTIVITY_TYPE, FEED_TYPE, type FeedType } from '@contract/codes';
import type { Reader } from '@/features/activities/words';
import {
  meanDegrees,
  mlText,
  most,
  NONE,
  type Row,
  sum,
  type Trend,
  type Trends,
  trend,
} from '@/features/activityDetails/figures';
import { diaperReview } from '@/features/diaper/review';
import { feedingReviews } from '@/features/feeding/review';
import { pumpingReview } from '@/features/pumping/review';
import { sleepReview, totalAsleep } from '@/features/sleep/review';
import { temperatureReview } from '@/features/temperature/review';
import { secondsToMinutes } from '@/foundation/dates';
import { localize } from '@/foundation/texts';

/** What is compared between two periods: an activity, or one of the kinds of feeds. */
interface Subject {
  type: string;
  feedType?: FeedType;
  /** The figure that a parent asks for first. */
  figure: (rows: Row[]) => number;
  inWords: (figure: number, reader: Reader) => string;
  /** The others, as the review of the activity shows them. */
  trends?: Trends;
  /** Half as warm means nothing. */
  isNoAmount?: boolean;
}

const time = (seconds: number) => (seconds ? secondsToMinutes(seconds) : NONE);
const times = (count: number) => localize('activity.activityCommon.times', { count });
const count = (rows: Row[]) => sum(rows, 'count');

const SUBJECTS: Subject[] = [
  {
    type: ACTIVITY_TYPE.SLEEP,
    figure: (rows) => totalAsleep(rows as Parameters<typeof totalAsleep>[0]),
    inWords: time,
    trends: sleepReview.trends,
  },
  {
    type: ACTIVITY_TYPE.FEEDING,
    feedType: FEED_TYPE.NURSING,
    figure: (rows) => sum(rows, 'nursing_left_duration') + sum(rows, 'nursing_right_duration'),
    inWords: time,
    trends: feedingReviews.nursing.trends,
  },
  {
    type: ACTIVITY_TYPE.FEEDING,
    feedType: FEED_TYPE.BOTTLE,
    figure: (rows) => sum(rows, 'bottle_amount'),
    inWords: (ml, reader) => mlText(reader)(ml),
    trends: feedingReviews.bottle.trends,
  },
  { type: ACTIVITY_TYPE.FEEDING, feedType: FEED_TYPE.SOLIDS, figure: count, inWords: times },
  { type: ACTIVITY_TYPE.DIAPER, figure: count, inWords: times, trends: diaperReview.trends },
  {
    type: ACTIVITY_TYPE.PUMPING,
    figure: (rows) => sum(rows, 'amount'),
    inWords: (ml, reader) => mlText(reader)(ml),
    trends: pumpingReview.trends,
  },
  {
    type: ACTIVITY_TYPE.TEMPERATURE,
    figure: (rows) => (rows.length ? most(rows, 'max_temperature') : 0),
    inWords: meanDegrees,
    trends: temperatureReview.trends,
    isNoAmount: true,
  },
  { type: ACTIVITY_TYPE.OTHER, figure: count, inWords: times },
];

interface Figure {
  value: number;
  text: string;
}

/** An activity in two periods. */
export interface Comparison extends Pick<Subject, 'type' | 'feedType' | 'isNoAmount'> {
  now: Figure;
  /** Nothing while it isn't known. */
  before?: Figure;
  trends: Trend[];
}

/** What was logged in either period, always in the same order. */
export function comparisonsOf(now: Row[], before: Row[] | undefined, reader: Reader): Comparison[] {
  return SUBJECTS.flatMap(({ type, feedType, figure, inWords, trends, isNoAmount }) => {
    const own = (rows: Row[]) =>
      rows.filter((row) => row.activity_type === type && (row.feeding_type ?? undefined) === feedType);
    const figureOf = (rows: Row[]): Figure => {
      const value = figure(rows);
      return { value, text: rows.length ? inWords(value, reader) : isNoAmount ? NONE : inWords(0, reader) };
    };
    const [rows, rowsBefore] = [own(now), before && own(before)];
    if (!rows.length && !rowsBefore?.length) return [];
    return {
      type,
      feedType,
      isNoAmount,
      now: figureOf(rows),
      before: rowsBefore && figureOf(rowsBefore),
      trends: rows.length ? (trends?.(rows, reader) ?? [trend('sessions', 'avg', count(rows))]) : [],
    };
  });
}
