import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import type { TemperatureUnit } from '@contract/codes';
import dayjs from 'dayjs';
import { degreesIn, type Reading } from '@/foundation/units';
import { isHighFever, needsDoctor } from './reading';
import { temperatureLog } from './temperatureLog';

const other = { c: 'f', f: 'c' } as const;

test.each<[number, TemperatureUnit, boolean]>([
  [38.9, 'c', true],
  [38.8, 'c', false],
  [102, 'f', true],
  [101.9, 'f', false],
  [38.888888888888886, 'c', true], // 102 °F, converted elsewhere
  [38.849, 'c', false],
])('%d °%s: a high fever, %s, in whatever unit it is looked at', (temperature, unit, isHigh) => {
  const reading: Reading = { temperature, unit };
  const converted: Reading = { temperature: degreesIn(other[unit], reading), unit: other[unit] };
  expect([isHighFever(reading), isHighFever(converted)]).toEqual([isHigh, isHigh]);
});

test.each([
  [2, 38, true],
  [2, 37.9, false],
  [4, 38, false],
  [4, 38.9, true],
])('at %d months, %d °C sends to a doctor: %s', (months, temperature, needs) => {
  const baby = { dob: dayjs().subtract(months, 'month').format('YYYY-MM-DD') } as Baby;
  expect(needsDoctor({ temperature, unit: 'c' }, baby)).toBe(needs);
});

test('every tenth of a degree comes back from Fahrenheit as it was', () => {
  const tenths = Array.from({ length: 101 }, (_, at) => (330 + at) / 10);
  const back = tenths.map((temperature) =>
    degreesIn('c', { temperature: degreesIn('f', { temperature, unit: 'c' }), unit: 'f' }),
  );
  expect(back).toEqual(tenths);
});

test('a note added by somebody with another unit changes no reading', () => {
  const temperature = { temperature: 100.5, unit: 'f', mode: 'ear', symptoms: ['cough'] } as const;
  const { start, toRecord } = temperatureLog('c');
  const record = { startDate: '2026-03-10T03:00:00.000Z', temperature } as unknown as Activity;
  expect(toRecord(start('', record))).toMatchObject({ temperature });
});

test('a new reading starts from what is normal, in the unit of the parent', () => {
  const [celsius, fahrenheit] = (['c', 'f'] as const).map((unit) => temperatureLog(unit).start(''));
  expect([celsius?.temperature, fahrenheit?.temperature]).toEqual([37, 98.6]);
});
