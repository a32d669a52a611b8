import type { Nursing } from '@contract/activities';
import { ACTIVITY_TYPE, BREAST_SIDE, FEED_TYPE } from '@contract/codes';
import { doubtDuration } from '@/features/activityLog/doubts';
import { type LogKind, refuseDuration } from '@/features/activityLog/log';
import { type SideTimes, timedSides, wholeTime } from '@/features/activityLog/sideTimes';
import { lastSideOf } from '@/features/timers/record';
import { localize } from '@/foundation/texts';
import { feedLog } from './feedLog';

interface NursingValues extends SideTimes {
  lastBreast?: Nursing['lastBreast'];
}

/** The side that was chosen; where only one has a time, nobody has to be asked. */
export const lastBreastOf = ({ lastBreast, left, right }: Pick<NursingValues, 'lastBreast' | 'left' | 'right'>) =>
  lastBreast ?? (left && !right ? BREAST_SIDE.LEFT : right && !left ? BREAST_SIDE.RIGHT : undefined);

function refuse(values: NursingValues) {
  const whole = wholeTime(values);
  const last = lastBreastOf(values);
  if (whole >= 1) {
    if (!last) return localize('alert.plzSelectLastBreast');
    if (values[last] < 1) return localize('alert.plzSelectLeftOrRightValue', { sideValue: localize(`timer.${last}`) });
  }
  return refuseDuration(whole, localize('alert.plzSelectLOrRValue'));
}

export const nursingLog: LogKind<NursingValues> = {
  ...feedLog,
  subType: FEED_TYPE.NURSING,
  start(at, record) {
    const nursing = record?.feeding?.feedType === FEED_TYPE.NURSING ? record.feeding.nursing : undefined;
    return {
      startDate: record?.startDate ?? at,
      endDate: record?.endDate ?? at,
      left: nursing?.leftBreastDuration ?? 0,
      right: nursing?.rightBreastDuration ?? 0,
      lastBreast: nursing?.lastBreast,
    };
  },
  trifles: ['startDate', 'endDate'],
  refuse,
  doubt: (values) => doubtDuration(wholeTime(values)),
  toRecord: ({ startDate, endDate, ...values }) => ({
    activityType: ACTIVITY_TYPE.FEEDING,
    startDate,
    endDate,
    feeding: {
      feedType: FEED_TYPE.NURSING,
      nursing: {
        lastBreast: lastBreastOf(values)!,
        leftBreastDuration: values.left,
        rightBreastDuration: values.right,
        duration: wholeTime(values),
      },
    },
  }),
  timer: {
    kind: 'nursing',
    take: (timer, end) => ({ ...timedSides(timer, end), lastBreast: lastSideOf(timer.record) }),
  },
};
