import type { DefaultUnit } from '@contract/account';
import { amountFor, generateNumbersWithDifference } from './units';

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

test('numbers of charts', () => {
  expect(generateNumbersWithDifference(0, 4, 0.1)).toEqual([0, 0.1, 0.2, 0.3]);
});

test.each([
  [imperial, { value: 120, unit: 'ml' }, { value: 4.06, unit: 'oz' }],
  [imperial, { value: 4, unit: 'oz' }, { value: 4, unit: 'oz' }],
  [metric, { value: 4, unit: 'oz' }, { value: 118, unit: 'ml' }],
  [metric, { value: 0.1, unit: 'oz' }, { value: 3, unit: 'ml' }],
  [imperial, { value: 5, unit: 'ml' }, { value: 0.17, unit: 'oz' }],
  [imperial, { value: 50, unit: 'g' }, { value: 50, unit: 'g' }],
  [metric, { value: 2, unit: 'cup' }, { value: 2, unit: 'cup' }],
  [metric, { value: 0, unit: 'oz' }, { value: 0, unit: 'ml' }],
  [[], { value: 4, unit: 'oz' }, { value: 4, unit: 'oz' }],
] as const)('%# an amount is never read in another unit than its own', (units, amount, shown) => {
  expect(amountFor([...units], amount)).toEqual(shown);
});
