import type { Baby } from '@contract/babies';
import { activityName } from '@/features/activities/visual';
import type { TimerRecord } from '@/foundation/storage';
import { type TimerKind, timers } from './kinds';

/** What a running timer is about, on cards and in notifications. */
export const wordsOf = (kind: TimerKind, { selectedActivity }: TimerRecord, { firstName }: Baby) => ({
  babyName: firstName,
  activityName: selectedActivity?.title ?? activityName(timers[kind].activity),
});
