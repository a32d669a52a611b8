import type { Day } from '@contract/types';
import { useChosen } from '../navigation';
import { useToday } from './useToday';

/** The day that a screen shows, at first today unless told. Left open over night on today's, it shows that of the new day. */
export function useDay(first?: Day) {
  const today = useToday();
  const otherThanToday = (day?: Day) => (day === today ? undefined : day);
  const [other, setOther] = useChosen('day', () => otherThanToday(first));
  return [other ?? today, (day: Day) => setOther(otherThanToday(day))] as const;
}
