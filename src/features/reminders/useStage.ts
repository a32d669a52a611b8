import type { CalendarItem } from '@contract/calendar';
import type { Baby, Id } from '@contract/types';
import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { useToday } from '@/components/dates/useToday';
import { isAnswered, ofDay } from '@/features/calendar/reminders';
import { useReminders } from '@/features/calendar/useReminders';
import { isPlanDue, nextStage, SCHEDULE, type Stage } from './cards';
import { recordsOf, remember } from './records';

/** So long the rest of the page waits to know what stands above it. */
const PATIENCE = 1000;

/**
 * What a visit to the home screen has to say. It is settled before anything below it is drawn, or has come back into
 * sight: nothing moves under a thumb. What is learnt later waits for the next visit.
 */
export function useStage(baby: Baby) {
  const today = useToday();
  const isFocused = useIsFocused();
  const { items, hasFailed, isLoading, isOutdated } = useReminders(baby, today);
  const [settled, setSettled] = useState<{ babyId: Id; stage?: Stage }>();
  const visited = useRef<Id>(undefined);
  const isSettled = !!settled && settled.babyId === baby.id; // before the first baby there is no id either
  const isKnown = !isLoading && !isOutdated && (!!items || hasFailed);

  useLayoutEffect(() => {
    if (!isFocused) visited.current = undefined;
    if (!isFocused || visited.current === baby.id) return;
    function settle() {
      visited.current = baby.id;
      const planned = isKnown && items ? ofDay(items, today) : undefined; // nobody is asked for a dose just given
      const day = { now: new Date(), baby, records: recordsOf(baby.id), items: planned };
      setSettled({ babyId: baby.id, stage: baby.dob ? nextStage(day) : undefined });
      if (isPlanDue(day)) remember(baby.id, SCHEDULE);
    }
    if (isKnown || isSettled) return settle();
    const timer = setTimeout(settle, PATIENCE);
    return () => clearTimeout(timer);
  }, [isFocused, isKnown, baby.id]);

  return {
    isSettled,
    stage: isSettled ? settled.stage : undefined,
    close: () => setSettled({ babyId: baby.id }),
    /** Somebody else has seen to it meanwhile. */
    isDone: (asked?: CalendarItem) => !!items?.some((item) => item.id === asked?.id && isAnswered(item, new Date())),
  };
}
