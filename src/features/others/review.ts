import type { Activity, TrackedActivity } from '@contract/activities';
import { OTHER_ACTIVITIES } from '@contract/rules/otherActivities';
import type { Compared, Row, Trends } from '@/features/activities/register';
import { measure } from '@/features/activities/words';
import { mlText, type Newest, time, trend, when } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { secondsToMinutes, timeAgoFromNow } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';

/** How long or how much it was; of what has neither, how long ago. */
function told({ other, startDate }: Activity<'other'>, reader: Parameters<Newest>[1]) {
  if (other.duration) return { amount: secondsToMinutes(other.duration) };
  if (other.amount) return { amount: measure(other.amount, other.amountUnit, reader) };
  return { text: timeAgoFromNow(startDate, reader.now) };
}

const newest: Newest<'other'> = (record, reader) => ({
  title: 'activity.title.otherActivityRecorded',
  ...told(record, reader),
  line: when(record.startDate, reader),
  sides: [],
});

const times: Trends = ([row = {}]) => [trend('howOften', 'avg', row.count ?? 0)];

/** Of what parents made up there may be an amount, too. */
const lengths: Trends = ([row = {}], reader) => [
  trend('min', 'min', time(row.min_duration)),
  trend('max', 'max', time(row.max_duration)),
  trend('average', 'avgDuration', time(row.avg_duration)),
  ...(row.amount ? [{ label: 'label.amount', picture: 'bottle_session', value: mlText(reader)(row.amount) }] : []),
  ...times([row], reader),
];

/** Of a single day there is no least and no most. */
const amounts: Trends = ([row = {}], reader) => {
  const drunk = mlText(reader);
  const ofDays = [trend('leastOfDay', 'min', drunk(row.min_amount)), trend('mostOfDay', 'max', drunk(row.max_amount))];
  return [
    trend('total', 'bottle_session', drunk(row.amount)),
    ...times([row], reader),
    ...(row.max_amount === row.amount ? [] : ofDays),
  ];
};

/** What a period comes to: so much time, so much to drink, or so many times. */
export function totalOf({ trackDuration, trackAmount }: TrackedActivity, rows: Row[], reader: Parameters<Trends>[1]) {
  const { amount, total_duration = 0, count = 0 } = rows[0] ?? {};
  const caption = localize('activity.activityCommon.total').toLowerCase();
  if (trackDuration) return { value: secondsToMinutes(total_duration), caption };
  if (trackAmount) return { value: mlText(reader)(amount), caption };
  return { value: String(count), caption: localize('others.times', { count }) };
}

/** Each of the other activities has a review of its own. */
export const otherReview = (type: TrackedActivity): ReviewKind => ({
  activity: BTActivityTypeEnum.OTHER,
  subType: type.slug,
  tracked: type,
  helpTopic: Object.hasOwn(OTHER_ACTIVITIES, type.slug) ? type.slug : BTActivityTypeEnum.OTHER,
  newest,
  trends: type.trackDuration ? lengths : type.trackAmount ? amounts : times,
});

/** Each by itself: how often it was, and opened how long or how much. */
export const othersCompared: Compared = {
  ofEachKind: true,
  trends(rows, reader) {
    const [row = {}] = rows;
    if (!row.total_duration) return (row.amount ? amounts : times)(rows, reader);
    return [trend('total', 'avg', time(row.total_duration)), ...lengths(rows, reader).slice(0, -1)];
  },
};
