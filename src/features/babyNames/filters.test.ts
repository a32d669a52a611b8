import '@/shell/texts';
import type { MetaItem } from '@contract/babyNames';
import { type BabyNameFilterRecord, chipsOf, withFilter } from './filters';

const meta: MetaItem[] = [{ type: 4, slug: 'sanskrit', name: 'Sanskrit' }];

test.each<[string, BabyNameFilterRecord, BabyNameFilterRecord, BabyNameFilterRecord]>([
  ['a letter begins the name', {}, { alpha: 'B' }, { alpha: 'B', position: 'starting' }],
  ['an end needs a letter', { gender: 0 }, { position: 'ending' }, { gender: 0, alpha: 'A', position: 'ending' }],
  [
    'another letter stays at its end',
    { alpha: 'B', position: 'ending' },
    { alpha: 'C' },
    { alpha: 'C', position: 'ending' },
  ],
  [
    'without its letter the place goes too',
    { alpha: 'B', position: 'ending', gender: 2 },
    { alpha: undefined },
    { gender: 2 },
  ],
])('%s', (_, filters, choice, expected) => {
  expect(withFilter(filters, choice)).toEqual(expected);
});

test('each filter that is set has a chip, unisex too', () => {
  const filters: BabyNameFilterRecord = {
    alpha: 'B',
    position: 'ending',
    gender: 0,
    syllableCount: 1,
    origin: 'sanskrit',
  };
  expect(chipsOf(filters, meta).map(({ title }) => title)).toEqual([
    'Unisex',
    'Ends with B',
    '1 syllable',
    'Sanskrit origin',
  ]);
  expect(chipsOf({ origin: undefined }, meta)).toEqual([]);
});
