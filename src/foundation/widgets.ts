import { widgetStore } from '@/platform/widgetStore';
import { formatDate } from './dates';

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

export const hoursMinutesSeconds = (duration = 0) => ({
  totalHours: String(Math.floor(duration / 3600)),
  totalMinutes: String(Math.floor((duration % 3600) / 60)),
  totalSeconds: String(Math.floor(duration % 60)),
});

/** What most widgets show: when, and one word about it. */
export const latestOnWidget = (endDate: string, typeOrAmount: string) => ({
  updatedDate: endDate,
  isToday: formatDate(endDate) === formatDate(new Date()),
  typeOrAmount,
});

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
