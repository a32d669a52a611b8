import { ACTIVITY_TYPE, typeOf } from '@contract/codes';
import type { Activity, ActivityType } from '@contract/types';
import { activityKind, type Line } from '@/features/activities/register';
import { isGroup } from '@/features/activities/useActivityTypes';
import type { Reader } from '@/features/activities/words';
import { differenceInTime } from '@/foundation/dates';

/** What the home screen tells of an activity: when it was last, and the one thing worth knowing about it. */
export function linesOf(slug: string, latest: Activity[] = [], reader: Reader, now: Date): Line[] {
  const {
    labels,
    staleAfter = Number.POSITIVE_INFINITY,
    lines,
  } = (activityKind(slug)?.atHome ?? activityKind(ACTIVITY_TYPE.OTHER)!.atHome)!;
  const record = latest.find((one) => typeOf(one.activityType) === typeOf(slug));
  const isRecent = record && differenceInTime(record.startDate, now) < staleAfter * 3600;
  return isRecent ? lines(record, reader, now) : labels.map((label) => [label, '']);
}

const IN_BOXES = 4;

/** The strip begins with what the first page of boxes doesn't show. */
export function shortcutsOf(active: ActivityType[], hasRoutines: boolean) {
  const types = active.filter((type) => !isGroup(type));
  return hasRoutines ? types : [...types.slice(IN_BOXES), ...types.slice(0, IN_BOXES)];
}
