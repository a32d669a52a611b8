import type { Baby } from '@contract/types';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useToday } from '@/components/dates/useToday';
import { ofDay } from '@/features/calendar/reminders';
import { useReminders } from '@/features/calendar/useReminders';
import { isPlanDue, nextStage, SCHEDULE, type Stage } from './cards';
import { recordsOf, remember } from './records';

/** Whoever comes back from a log has the page in order before something new stands on it. */
const AFTER = 400;

/**
 * What a visit to the home screen has to say. It stays until it is answered or left; what the next visit will say is then
 * put in its place, so that nothing moves when somebody comes back.
 */
export function useStage(baby: Baby) {
  const today = useToday();
  const isFocused = useIsFocused();
  const { items, isLoading } = useReminders(baby, today);
  const [found, setFound] = useState<{ babyId: string; stage?: Stage }>();
  const visited = useRef<string>(undefined);

  useEffect(() => {
    if (!isFocused) visited.current = undefined;
    if (isLoading || !baby.id || !baby.dob || visited.current === baby.id) return;
    let isOver = false;
    const timer = setTimeout(async () => {
      const records = await recordsOf(baby.id);
      if (isOver) return;
      const day = { now: new Date(), baby, records, items: items && ofDay(items, today) };
      const next = { babyId: baby.id, stage: nextStage(day) };
      setFound((known) => (JSON.stringify(known) === JSON.stringify(next) ? known : next));
      if (!isFocused) return;
      if (isPlanDue(day)) remember(baby.id, SCHEDULE);
      if (next.stage || items) visited.current = baby.id;
    }, AFTER);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isFocused, isLoading, items, baby.id, baby.dob, today]);

  const isFound = !!found && found.babyId === baby.id; // before the first baby there is no id either
  return { stage: isFound ? found.stage : undefined, close: () => setFound({ babyId: baby.id }) };
}
