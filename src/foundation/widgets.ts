import { ACTIVITY_TYPE, FEED_TYPE } from '@contract/codes';
import type { Activity, Baby } from '@contract/types';
import { widgetStore } from '@/platform/widgetStore';
import { sharedDataKey } from './config';
import { differenceInDay, formatDate, secondsToTime, timeAgoFromNow } from './dates';

// The home-screen widgets can't ask the app: it leaves them a summary of each baby's latest activities.

export async function setSharedGroupItem(key: string, value: object): Promise<true | undefined> {
  try {
    await widgetStore.setItem(key, value);
    return true;
  } catch {
    return undefined; // the widget keeps what it shows
  }
}

export const removeSharedGroupItem = (key: string) => widgetStore.removeItem(key).catch(() => {});

export function convertSecondsToTime(duration = 0) {
  return {
    totalHours: String(Math.floor(duration / 3600)),
    totalMinutes: String(Math.floor((duration % 3600) / 60)),
    totalSeconds: String(Math.floor(duration % 60)),
  };
}

type Named = Pick<Baby, 'firstName'> | null | undefined;

const latest = ({ endDate }: Activity, typeOrAmount: string) => ({
  isActivityPresent: true,
  updatedDate: endDate,
  isToday: formatDate(endDate) === formatDate(new Date()),
  typeOrAmount,
});

/** What the widget shows of a record, and the key of its kind. */
function summary(record: Activity, baby: Named, noDiaperType: string): [key: string, value: object] | undefined {
  const { activityType, pumping, diaper, feeding, sleep, startDate, endDate } = record;
  switch (activityType) {
    case ACTIVITY_TYPE.SLEEP:
      return [
        sharedDataKey.SLEEP_ACTIVITY_DETAILS,
        {
          isActivityPresent: true,
          activityType,
          babyName: baby?.firstName ?? '',
          diffInDay: differenceInDay(startDate),
          timeAgo: timeAgoFromNow(endDate),
          timeAgoInDate: endDate,
          sleepDuration: convertSecondsToTime(sleep?.duration),
        },
      ];
    case ACTIVITY_TYPE.PUMPING: {
      const amount = pumping?.amount ? `${Math.round(Number(pumping.amount))} ${pumping.amountUnit}` : '0 ml';
      return [sharedDataKey.PUMPING_ACTIVITY_DETAILS, latest(record, amount)];
    }
    case ACTIVITY_TYPE.DIAPER:
      return [sharedDataKey.DIAPER_ACTIVITY_DETAILS, latest(record, diaper?.type?.toUpperCase() ?? noDiaperType)];
    case ACTIVITY_TYPE.FEEDING: {
      const nursed = feeding?.feedType === FEED_TYPE.NURSING && feeding.nursing?.duration;
      const duration = nursed ? secondsToTime(nursed) : '0';
      return [
        sharedDataKey.NURSING_ACTIVITY_DETAILS,
        latest(record, feeding?.feedType === FEED_TYPE.NURSING ? duration : ''),
      ];
    }
    default:
      return undefined;
  }
}

export function setActivityDetailsToSharedGroup(record: Activity, baby: Named) {
  const found = summary(record, baby, 'WET');
  if (found) setSharedGroupItem(record.babyId + found[0], found[1]);
}

/** Writes all four kinds: one without a record tells the widget so. Records of another baby are left alone. */
export async function setActivityDetailsForAllToSharedGroup(
  records: Activity[] | null | undefined,
  baby: Pick<Baby, 'id' | 'firstName'>,
) {
  const babyId = records?.[0]?.babyId;
  if (!records || !babyId || babyId !== baby?.id) return;
  const found = records.map((record) => summary(record, baby, '')).filter((one) => one !== undefined);
  const summaries: Record<string, object> = {
    [sharedDataKey.SLEEP_ACTIVITY_DETAILS]: { babyName: baby.firstName ?? '', isActivityPresent: false },
    [sharedDataKey.DIAPER_ACTIVITY_DETAILS]: { isActivityPresent: false },
    [sharedDataKey.NURSING_ACTIVITY_DETAILS]: { isActivityPresent: false },
    [sharedDataKey.PUMPING_ACTIVITY_DETAILS]: { isActivityPresent: false },
    ...Object.fromEntries(found),
  };
  for (const [key, value] of Object.entries(summaries)) await setSharedGroupItem(babyId + key, value);
}

/** The values after the first "?" of a link; none when one of them can't be read. */
export function getWidgetQueryParameters(link: string): Record<string, string> {
  try {
    const start = link.indexOf('?');
    const pairs = start < 0 ? [] : link.slice(start + 1).split('&');
    const read = pairs.map((pair) => pair.split('=')).filter(([name, value]) => name && value);
    return Object.fromEntries(read.map(([name, value]) => [name!, decodeURIComponent(value!)]));
  } catch {
    return {};
  }
}
