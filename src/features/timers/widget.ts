import type { Id } from '@contract/types';
import { TIMED_ACTIVITY } from '@/features/activities/timers';
import { sharedDataKey } from '@/foundation/config';
import type { TimerRecord } from '@/foundation/storage';
import { setSharedGroupItem } from '@/foundation/widgets';
import { cleared } from './record';

/** The widget of a sleeping baby counts from the start of the sleep. */
export async function showOnWidget(babyId: Id, babyName = '', record: TimerRecord = cleared) {
  const item = {
    ...record,
    timerStartDate: record.startDate,
    babyId,
    babyName,
    activityType: TIMED_ACTIVITY.sleep,
  };
  await setSharedGroupItem(babyId + sharedDataKey.WIDGET_TIMER_DATA, item);
}
