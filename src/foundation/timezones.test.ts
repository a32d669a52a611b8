import { countryOfTimezone, getTimezoneValue, hasSameClock } from './timezones';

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
