import { useSyncExternalStore } from 'react';
import { keyOf } from './calendarDays';

const A_WHILE = 20_000;

/** Looked at often: a timer that waits for midnight would sleep when the device does. */
function watch(onTurn: () => void) {
  const timer = setInterval(onTurn, A_WHILE);
  return () => clearInterval(timer);
}

/** The day that it is now: it turns while a screen is open. */
export const useToday = () => useSyncExternalStore(watch, () => keyOf());
