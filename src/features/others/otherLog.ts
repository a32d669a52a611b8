import type { TrackedActivity } from '@contract/activities';
import { ACTIVITY_TYPE, ALLERGY_TYPE, type VolumeUnit } from '@contract/codes';
import type { Iso } from '@contract/types';
import { doubtDrink, doubtOther, doubtPortion } from '@/features/activityLog/doubts';
import { type LogKind, refuseDuration, timedUntil } from '@/features/activityLog/log';
import { allergyAlarm } from '@/features/feeding/allergyAlarm';
import { localize } from '@/foundation/texts';
import type { Amount } from '@/foundation/units';
import { submitOtherRecord } from './calls';

export interface OtherValues {
  startDate: Iso;
  endDate: Iso;
  duration: number;
  amount?: Amount;
  reaction?: string;
}

function refuse({ trackDuration, trackAmount }: TrackedActivity, { duration, amount }: OtherValues) {
  if (trackDuration) return refuseDuration(duration, localize('alert.plzSelectProperDuration'));
  return trackAmount && !amount?.value && localize('alert.plzSelectProperAmount');
}

/** What an activity isn't measured by stays out of its record, also when it was entered for another one before. */
function measured({ trackDuration, trackAmount }: TrackedActivity, values: OtherValues) {
  const { startDate, endDate } = values;
  const amount = trackAmount ? values.amount : undefined;
  const isMoment = trackAmount && !trackDuration;
  return {
    startDate,
    endDate: isMoment ? startDate : endDate,
    other: {
      duration: isMoment ? 0 : values.duration,
      amount: amount?.value ?? 0,
      amountUnit: amount?.value ? (amount.unit as VolumeUnit) : ('' as const),
    },
  };
}

const WATER = 'drink-water';

/** One of the other activities: what is tracked of it decides what its log asks for. */
export function otherLog(activity: TrackedActivity): LogKind<OtherValues> {
  const { slug, title, icon, trackAmount, trackDuration, trackReaction } = activity;
  return {
    slug,
    tracked: activity,
    save: submitOtherRecord,
    texts: {
      add: 'common.logActivity',
      edit: 'common.editLogActivity',
      saved: localize('others.saved', { activityName: title }),
      ...(slug === WATER && { save: 'others.saveWater' }),
    },
    start(at, record) {
      const { duration = 0, amount = 0, amountUnit } = record?.other ?? {};
      return {
        startDate: record?.startDate ?? at,
        endDate: record?.endDate ?? at,
        duration,
        amount: amount && amountUnit ? { value: amount, unit: amountUnit } : undefined,
        reaction: record?.other && record.details.reaction,
      };
    },
    trifles: ['startDate', 'endDate'],
    refuse: (values) => refuse(activity, values),
    doubt({ amount, duration }, baby) {
      const isLong = trackDuration ? doubtOther(slug, duration) : undefined;
      if (!trackAmount || !amount) return isLong;
      return (slug === WATER && doubtDrink(title, baby)) || doubtPortion([amount], baby) || isLong;
    },
    toRecord: ({ reaction, ...values }) => ({
      activityType: ACTIVITY_TYPE.OTHER,
      otherActivityType: slug,
      ...measured(activity, values),
      details: { icon, reaction: trackReaction ? reaction : undefined },
    }),
    alarm: (saved, baby) => saved.other && allergyAlarm(saved.details.reaction, baby, ALLERGY_TYPE.OTHERS),
    ...(trackDuration && { timer: { kind: 'other', take: (timer, end) => timedUntil(end, timer.seconds()) } }),
  };
}
