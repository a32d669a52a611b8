import type { DefaultUnit } from '@contract/types';
import {
  amountFor,
  getDataBasedonDefaultUnits as convert,
  fahrenheitToCelsius,
  generateNumbersWithDifference,
  getDefaultUnits,
} from './units';

const metric: DefaultUnit[] = [
  { type: 'length', unit: 'cm' },
  { type: 'weight', unit: 'kg' },
  { type: 'volume', unit: 'ml' },
  { type: 'temperature', unit: 'c' },
];
const imperial: DefaultUnit[] = [
  { type: 'length', unit: 'inch' },
  { type: 'weight', unit: 'lbs' },
  { type: 'volume', unit: 'oz' },
  { type: 'temperature', unit: 'f' },
];

test.each<
  [string, DefaultUnit[], number | string | undefined, string | undefined, string | undefined, string | number]
>([
  ['pumping', imperial, 120, 'ml', undefined, 4.06],
  ['pumping', imperial, 120, undefined, undefined, 4.06],
  ['pumping', imperial, 4, 'oz', undefined, '4.00'],
  ['pumping', metric, 4, 'oz', undefined, 118],
  ['pumping', metric, 0.1, 'oz', undefined, 3],
  ['pumping', imperial, 5, 'ml', undefined, 0.17],
  ['pumping', metric, '120', undefined, undefined, '120.00'],
  ['pumping', metric, 0, 'ml', undefined, 0],
  ['pumping', metric, '0', 'ml', undefined, '0.00'],
  ['pumping', [], 12, 'ml', undefined, '12.00'],
  ['feeding', [], undefined, 'ml', undefined, 0],
  ['feeding', imperial, 50, 'g', 'solid', '50.00'],
  ['feeding', imperial, 50, undefined, 'solid', '50.00'],
  ['feeding', imperial, 50, 'ml', 'solid', 1.69],
  ['sleep', metric, 3, undefined, undefined, '3.00'],
])('%s %#: an amount in the unit of the user', (type, units, amount, stored, subType, shown) => {
  expect(convert(type, units, amount, stored, subType)).toBe(shown);
});

test('the unit beside the amount', () => {
  expect(getDefaultUnits('pumping', [], 'ml')).toBe('ml');
  expect(getDefaultUnits('pumping', imperial, 'ml')).toBe('oz');
  expect([getDefaultUnits('feeding', [], 'ml'), getDefaultUnits('feeding', imperial, 'ml')]).toEqual(['ml', 'oz']);
  expect(getDefaultUnits('feeding', imperial, 'ml', 'solid', 'g')).toBe('g');
  expect(getDefaultUnits('feeding', imperial, 'ml', 'solid', 'ml')).toBe('oz');
});

test('numbers of charts', () => {
  expect(generateNumbersWithDifference(0, 4, 0.1)).toEqual([0, 0.1, 0.2, 0.3]);
  expect(fahrenheitToCelsius(102)).toBe(38.89);
});

test.each([
  [imperial, { value: 120, unit: 'ml' }, { value: 4.06, unit: 'oz' }],
  [imperial, { value: 4, unit: 'oz' }, { value: 4, unit: 'oz' }],
  [metric, { value: 4, unit: 'oz' }, { value: 118, unit: 'ml' }],
  [metric, { value: 2, unit: 'cup' }, { value: 2, unit: 'cup' }],
  [metric, { value: 0, unit: 'oz' }, { value: 0, unit: 'ml' }],
  [[], { value: 4, unit: 'oz' }, { value: 4, unit: 'oz' }],
] as const)('%# an amount is never read in another unit than its own', (units, amount, shown) => {
  expect(amountFor([...units], amount)).toEqual(shown);
});
