import type { Activity, TrackedActivity } from '@contract/activities';
import { ACTIVITY_TYPE, typeOf } from '@contract/codes';
import { activityKind, type Line } from '@/features/activities/register';
import { isGroup } from '@/features/activities/useActivityTypes';
import type { Reader } from '@/features/activities/words';
import { differenceInTime, formatDate, timePattern, timeSince } from '@/foundation/dates';
import type { TimerRecord } from '@/foundation/storage';

/** What the home screen tells of an activity: when it was last, and the one thing worth knowing about it. */
export function linesOf(slug: string, latest: Activity[] = [], reader: Reader, now: Date): [Line, Line] {
  const {
    labels,
    staleAfter = Number.POSITIVE_INFINITY,
    lines,
  } = (activityKind(slug)?.atHome ?? activityKind(ACTIVITY_TYPE.OTHER)!.atHome)!;
  const record = latest.find((one) => typeOf(one.activityType) === typeOf(slug));
  const isRecent = record && differenceInTime(record.startDate, now) < staleAfter * 3600;
  return isRecent
    ? lines(record, reader, now)
    : [
        [labels[0], ''],
        [labels[1], ''],
      ];
}

/** While it is being timed, the record before says nothing about now. */
export const timedLines = (slug: string, { startDate }: TimerRecord, { units }: Reader, now: Date): [Line, Line] => [
  [activityKind(slug)?.atHome?.timed ?? 'babySchedule.timedSince', formatDate(startDate, timePattern(units))],
  ['label.duration', differenceInTime(startDate, now) < 60 ? '' : timeSince(startDate, now)], // its card counts seconds
];

const IN_BOXES = 4;

/** The strip begins with what the first page of boxes doesn't show. */
export function shortcutsOf(active: TrackedActivity[]) {
  const types = active.filter((type) => !isGroup(type));
  return [...types.slice(IN_BOXES), ...types.slice(0, IN_BOXES)];
}
