import type { Time } from '@contract/types';
import dayjs from 'dayjs';
import { countryOfTimezone } from './countries';
import { getTimezoneValue, hasSameClock, timeHere } from './timezones';

test('old names of time zones lead to the same country', () => {
  expect([getTimezoneValue('Asia/Calcutta'), getTimezoneValue('Mars/Base')]).toEqual(['Asia/Kolkata', 'Mars/Base']);
  expect(countryOfTimezone('Asia/Calcutta')).toEqual({ id: 'IN', name: 'India' });
  expect(countryOfTimezone('UTC')).toBeUndefined();
});

test.each([
  ['Asia/Calcutta', 'Asia/Kolkata', true],
  ['Europe/Berlin', 'Europe/Paris', true],
  ['Europe/Berlin', 'Africa/Lagos', false],
  [undefined, 'Europe/London', false],
  ['Mars/Base', 'Asia/Kolkata', false],
])('clocks in %s and %s agree: %s', (zone, other, isSame) => {
  expect(hasSameClock(zone, other)).toBe(isSame);
});

test.each([
  ['2026-12-24T20:30', 'Asia/Kolkata', '+05:30'],
  ['2026-12-24T00:10', 'Asia/Kolkata', '+05:30'],
  ['2026-07-01T20:30', 'America/New_York', '-04:00'],
])('at %s a time in %s is named as the clock of the device shows it then', (there, zone, offset) => {
  const moment = dayjs(`${there}${offset}`);
  expect(timeHere(there.slice(-5) as Time, zone, moment.toDate())).toBe(moment.format('HH:mm'));
});

test('a time in a zone that the device does not know stays as it was planned', () => {
  expect(timeHere('20:30', 'Mars/Base')).toBe('20:30');
});
