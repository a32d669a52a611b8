import type { Time } from '@contract/types';
import dayjs from 'dayjs';
import { deviceTimezone } from '@/platform/deviceInfo';
import legacy from './timezones/legacy.json';

/** Old zone names, which many devices still report, and their names today. */
const old_timezones: Record<string, string | undefined> = legacy;

export const getTimezoneValue = (name: string): string => old_timezones[name?.toLowerCase()] ?? name;

/** Where the device is now. */
export const ownTimezone = () => getTimezoneValue(deviceTimezone());

/** In the middle of every season: zones change their clocks at different times, or not at all. */
const SEASONS = [0, 3, 6, 9].map((month) => new Date(2026, month, 15));

const MINUTE = 60_000;

/** By how many minutes the clocks of a zone are ahead of UTC; nothing for one that this device doesn't know. */
function offsetOf(timeZone: string, moment: Date) {
  const part = 'numeric';
  const parts = { year: part, month: part, day: part, hour: part, minute: part, second: part } as const;
  try {
    const shown = moment.toLocaleString('en-US', { timeZone, hour12: false, ...parts });
    const [month, day, year, hour, minute, second] = shown.match(/\d+/g)!.map(Number);
    // Android's midnight is at 24:00.
    const asUtc = Date.UTC(year!, month! - 1, day, hour! % 24, minute, second);
    return Math.round((asUtc - moment.getTime()) / MINUTE);
  } catch {
    return undefined;
  }
}

/** Whether it makes no difference in which of the two zones somebody is. */
export function hasSameClock(zone: string | undefined, other: string) {
  const isSame = (moment: Date) => {
    const offset = offsetOf(zone || 'UTC', moment);
    return offset !== undefined && offset === offsetOf(other, moment);
  };
  return zone === other || SEASONS.every(isSame);
}

function minutesAhead(zone: string, now: Date) {
  const offsetHere = -now.getTimezoneOffset();
  return (offsetOf(zone, now) ?? offsetHere) - offsetHere;
}
const later = (time: Time, minutes: number): Time => dayjs(`2023-02-01T${time}`).add(minutes, 'minute').format('HH:mm');

/** "08:00" in the other zone, as the clocks of the device show it then. */
export const timeHere = (time: Time, zone: string, now = new Date()) => later(time, -minutesAhead(zone, now));
/** "08:00" on the device, as the clocks of the other zone show it then. */
export const timeThere = (time: Time, zone: string, now = new Date()) => later(time, minutesAhead(zone, now));

/** Whether a `Date` goes by the clocks of that zone, as far as the device knows it. */
export const isDateIn = (zone: string, now = new Date()) => !minutesAhead(zone, now);

/** "New York" of "America/New_York". */
export const cityOf = (zone: string) => zone.split('/').at(-1)!.replace(/_/g, ' ');
