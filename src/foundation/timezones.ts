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
