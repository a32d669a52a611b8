import '@/shell/texts';
import type { DefaultUnit } from '@contract/account';
import type { TrackedActivity } from '@contract/activities';
import { otherReview, totalOf } from './review';

const units: DefaultUnit[] = [{ type: 'volume', unit: 'oz' }];
const lengths = { total_duration: 1500, min_duration: 600, max_duration: 1200, avg_duration: 900, count: 2 };

test.each<[string, Partial<TrackedActivity>, object[], string, string[]]>([
  ['what lasts', { trackDuration: true }, [lengths], '25 m', ['10 m', '20 m', '15 m', '2']],
  [
    'what lasts and has an amount',
    { trackDuration: true, trackAmount: true },
    [{ ...lengths, amount: 59.15 }],
    '25 m',
    ['10 m', '20 m', '15 m', '2 oz', '2'],
  ],
  [
    'what is drunk in a day, in the reader’s unit',
    { trackAmount: true },
    [{ amount: 118.29, min_amount: 118.29, max_amount: 118.29, count: 3 }],
    '4 oz',
    ['4 oz', '3'],
  ],
  [
    'what is drunk on several days',
    { trackAmount: true },
    [{ amount: 295.74, min_amount: 118.29, max_amount: 177.44, count: 5 }],
    '10 oz',
    ['10 oz', '5', '4 oz', '6 oz'],
  ],
  ['what only happens', {}, [{ count: 3 }], '3', ['3']],
  ['nothing yet', { trackAmount: true }, [], '0 oz', ['0 oz', '0']],
])('%s', (_, tracked, rows, total, figures) => {
  const type = { slug: 'yoga', title: 'Yoga', ...tracked } as TrackedActivity;
  expect(totalOf(type, rows, { units }).value).toBe(total);
  expect(otherReview(type).trends!(rows, { units }).map(({ value }) => value)).toEqual(figures);
});
