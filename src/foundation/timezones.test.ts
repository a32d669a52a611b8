import dayjs from 'dayjs';
import { countryOfTimezone, getTimezoneValue, hasSameClock, timeHere } from './timezones';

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
  ['2026-12-24', 'Asia/Kolkata', '+05:30'],
  ['2026-07-01', 'America/New_York', '-04:00'],
])('on %s a time in %s is named as the clock of the device shows it then', (day, zone, offset) => {
  const moment = dayjs(`${day}T20:30${offset}`);
  expect(timeHere('20:30', zone, moment.toDate())).toBe(moment.format('HH:mm'));
});
