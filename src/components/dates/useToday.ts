import { useSyncExternalStore } from 'react';
import { watchAppState } from '@/platform/appState';
import { keyOf } from './calendarDays';

const A_WHILE = 20_000;

/**
 * Looked at often: a timer that waits for midnight would sleep when the device does. So do these: whoever takes the phone
 * out at night reads at once how long ago the last dose was.
 */
export function onceInAWhile(look: () => void) {
  const timer = setInterval(look, A_WHILE);
  const stopWatching = watchAppState((isActive) => isActive && look());
  return () => {
    clearInterval(timer);
    stopWatching();
  };
}

/** The day that it is now: it turns while a screen is open. */
export const useToday = () => useSyncExternalStore(onceInAWhile, () => keyOf());
