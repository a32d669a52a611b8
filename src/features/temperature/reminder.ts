import type { ActivityConfig } from '@contract/activities';
import { ACTIVITY_TYPE } from '@contract/codes';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';

/** In hours. */
const DAY = 24;

type Reminder = ActivityConfig['reminder'];

/** The one that still reminds; after its last day it does no longer. */
export const reminderOf = (configs: ActivityConfig[] = [], now: Date) =>
  configs.find(
    ({ activityType, isReminderOn, reminder: { until } }) =>
      activityType === ACTIVITY_TYPE.TEMPERATURE && isReminderOn && !(until && new Date(until) < now),
  );

/** "Every 4 hours until 25 Dec". */
export function generateReadableRecurrence({ interval, until }: Pick<Reminder, 'interval' | 'until'>) {
  const often =
    interval === DAY ? localize('temperature.everyDay') : localize('temperature.every', { count: interval || 1 });
  return until ? localize('temperature.until', { often, date: formatDate(until, 'D MMM') }) : often;
}
