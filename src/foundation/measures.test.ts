import type { DefaultUnit } from '@contract/account';
import type { Growth } from '@contract/babies';
import type { GrowthKind } from '@contract/codes';
import { convert, inUnit, join, type Measure, measureOf, measureText, split, toGrowth } from './measures';

const metric: DefaultUnit[] = [
  { type: 'length', unit: 'cm' },
  { type: 'weight', unit: 'kg' },
];
const imperial: DefaultUnit[] = [
  { type: 'length', unit: 'inch' },
  { type: 'weight', unit: 'lbs' },
];

test('every hundredth of what can be typed comes back from the other unit as it was', () => {
  const pairs = [
    ['kg', 'lbs', 50],
    ['lbs', 'kg', 110],
    ['cm', 'inch', 160],
    ['inch', 'cm', 132],
  ] as const;
  for (const [unit, other, most] of pairs) {
    for (let at = 1; at < most * 100; at++) {
      const value = at / 100;
      const back = convert(convert({ value, unit }, other), unit);
      if (back.value.toFixed(4) !== value.toFixed(4)) throw new Error(`${value} ${unit} came back as ${back.value}`);
    }
  }
});

test('pounds and ounces, feet and inches are joined and split without loss', () => {
  for (const [pair, parts] of [
    ['lbs', 16],
    ['inch', 12],
  ] as const) {
    for (let whole = 0; whole < 110; whole++) {
      for (let at = 0; at < parts * 100; at += 5) {
        const typed: [number, number] = pair === 'lbs' ? [whole, at / 100] : [at / 100, whole];
        expect(split(join(typed, pair), pair)).toEqual(typed);
      }
    }
  }
  expect([split(7.99999, 'lbs'), split(23.999, 'inch'), split(265, 'weeks')]).toEqual([
    [8, 0],
    [0, 2],
    [6, 37],
  ]);
});

test.each<[GrowthKind, Measure, string, string]>([
  ['weight', { value: 9.35, unit: 'kg' }, '9.35 kg', '20 lbs 9.8 oz'],
  ['weight', { value: 7.53125, unit: 'lbs' }, '3.42 kg', '7 lbs 8.5 oz'],
  ['weight', { value: 7, unit: 'lbs' }, '3.18 kg', '7 lbs'],
  ['height', { value: 30.5, unit: 'inch' }, '77.5 cm', '2 feet 6.5 inch'],
  ['height', { value: 75.25, unit: 'cm' }, '75.25 cm', '2 feet 5.6 inch'],
  ['head', { value: 43.5, unit: 'cm' }, '43.5 cm', '17.13 inch'],
  ['head', { value: 16.25, unit: 'inch' }, '41.3 cm', '16.25 inch'],
])('%s %j reads %s or %s, and in its own unit as it was typed', (kind, measure, inMetric, inImperial) => {
  expect([measureText(measure, kind, metric), measureText(measure, kind, imperial)]).toEqual([inMetric, inImperial]);
  expect(measureText(measure, kind, [])).toBe(['kg', 'cm'].includes(measure.unit) ? inMetric : inImperial);
  expect(inUnit(measure, kind, measure.unit)).toBe(measure);
});

test('a record holds each measure in its own unit, and 0 for what was not measured', () => {
  const weight: Measure = { value: 7.53125, unit: 'lbs' };
  const record = toGrowth({ weight }, metric);
  expect(record).toEqual({
    weight: 7.53125,
    weightUnit: 'lbs',
    height: 0,
    heightUnit: 'cm',
    headCircumference: 0,
    headCircumferenceUnit: 'cm',
  } satisfies Growth);
  expect([measureOf(record, 'weight'), measureOf(record, 'height')]).toEqual([weight, undefined]);
});
