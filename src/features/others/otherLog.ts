import type { OtherDetails, TrackedActivity } from '@contract/activities';
import { ACTIVITY_TYPE, OTHER_ACTIVITY_TYPE, type VolumeUnit } from '@contract/codes';
import type { Iso } from '@contract/types';
import { endingAt, type LogKind, refuseDuration } from '@/features/activityLog/log';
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

const { BATH_TIME, TUMMY_TIME, CRAWLING, STORY_TIME, SCREEN_TIME, PLAY_TIME, INDOOR_PLAY, OUTDOOR_PLAY, DRINK_WATER } =
  OTHER_ACTIVITY_TYPE;

/** Said after a save. What parents made up has no sentence of its own. */
const SAVED = new Map<string, [saved: string, savedText: string]>([
  [BATH_TIME, ['success.bathtimeActivityAdded', 'success.YourbathtimeActivityAdded']],
  [TUMMY_TIME, ['success.tummytimeActivityAdded', 'success.YourtummytimeActivityAdded']],
  [CRAWLING, ['success.crawlingActivityAdded', 'success.YourcrawlingActivityAdded']],
  [STORY_TIME, ['success.storytimeActivityAdded', 'success.YourstorytimeActivityAdded']],
  [SCREEN_TIME, ['success.screentimeActivityAdded', 'success.YourscreentimeActivityAdded']],
  [PLAY_TIME, ['success.playtimeActivityAdded', 'success.YourplaytimeActivityAdded']],
  [INDOOR_PLAY, ['success.indoorplaytimeActivityAdded', 'success.YourindoorplaytimeActivityAdded']],
  [OUTDOOR_PLAY, ['success.outdoorplaytimeActivityAdded', 'success.YouroutdoorplaytimeActivityAdded']],
  [DRINK_WATER, ['success.drinkWaterActivityAdded', 'success.yourdrinkWaterActivityAdded']],
]);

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

/** One of the other activities: what is tracked of it decides what its log asks for. */
export function otherLog(activity: TrackedActivity): LogKind<OtherValues> {
  const { slug, title, icon, trackDuration, trackReaction } = activity;
  const [saved, savedText] = SAVED.get(slug) ?? [localize('others.saved', { activityName: title }), ''];
  return {
    slug,
    tracked: activity,
    save: submitOtherRecord,
    texts: { add: 'common.logActivity', edit: 'common.editLogActivity', saved, savedText },
    start(at, record) {
      const { duration = 0, amount = 0, amountUnit } = record?.other ?? {};
      return {
        startDate: record?.startDate ?? at,
        endDate: record?.endDate ?? at,
        duration,
        amount: amount && amountUnit ? { value: amount, unit: amountUnit } : undefined,
        reaction: (record?.details as OtherDetails | undefined)?.reaction,
      };
    },
    trifles: ['startDate', 'endDate'],
    refuse: (values) => refuse(activity, values),
    toRecord: ({ reaction, ...values }) => ({
      activityType: ACTIVITY_TYPE.OTHER,
      otherActivityType: slug,
      ...measured(activity, values),
      details: { icon, reaction: trackReaction ? reaction : undefined },
    }),
    ...(trackDuration && { timer: { kind: 'other', take: (timer, end) => endingAt(end, timer.seconds()) } }),
  };
}
