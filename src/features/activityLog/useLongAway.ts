import { useEffect, useEffectEvent } from 'react';
import { watchAppState } from '@/platform/appState';

const LONG = 3_600_000;

/** Runs when somebody comes back to the screen after an hour in which the phone lay aside. */
export function useLongAway(run: () => void) {
  const onReturn = useEffectEvent(run);
  useEffect(() => {
    let leftAt = Date.now();
    return watchAppState((isActive) => {
      if (!isActive) leftAt = Date.now();
      else if (Date.now() - leftAt > LONG) onReturn();
    });
  }, []);
}
