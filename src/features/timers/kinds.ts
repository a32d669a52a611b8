import { ACTIVITY_TYPE } from '@contract/codes';
import {
  setAllBabyNursingTimerData,
  setAllBabyOtherTimerData,
  setAllBabyPumpingTimerData,
  setAllBabySleepTimerData,
  setNursingTimerData,
  setOtherTimerData,
  setPumpingTimerData,
  setTimerData,
} from '@/foundation/app/routines';
import {
  allBabyNursingTimerDataSelector,
  allBabyOtherTimerDataSelector,
  allBabyPumpingTimerDataSelector,
  allBabySleepTimerDataSelector,
} from '@/foundation/app/selectors';
import { LOCAL_STORAGE_DATA_KEY, type TimerRecord } from '@/foundation/storage';
import type { Routine } from '@/foundation/store/routine';
import { colors } from '@/foundation/theme';

export type TimerKind = 'nursing' | 'pumping' | 'sleep' | 'other';

interface Timer {
  /** The device keeps one record a baby under this key. */
  storageKey: string;
  /** The store's copies: of the current baby's record, and of all of them. */
  setRecord: Routine<TimerRecord>;
  setRecords: Routine<TimerRecord[]>;
  recordsSelector: (root: any) => TimerRecord[];
  /** Two breasts, each with its own time. */
  hasSides?: boolean;
  /** The time between a stop and the next start belongs to the activity. */
  pauseCounts?: boolean;
  /** Never runs together with this one. */
  excludes?: { kind: TimerKind; refusal: string };
  /** What lock screen and notifications call it; without it they don't show it. */
  display?: string;
  hasWidget?: boolean;
  /** For so many seconds the form offers the way back to the timer. */
  resumeWindow: number;
  color: string;
  /** Legible on the colour. */
  ink: string;
}

const { TIMER_DATA, NURSING_TIMER_DATA, PUMPING_TIMER_DATA, OTHER_TIMER_DATA } = LOCAL_STORAGE_DATA_KEY;

export const timers: Record<TimerKind, Timer> = {
  nursing: {
    storageKey: NURSING_TIMER_DATA,
    setRecord: setNursingTimerData,
    setRecords: setAllBabyNursingTimerData,
    recordsSelector: allBabyNursingTimerDataSelector,
    hasSides: true,
    excludes: { kind: 'pumping', refusal: 'alert.pumpingAndNurusingCantbeSimultaneously' },
    display: ACTIVITY_TYPE.FEEDING,
    resumeWindow: 300,
    color: colors.bluishCyan,
    ink: colors.secondary,
  },
  pumping: {
    storageKey: PUMPING_TIMER_DATA,
    setRecord: setPumpingTimerData,
    setRecords: setAllBabyPumpingTimerData,
    recordsSelector: allBabyPumpingTimerDataSelector,
    hasSides: true,
    excludes: { kind: 'nursing', refusal: 'activity.pumping_and_nursing_simultaneously' },
    display: ACTIVITY_TYPE.PUMPING,
    resumeWindow: 300,
    color: colors.tealishBlue,
    ink: colors.secondary,
  },
  sleep: {
    storageKey: TIMER_DATA,
    setRecord: setTimerData,
    setRecords: setAllBabySleepTimerData,
    recordsSelector: allBabySleepTimerDataSelector,
    pauseCounts: true,
    display: ACTIVITY_TYPE.SLEEP,
    hasWidget: true,
    resumeWindow: 600,
    color: colors.dusk,
    ink: colors.white,
  },
  other: {
    storageKey: OTHER_TIMER_DATA,
    setRecord: setOtherTimerData,
    setRecords: setAllBabyOtherTimerData,
    recordsSelector: allBabyOtherTimerDataSelector,
    pauseCounts: true,
    resumeWindow: 600,
    color: colors.otherColor,
    ink: colors.secondary,
  },
};

export const TIMER_KINDS = Object.keys(timers) as TimerKind[];
