import '@/shell/texts';
import type { DefaultUnit } from '@contract/account';
import type { Gender, GrowthKind } from '@contract/codes';
import type { Measure } from '@/foundation/measures';
import { growthWarning } from './warning';

const imperial: DefaultUnit[] = [
  { type: 'weight', unit: 'lbs' },
  { type: 'length', unit: 'inch' },
];
const BIRTH = '2025-02-01T08:00:00.000Z';
const onTime = { dob: BIRTH, isBornPreTerm: false, gaAtDelivery: 40 };
const at = (months: number) => new Date(Date.UTC(2025, 1 + months, 1, 12)).toISOString();

test.each<[GrowthKind, Gender, number, Measure, 'low' | 'high' | undefined]>([
  ['weight', 'female', 0, { value: 2.3, unit: 'kg' }, 'low'],
  ['weight', 'female', 0, { value: 2.4, unit: 'kg' }, undefined],
  ['weight', 'female', 0, { value: 4.2, unit: 'kg' }, undefined],
  ['weight', 'female', 0, { value: 4.3, unit: 'kg' }, 'high'],
  ['weight', 'female', 0, { value: 5.1, unit: 'lbs' }, 'low'],
  ['height', 'male', 12, { value: 71.2, unit: 'cm' }, 'low'],
  ['height', 'male', 12, { value: 80.3, unit: 'cm' }, 'high'],
  ['height', 'male', 12, { value: 31.5, unit: 'inch' }, undefined],
  ['head', 'male', 12, { value: 43.5, unit: 'cm' }, 'low'],
  ['weight', 'male', 60, { value: 5, unit: 'kg' }, 'low'],
  ['weight', 'male', 61, { value: 5, unit: 'kg' }, undefined],
])('%s of a %s child of %d months: %j is %s', (kind, gender, months, value, expected) => {
  const warning = growthWarning('percentile', kind, value, { ...onTime, gender }, at(months), imperial);
  expect(/less|more/.exec(warning)?.[0]).toBe(expected && { low: 'less', high: 'more' }[expected]);
});

test('a newborn who grows as it should is usual on the last day of its first month, and one who does not is not', () => {
  const baby = { ...onTime, gender: 'male' } as const;
  const warn = (value: number) =>
    growthWarning('percentile', 'weight', { value, unit: 'kg' }, baby, '2025-02-28T12:00:00.000Z', imperial);
  expect([warn(4.4), warn(5)]).toEqual(['', '']);
  expect(warn(2.8)).toMatch(/less/);
});

test('a child who came ten weeks early is as large as it should be for its age since it was due', () => {
  const baby = { dob: BIRTH, gender: 'male', isBornPreTerm: true, gaAtDelivery: 30 } as const;
  const warn = (months: number, value: number) =>
    /less|more/.exec(growthWarning('percentile', 'weight', { value, unit: 'kg' }, baby, at(months), imperial))?.[0];
  expect([warn(1, 1.9), warn(4, 4.2), warn(4, 7)]).toEqual([undefined, undefined, undefined]);
  expect([warn(4, 0.42), warn(4, 42), warn(24, 9.5)]).toEqual(['less', 'more', 'less']);
});

test('beside a symptom, 15 % from the middle are usual, and are told in the units of the parent', () => {
  const baby = { ...onTime, gender: 'male' } as const; // 12.2 kg
  const warn = (value: number) => growthWarning('median', 'weight', { value, unit: 'kg' }, baby, at(24), imperial);
  expect([warn(10.37), warn(14.03)]).toEqual(['', '']);
  expect(warn(10.36)).toBe('This looks low for the age. Usual is 22 lbs 14.8 oz to 30 lbs 13.8 oz.');
  expect(warn(14.04)).toMatch(/high/);
});
