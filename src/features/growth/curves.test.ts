import type { GrowthKind } from '@contract/codes';
import { referenceAt } from './curves';

test.each<[GrowthKind, string | undefined, number, number[] | undefined]>([
  ['weight', 'female', 0, [2.4, 2.8, 3.2, 3.7, 4.2]],
  ['weight', undefined, 24, [9.8, 10.8, 12.2, 13.7, 15.1]],
  ['height', 'female', 60, [100.5, 104.5, 109.4, 114.4, 118.4]],
  ['head', 'female', 6, [39.7, 40.8, 42.2, 43.5, 44.6]],
  ['weight', 'male', 61, undefined],
])('reference of %s for %s at %d months', (kind, gender, months, expected) => {
  expect(referenceAt(kind, gender, months)).toEqual(expected);
});
