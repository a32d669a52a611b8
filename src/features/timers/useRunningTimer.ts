import type { Id } from '@contract/types';
import { useSelector } from 'react-redux';
import type { Timer } from '@/features/activities/timers';
import { getLocalTimerData } from '@/foundation/storage';

const NO_RECORDS = () => undefined;

/** What runs for a baby, for those who don't count its seconds. */
export function useRunningTimer(timer: Timer | undefined, babyId: Id) {
  // The device has the record; the store only tells that it has changed.
  'use no memo';
  useSelector(timer?.recordsSelector ?? NO_RECORDS);
  const record = timer && getLocalTimerData(babyId, timer.storageKey);
  return record?.isRunning ? record : undefined;
}
