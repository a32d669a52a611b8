import type { Iso } from '@contract/types';
import dayjs from 'dayjs';
import { useNow } from '@/components/dates/useNow';
import { timeAgoFromNow } from '@/foundation/dates';

/** "7 h ago": nobody counts the minutes of what was said this morning. */
export function useAgo(date: Iso) {
  const now = useNow(date);
  const hours = dayjs(now).diff(date, 'hour');
  return timeAgoFromNow(date, hours > 0 ? dayjs(date).add(hours, 'hour') : now);
}
