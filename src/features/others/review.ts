import { duration, lasted, type Newest, type Trends, title, trend, when } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';

const newest: Newest = ({ other, startDate }, reader) => ({
  title: title('otherActivityRecorded'),
  amount:
    !other?.duration && other?.amount
      ? `${other.amount} ${localize(other.amountUnit ?? '')}`
      : duration(other?.duration),
  line: when(startDate, reader),
  sides: [],
});

const trends: Trends = ([row = {}]) => [
  trend('min', 'min', lasted(row.min_duration)),
  trend('max', 'max', lasted(row.max_duration)),
  trend('average', 'avgDuration', lasted(row.avg_duration)),
];

export const othersReview: ReviewKind = { activity: BTActivityTypeEnum.OTHER, newest, trends };
