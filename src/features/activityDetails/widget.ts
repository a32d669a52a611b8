import { ACTIVITY_TYPE } from '@contract/codes';
import type { Activity, Baby } from '@contract/types';
import { sharedDataKey } from '@/foundation/config';
import { convertSecondsToTime, setActivityDetailsToSharedGroup, setSharedGroupItem } from '@/foundation/widgets';

/** What the widgets show of a baby without a record. */
const NOTHING: Record<string, ((baby: Baby, now: string) => [key: string, value: object]) | undefined> = {
  [ACTIVITY_TYPE.SLEEP]: ({ firstName: babyName = '' }, timeAgoInDate) => [
    sharedDataKey.SLEEP_ACTIVITY_DETAILS,
    {
      activityType: ACTIVITY_TYPE.SLEEP,
      babyName,
      diffInDay: 0,
      timeAgo: 'a few seconds ago',
      timeAgoInDate,
      sleepDuration: convertSecondsToTime(0),
    },
  ],
  [ACTIVITY_TYPE.DIAPER]: (_, updatedDate) => [
    sharedDataKey.DIAPER_ACTIVITY_DETAILS,
    { updatedDate, isToday: false, typeOrAmount: 'WET' },
  ],
};

/** Tells the widgets on the home screen of the phone what was last. */
export function showNewest(activityType: string, baby: Baby, newest?: Activity) {
  if (newest) return setActivityDetailsToSharedGroup(newest, baby);
  const nothing = NOTHING[activityType]?.(baby, new Date().toISOString());
  if (nothing) setSharedGroupItem(baby.id + nothing[0], { ...nothing[1], isActivityPresent: false });
}
