import countries from '@/foundation/timezones/countries.json';
import { emergencyNumberOf } from './emergencyNumbers';

test.each([
  ['AU', '000'],
  ['CN', '120'],
  ['DE', '112'],
  ['EG', '123'],
  ['IN', '112'],
  ['KR', '119'],
  ['LK', '1990'],
  ['UZ', '103'],
  ['US', '911'],
  ['ZA', '10 177'],
])('%s is helped at %s', (country, number) => expect(emergencyNumberOf(country)).toBe(number));

test('a phone finds a number wherever there is one', () => {
  const without = Object.keys(countries).filter((country) => !emergencyNumberOf(country));
  expect(without).toEqual(['KP', 'PN']); // local numbers only
});
