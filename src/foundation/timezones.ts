import type { Time } from '@contract/types';
import dayjs from 'dayjs';
import { deviceTimezone } from '@/platform/deviceInfo';
import countries from './timezones/countries.json';
import legacy from './timezones/legacy.json';

/** Old zone names, which many devices still report, and their names today. */
const old_timezones: Record<string, string | undefined> = legacy;

export const getTimezoneValue = (name: string): string => old_timezones[name?.toLowerCase()] ?? name;

/** Where the device is now. */
export const ownTimezone = () => getTimezoneValue(deviceTimezone());

/** In the middle of every season: zones change their clocks at different times, or not at all. */
const SEASONS = [0, 3, 6, 9].map((month) => new Date(2026, month, 15));

const clocksOf = (timeZone: string) =>
  SEASONS.map((moment) => moment.toLocaleString('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'short' })).join();

/** Whether it makes no difference in which of the two zones somebody is. */
export function hasSameClock(zone: string | undefined, other: string) {
  try {
    return clocksOf(zone || 'UTC') === clocksOf(other);
  } catch {
    return zone === other; // a zone that this device doesn't know
  }
}

const MINUTE = 60_000;

/** "08:00" in the other zone, as the clocks of the device show it then. */
export function timeHere(time: Time, zone: string, now = new Date()): Time {
  const shownThere = new Date(now.toLocaleString('sv-SE', { timeZone: zone }).replace(' ', 'T'));
  const minutesAhead = Math.round((shownThere.getTime() - now.getTime()) / MINUTE);
  return dayjs(`2023-02-01T${time}`).subtract(minutesAhead, 'minute').format('HH:mm');
}

interface ZoneCountry {
  /** Two letters. */
  id: string;
  /** In English. */
  name: string;
}

export function countryOfTimezone(zone: string): ZoneCountry | undefined {
  const current = getTimezoneValue(zone);
  const found = Object.entries(countries).find(([, [, ...zones]]) => zones.includes(current));
  return found && { id: found[0], name: found[1][0]! };
}
