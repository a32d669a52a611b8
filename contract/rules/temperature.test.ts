import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { TemperatureMode, TemperatureUnit } from '../codes';
import { degreesIn, type Warning, warningOf } from './temperature';

const other = { c: 'f', f: 'c' } as const;

test('a reading needs a doctor by age and by where it was taken, in whatever unit it is looked at', () => {
  const cases: [months: number, mode: TemperatureMode | '', number, TemperatureUnit, Warning?][] = [
    [0, 'underarm', 37.5, 'c', 'fever'],
    [0, 'underarm', 37.4, 'c'],
    [1, 'underarm', 99.5, 'f', 'fever'],
    [1, 'rectal', 37.9, 'c'],
    [1, 'rectal', 38, 'c', 'fever'],
    [1, '', 37.7, 'c', 'fever'],
    [2, 'underarm', 37.9, 'c'],
    [2, 'underarm', 100.4, 'f', 'fever'],
    [3, 'underarm', 38, 'c'],
    [3, 'oral', 38.8, 'c'],
    [3, 'oral', 38.9, 'c', 'highFever'],
    [30, 'ear', 101.9, 'f'],
    [30, 'ear', 102, 'f', 'highFever'],
    [30, 'ear', 38.888888888888886, 'c', 'highFever'], // 102 °F, converted elsewhere
    [0, 'underarm', 35.5, 'c'],
    [0, 'underarm', 35.4, 'c', 'tooCold'],
    [30, 'forehead', 95.8, 'f', 'tooCold'],
  ];
  for (const [ageInMonths, mode, temperature, unit, expected] of cases) {
    const reading = { temperature, unit };
    const converted = { temperature: degreesIn(other[unit], reading), unit: other[unit] };
    for (const read of [reading, converted])
      assert.equal(warningOf(read, { ageInMonths, mode }), expected, JSON.stringify([ageInMonths, mode, read]));
  }
});
