import type { Iso } from '@contract/types';
import dayjs from 'dayjs';
import { timeAgoFromNow } from '@/foundation/dates';

/** "7 h ago": nobody counts the minutes of what was said this morning. */
export function ago(date: Iso) {
  const hours = dayjs().diff(date, 'hour');
  return timeAgoFromNow(date, hours > 0 ? dayjs(date).add(hours, 'hour') : undefined);
}
