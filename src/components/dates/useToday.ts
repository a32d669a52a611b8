import { useSyncExternalStore } from 'react';
import { keyOf } from './calendarDays';

const A_WHILE = 20_000;

/** Looked at often: a timer that waits for midnight would sleep when the device does. */
export function onceInAWhile(look: () => void) {
  const timer = setInterval(look, A_WHILE);
  return () => clearInterval(timer);
}

/** The day that it is now: it turns while a screen is open. */
export const useToday = () => useSyncExternalStore(onceInAWhile, () => keyOf());
