import { type Newest, type Trends, title, trend, when } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { secondsToMinutes } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';

const newest: Newest = ({ other, startDate }, reader) => ({
  title: title('otherActivityRecorded'),
  amount:
    !other?.duration && other?.amount
      ? `${other.amount} ${localize(other.amountUnit ?? '')}`
      : secondsToMinutes(other?.duration, true),
  line: when(startDate, reader),
  sides: [],
});

const trends: Trends = ([row = {}]) => [
  trend('min', 'min', secondsToMinutes(row.min_duration)),
  trend('max', 'max', secondsToMinutes(row.max_duration)),
  trend('average', 'avgDuration', secondsToMinutes(row.avg_duration)),
];

export const othersReview: ReviewKind = { activity: BTActivityTypeEnum.OTHER, newest, trends };
