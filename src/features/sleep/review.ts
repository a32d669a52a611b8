import type { ActivitySummary } from '@contract/activities';
import { timesOf } from '@/features/activities/describe';
import type { Compared, Row, Trends } from '@/features/activities/register';
import { type Newest, rowsOf, time, trend } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { differenceInDay, secondsToMinutes, timeSince, todayDay } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';

const asleep = ({ day, night }: Row) => (Number(day?.total_duration) || 0) + (Number(night?.total_duration) || 0);

/** In seconds. */
export const totalAsleep = (results?: ActivitySummary['results']) => asleep(rowsOf(results)[0] ?? {});

/** After a day a sleep is missing in the log, not to the child. */
const isAwakeSince = (endDate: string, now: Date) => differenceInDay(endDate, now) < 1;

const newest: Newest<'sleep'> = (record, reader) => ({
  title: 'activity.title.slept',
  amount: secondsToMinutes(record.sleep.duration),
  line: `${todayDay(record.startDate)}, ${timesOf(record, reader).join(' – ')}`,
  sides:
    reader.isAsleep || !isAwakeSince(record.endDate, reader.now)
      ? []
      : [{ value: timeSince(record.endDate, reader.now), label: 'activity.activityCommon.awakeFor' }],
});

const trends: Trends = ([row = {}]) => [
  trend('day', 'day', secondsToMinutes(row.day?.total_duration)),
  trend('night', 'night', secondsToMinutes(row.night?.total_duration)),
  trend('avgDuration', 'avgDuration', time(row.avg_duration)),
  trend('avgInterval', 'avgInterval', secondsToMinutes(row.avg_interval)),
];

export const sleepReview: ReviewKind = { activity: BTActivityTypeEnum.SLEEP, newest, trends };

export const sleepCompared: Compared = { figure: ([row = {}]) => asleep(row), inWords: time, trends };
