import type { Baby } from '@contract/types';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useToday } from '@/components/dates/useToday';
import { ofDay } from '@/features/calendar/reminders';
import { useReminders } from '@/features/calendar/useReminders';
import { isPlanDue, nextStage, SCHEDULE, type Stage } from './cards';
import { recordsOf, remember } from './records';

/** Whoever comes back from a log has the page in order before something new stands on it. */
const AFTER = 400;

/** What a visit to the home screen has to say. It is found once a visit, and stays until it is answered or left. */
export function useStage(baby: Baby) {
  const today = useToday();
  const isFocused = useIsFocused();
  const { items, isLoading } = useReminders(baby, today);
  const [found, setFound] = useState<{ babyId: string; stage?: Stage }>();
  const isFound = !!found && found.babyId === baby.id; // before the first baby there is no id either

  useEffect(() => {
    if (!isFocused) setFound(undefined);
    if (!isFocused || isFound || isLoading || !baby.id || !baby.dob) return;
    let isLeft = false;
    const timer = setTimeout(async () => {
      const records = await recordsOf(baby.id);
      if (isLeft) return;
      const day = { now: new Date(), baby, records, items: items && ofDay(items, today) };
      const stage = nextStage(day);
      if (isPlanDue(day)) remember(baby.id, SCHEDULE);
      if (stage || items) setFound({ babyId: baby.id, stage });
    }, AFTER);
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [isFocused, isFound, isLoading, items, baby.id, baby.dob, today]);

  return { stage: isFound ? found.stage : undefined, close: () => setFound({ babyId: baby.id }) };
}
