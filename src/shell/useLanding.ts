import { useEffect } from 'react';
import { isDateIn, ownTimezone } from '@/foundation/timezones';
import { watchAppState } from '@/platform/appState';
import { restartApp } from '@/platform/restart';

/**
 * A phone's `Date` stays in the time zone in which the app was started. After a flight the hour that a parent gives for a
 * dose would be another one: the app begins anew when it is taken out next. Drafts and timers outlast that.
 */
export function useLanding() {
  useEffect(() => {
    const began = ownTimezone();
    return watchAppState((isActive) => {
      const zone = ownTimezone();
      if (isActive && zone !== began && !isDateIn(zone)) restartApp();
    });
  }, []);
}
