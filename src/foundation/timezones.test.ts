import { countryOfTimezone, getCurrencySymbol, getTimezoneValue } from './timezones';

test('old names of time zones lead to the same country', () => {
  expect([getTimezoneValue('Asia/Calcutta'), getTimezoneValue('Mars/Base')]).toEqual(['Asia/Kolkata', 'Mars/Base']);
  expect(countryOfTimezone('Asia/Calcutta')).toEqual({ id: 'IN', name: 'India' });
  expect(countryOfTimezone('UTC')).toBeUndefined();
  expect(['Asia/Kolkata', 'Europe/Paris', 'America/New_York'].map(getCurrencySymbol).join('')).toBe('₹€$');
});
