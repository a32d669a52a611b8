import { useEffect, useState } from 'react';
import { daysOf, type Period, today } from './period';
import { useToday } from './useToday';

/**
 * The day, week or month that a screen shows, at first the one that runs. Left open over night, today's is that of the
 * new day. A week or month that runs is looked at from today: whoever asks for a day next means this one.
 */
export function usePeriod(mode?: Period['mode']) {
  const now = useToday();
  const [period, setPeriod] = useState(() => today(mode));
  const [before, setBefore] = useState(now);
  useEffect(() => {
    if (now === before) return;
    setBefore(now);
    if (period.day === before) setPeriod({ ...period, day: now });
  }, [now]);

  function show(next: Period) {
    const runs = next.mode !== 'day' && daysOf(next).includes(now);
    setPeriod(runs ? { ...next, day: now } : next);
  }
  return [period, show] as const;
}
