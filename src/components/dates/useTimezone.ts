import { useSyncExternalStore } from 'react';
import { ownTimezone } from '@/foundation/timezones';
import { onceInAWhile } from './useToday';

/** Where the phone is now: a family may have landed since the screen was opened. */
export const useTimezone = () => useSyncExternalStore(onceInAWhile, ownTimezone);
