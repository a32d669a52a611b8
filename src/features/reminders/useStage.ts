import type { Baby } from '@contract/babies';
import type { CalendarItem } from '@contract/calendar';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useToday } from '@/components/dates/useToday';
import { isAnswered, ofDay } from '@/features/calendar/reminders';
import { useReminders } from '@/features/calendar/useReminders';
import { recordsOf, remember } from '@/foundation/reminders';
import { isPlanDue, nextStage, SCHEDULE, type Stage } from './cards';

/** So long the rest of the page waits to know what stands above it. */
const PATIENCE = 1000;

/**
 * What a visit to the home screen has to say. It is settled before anything below it is drawn, or has come back into
 * sight: nothing moves under a thumb. What is learnt later waits for the next visit. Each baby's day begins anew.
 */
export function useStage(baby: Baby) {
  const today = useToday();
  const isFocused = useIsFocused();
  const { items, hasFailed, isLoading, isOutdated, reload } = useReminders(baby, today);
  const [settled, setSettled] = useState<{ page: string; stage?: Stage }>();
  const visited = useRef<string>(undefined);
  const page = `${baby.id} ${today}`;
  const isSettled = settled?.page === page;
  const isKnown = !isLoading && !isOutdated && (!!items || hasFailed);

  // What is being logged changes what is due: it is known again by the time that somebody comes back.
  useEffect(() => {
    if (!isFocused && isOutdated) reload();
  }, [isFocused, isOutdated]);

  useLayoutEffect(() => {
    if (!isFocused) visited.current = undefined;
    if (!isFocused || visited.current === page) return;
    function settle() {
      visited.current = page;
      const planned = isKnown && items ? ofDay(items, today) : undefined; // nobody is asked for a dose just given
      const day = { now: new Date(), baby, records: recordsOf(baby.id), items: planned };
      setSettled({ page, stage: baby.dob ? nextStage(day) : undefined });
      if (isPlanDue(day)) remember(baby.id, SCHEDULE);
    }
    if (isKnown || isSettled) return settle();
    const timer = setTimeout(settle, PATIENCE);
    return () => clearTimeout(timer);
  }, [isFocused, isKnown, page]);

  return {
    isSettled,
    stage: isSettled ? settled.stage : undefined,
    close: () => setSettled({ page }),
    /** Somebody else has seen to it meanwhile. */
    isDone: (asked?: CalendarItem) => !!items?.some((item) => item.id === asked?.id && isAnswered(item, new Date())),
  };
}
