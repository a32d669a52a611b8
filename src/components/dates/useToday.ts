import { keyOf } from './calendarDays';

/** The day that it is now, asked for at every drawing: it turns while a screen is open. */
export function useToday() {
  'use no memo';
  return keyOf();
}
