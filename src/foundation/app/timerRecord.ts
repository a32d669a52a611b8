import type { Id, Iso } from '@contract/types';

/** A time that is being taken. Dates are "" while there is none. */
export interface TimeTaken {
  isRunning: boolean;
  /** Whole seconds up to the last start, pause or resume. */
  totalDuration: number;
  startDate: Iso;
  endDate: Iso;
  /** The last start, pause or resume. */
  timerStartDate: Iso;
  isAddTime?: boolean;
}

export interface TimerRecord extends TimeTaken {
  babyId: Id;
  isShowTimer: boolean;
  routineId?: Id | null;
  selectedActivity?: unknown;
}

export interface SidedTimerRecord extends TimerRecord {
  leftTimer: TimeTaken;
  rightTimer: TimeTaken;
  /** Both sides run together. */
  isEnableLink?: boolean;
}

const noTime: TimeTaken = { isRunning: false, totalDuration: 0, startDate: '', endDate: '', timerStartDate: '' };
export const noTimer: TimerRecord = { ...noTime, isShowTimer: true, babyId: '' };
export const noSidedTimer: SidedTimerRecord = { ...noTimer, leftTimer: noTime, rightTimer: noTime };
