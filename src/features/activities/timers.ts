import type { TrackedActivity } from '@contract/activities';
import type { ActivityTypeCode } from '@contract/codes';
import type { Dispatch } from 'redux';
import type { IconName } from '@/components/pictures/Icon';
import { maxHourForActivity } from '@/foundation/config';
import { differenceInTime } from '@/foundation/dates';
import { getLocalTimerDataForAllBabies, type TimerKey, type TimerRecord } from '@/foundation/storage';
import type { Routine } from '@/foundation/store/routine';

/** The kinds of timers, each with the activity whose log it fills. */
export const TIMED_ACTIVITY = {
  nursing: 'feeding',
  pumping: 'pumping',
  sleep: 'sleep',
  other: 'other',
} as const satisfies Record<string, ActivityTypeCode>;
export type TimerKind = keyof typeof TIMED_ACTIVITY;
export const TIMER_KINDS = Object.keys(TIMED_ACTIVITY) as TimerKind[];

/** The timer of an activity; its folder says the rest of it. */
export interface Timer {
  kind: TimerKind;
  /** The device keeps one record a baby under this key. */
  storageKey: TimerKey;
  /** The store's copies: whoever shows one learns by them that it has changed. */
  setRecords: Routine<TimerRecord[]>;
  recordsSelector: (root: any) => TimerRecord[];
  /** Two breasts, each with its own time. */
  hasSides?: boolean;
  /** Both can be timed at once. */
  linkable?: boolean;
  /** The time between a stop and the next start belongs to the activity. */
  pauseCounts?: boolean;
  /** Never runs together with this one. */
  excludes?: { kind: TimerKind; refusal: string };
  hasWidget?: boolean;
  /** For so many seconds the form offers the way back to the timer. */
  resumeWindow: number;
  color: string;
  /** Legible on the colour. */
  ink: string;
  /** Said when a second log is opened while it is taken. */
  lock: {
    refusal: string;
    /** What is logged without it. */
    spares?: (activity: Partial<TrackedActivity>) => boolean;
  };
  /** How it shows on the home screen and in reviews while it runs. */
  card: { title: string; icon: IconName; shades: readonly [string, string] };
}

/** Filled by the activities when they are registered. */
export const timers = {} as Record<TimerKind, Timer>;

/** Takes over what the device knows. */
export function loadTimers(dispatch: Dispatch) {
  for (const { storageKey, setRecords } of Object.values(timers)) {
    dispatch(setRecords(getLocalTimerDataForAllBabies(storageKey)));
  }
}

/** Stopped longer ago than any activity lasts. */
export const isForgotten = ({ isRunning, endDate }: TimerRecord, now: Date) =>
  !isRunning && differenceInTime(endDate, now) > maxHourForActivity;
