import type { Baby } from '@contract/babies';
import { TIMED_ACTIVITY, type TimerKind } from '@/features/activities/timers';
import { activityName } from '@/features/activities/visual';
import type { TimerRecord } from '@/foundation/storage';

/** What a running timer is about, on cards and in notifications. */
export const timerWords = (kind: TimerKind, { selectedActivity }: TimerRecord, { firstName }: Baby) => ({
  babyName: firstName,
  activityName: selectedActivity?.title ?? activityName(TIMED_ACTIVITY[kind]),
});
