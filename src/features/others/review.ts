import { ACTIVITY_TYPE } from '@contract/codes';
import type { ActivityType } from '@contract/types';
import { type Newest, type Row, type Trends, title, trend, volume, when } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { secondsToMinutes } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';

const newest: Newest = ({ other, startDate }, reader) => ({
  title: title('otherActivityRecorded'),
  amount:
    !other?.duration && other?.amount
      ? volume(ACTIVITY_TYPE.FEEDING, other.amount, other.amountUnit, reader)
      : secondsToMinutes(other?.duration, true),
  line: when(startDate, reader),
  sides: [],
});

const lengths: Trends = ([row = {}]) => [
  trend('min', 'min', secondsToMinutes(row.min_duration)),
  trend('max', 'max', secondsToMinutes(row.max_duration)),
  trend('average', 'avgDuration', secondsToMinutes(row.avg_duration)),
  trend('howOften', 'avg', row.count ?? 0),
];

/** Of a single day there is no least and no most. */
const amounts: Trends = ([row = {}], reader) => {
  const amount = (ml: number) => volume(ACTIVITY_TYPE.FEEDING, ml, 'ml', reader);
  const ofDays = [
    trend('leastOfDay', 'min', amount(row.min_amount)),
    trend('mostOfDay', 'max', amount(row.max_amount)),
  ];
  return [
    trend('total', 'bottle_session', amount(row.amount)),
    trend('howOften', 'avg', row.count ?? 0),
    ...(row.max_amount === row.amount ? [] : ofDays),
  ];
};

const isAmount = ({ trackAmount, trackDuration }: ActivityType) => !!trackAmount && !trackDuration;

/** What a period comes to: so much time, or so much to drink. */
export const totalOf = (type: ActivityType, [row = {}]: Row[], reader: Parameters<Trends>[1]) =>
  isAmount(type)
    ? volume(ACTIVITY_TYPE.FEEDING, row.amount, 'ml', reader)
    : secondsToMinutes((row.avg_duration ?? 0) * (row.count ?? 0));

/** Each of the other activities has a review of its own. */
export const otherReview = (type: ActivityType): ReviewKind => ({
  activity: BTActivityTypeEnum.OTHER,
  subType: type.slug,
  tracked: type,
  newest,
  trends: isAmount(type) ? amounts : lengths,
});
