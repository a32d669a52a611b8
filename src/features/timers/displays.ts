import type { Baby, Id } from '@contract/types';
import { sharedDataKey } from '@/foundation/config';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import type { SideTimer, TimerRecord } from '@/foundation/storage';
import { setSharedGroupItem } from '@/foundation/widgets';
import { ActivityTracker, CustomNotification, WidgetBridge } from '@/platform/nativeTimers';
import { type TimerKind, timers } from './kinds';
import { cleared, secondsOf } from './record';

// Running timers outside the app: on the lock screen (iOS), as a lasting notification (Android) and on widgets. They
// count by themselves from the instants that they are given.

/** What the lock screen shows of the baby whose timer runs. */
export const getRquiredBabyInfoForLiveTracking = (baby?: Partial<Baby>, size: string = ThumbnailTypeEnum.SMALL) => ({
  name: baby?.firstName ?? '',
  image: thumbnailUrl(baby?.profileImage, size) ?? null,
  id: baby?.id,
});

export function startDisplay(kind: TimerKind, record: TimerRecord, baby: Baby) {
  const { display, hasSides } = timers[kind];
  if (!display) return;
  const now = new Date();
  const startOf = (timer?: SideTimer) => new Date(now.getTime() - secondsOf(timer, now) * 1000).toISOString();
  const { leftTimer, rightTimer } = record;
  const runs = [leftTimer?.isRunning === true, rightTimer?.isRunning === true] as const;
  const sides = [startOf(leftTimer), startOf(rightTimer)] as const;
  const [left, right] = hasSides ? sides : ([0, 0] as const);
  ActivityTracker?.startActivity(
    startOf(record),
    display,
    left,
    right,
    ...runs,
    getRquiredBabyInfoForLiveTracking(baby),
  );
  const start = hasSides ? now.toISOString() : startOf(record);
  CustomNotification?.showNotification(baby.id, display, baby.firstName, start, ...runs, ...sides);
}

export function endDisplay(kind: TimerKind, babyId: Id) {
  const { display } = timers[kind];
  if (!display) return;
  ActivityTracker?.endActivity(display, babyId);
  CustomNotification?.stopNotificationTimer(babyId, display);
}

/** The widget of a sleeping baby counts from the start of the sleep. */
export async function showOnWidget(babyId: Id, babyName = '', record: TimerRecord = cleared) {
  const item = {
    ...record,
    timerStartDate: record.startDate,
    babyId,
    babyName,
    activityType: timers.sleep.display,
  };
  await setSharedGroupItem(babyId + sharedDataKey.WIDGET_TIMER_DATA, item);
  WidgetBridge?.reloadAllWidgets();
}
