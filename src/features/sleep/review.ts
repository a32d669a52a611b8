import type { ActivitySummary } from '@contract/activities';
import type { Compared, Row, Trends } from '@/features/activities/register';
import { common, type Newest, rowsOf, time, title, trend, when } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { differenceInDay, secondsToMinutes, timeSince } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';

const asleep = ({ day, night }: Row) => (Number(day?.total_duration) || 0) + (Number(night?.total_duration) || 0);

/** In seconds. */
export const totalAsleep = (results?: ActivitySummary['results']) => asleep(rowsOf(results)[0] ?? {});

/** After a day a sleep is missing in the log, not to the child. */
const isAwakeSince = (endDate: string, now: Date) => differenceInDay(endDate, now) < 1;

const newest: Newest<'sleep'> = ({ sleep, startDate, endDate }, reader) => ({
  title: title('slept'),
  amount: secondsToMinutes(sleep.duration, true),
  line: when(startDate, reader),
  sides:
    reader.isAsleep || !isAwakeSince(endDate, reader.now)
      ? []
      : [{ value: timeSince(endDate, reader.now), label: common('awakeFor') }],
});

const trends: Trends = ([row = {}]) => [
  trend('day', 'day', secondsToMinutes(row.day?.total_duration)),
  trend('night', 'night', secondsToMinutes(row.night?.total_duration)),
  trend('avgDuration', 'avgDuration', time(row.avg_duration)),
  trend('avgInterval', 'avgInterval', secondsToMinutes(row.avg_interval)),
];

export const sleepReview: ReviewKind = { activity: BTActivityTypeEnum.SLEEP, newest, trends };

export const sleepCompared: Compared = { figure: ([row = {}]) => asleep(row), inWords: time, trends };
