import { getTimezoneValue } from './timezones';
import countries from './timezones/countries.json';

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
