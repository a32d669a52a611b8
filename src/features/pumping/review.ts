import { VOLUME_UNIT } from '@contract/codes';
import type { Compared, Trends } from '@/features/activities/register';
import { amountText } from '@/features/activities/words';
import { meanMilk, milk, mlText, type Newest, sum, trend } from '@/features/activityDetails/figures';
import type { ChartRow } from '@/features/activityDetails/marks';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { timeAgoFromNow } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import type { Amount } from '@/foundation/units';

const newest: Newest<'pumping'> = ({ pumping, endDate }, reader) => {
  const amount = (value: number) => amountText({ value, unit: pumping.amountUnit }, reader);
  return {
    title: 'activity.title.pumped',
    amount: amount(pumping.amount),
    line: timeAgoFromNow(endDate, reader.now),
    sides: [
      { value: amount(pumping.leftBreastAmount), label: 'activity.activityCommon.left' },
      { value: amount(pumping.rightBreastAmount), label: 'activity.activityCommon.right' },
    ],
  };
};

const trends: Trends = (rows, reader) => {
  const amount = mlText(reader);
  return [
    trend('left', 'left', amount(sum(rows, 'left_amount'))),
    trend('right', 'right', amount(sum(rows, 'right_amount'))),
    trend('average', 'avgDuration', meanMilk(reader)(sum(rows, 'amount') / sum(rows, 'count'))),
    trend('sessions', 'avg', sum(rows, 'count')),
  ];
};

/** A record's own amount, or the mean of a day. */
export function pumped({ pumping, avg_amount }: ChartRow): Amount | undefined {
  if (pumping) return { value: pumping.amount, unit: pumping.amountUnit };
  return avg_amount ? { value: avg_amount, unit: VOLUME_UNIT.ML } : undefined;
}

export const pumpingReview: ReviewKind = {
  activity: BTActivityTypeEnum.PUMPING,
  newest,
  trends,
  chart: ({ mode }) => ({ aggregateOn: mode === 'day' ? '' : 'day' }),
  opensOn: 'week',
};

export const pumpingCompared: Compared = { figure: (rows) => sum(rows, 'amount'), inWords: milk, trends };
