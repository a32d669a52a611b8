import type { ActivitySummary } from '@contract/types';
import {
  common,
  duration,
  HOUR,
  lasted,
  type Newest,
  NONE,
  type Row,
  rowsOf,
  type Trends,
  title,
  trend,
  when,
} from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { differenceInTime, timeAgoFromNow } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';

const asleep = ({ day, night }: Row) => (Number(day?.total_duration) || 0) + (Number(night?.total_duration) || 0);

/** In seconds. */
export const totalAsleep = (results?: ActivitySummary['results']) => asleep(rowsOf(results)[0] ?? {});

/** Parents count the minutes until the next nap; after a day they don't. */
function awakeFor(endDate: string, now: Date) {
  const seconds = Math.max(0, differenceInTime(endDate, now));
  return seconds < 24 * HOUR ? lasted(seconds - (seconds % 60)) : timeAgoFromNow(endDate, true);
}

const newest: Newest = ({ sleep, startDate, endDate }, reader) => ({
  title: title('slept'),
  amount: duration(sleep?.duration),
  line: when(startDate, reader),
  sides: reader.isAsleep ? [] : [{ value: awakeFor(endDate, reader.now), label: common('awakeFor') }],
});

const trends: Trends = ([row = {}]) => [
  trend('day', 'day', lasted(row.day?.total_duration)),
  trend('night', 'night', lasted(row.night?.total_duration)),
  trend('avgDuration', 'avgDuration', lasted(asleep(row) / Number(row.count))),
  trend('avgInterval', 'avgInterval', Number(row.count) > 1 ? lasted(row.avg_interval) : NONE),
];

export const sleepReview: ReviewKind = { activity: BTActivityTypeEnum.SLEEP, newest, trends };
