import type { Term } from '@contract/types';
import { VaccinationScheduledListSerializer } from './schedule';

const age = (name: string, value: number) => ({ name, metaData: { value }, createdDate: 'then' }) as unknown as Term;
const dose = (id: string, order: number, ...ageGroups: Term[]) => ({ id, order, details: { ageGroups } });
const [one, two, three] = [age('1 month', 1), age('2 months', 2), age('3 months', 3)];

test.each<[string, string, ReturnType<typeof dose>[], number, string[][]]>([
  [
    'the last section that is due',
    '2026-03-01',
    [dose('c', 1, three), dose('b2', 9, two, three), dose('b1', 2, two), dose('a', 3, one)],
    3,
    [
      ['1 month', 'a'],
      ['2 months', 'b1', 'b2'],
      ['3 months', 'c'],
    ],
  ],
  ['nothing is due yet', '2026-05-01', [dose('a', 1, one)], 0, [['1 month', 'a']]],
  [
    'a dose without an age',
    '2026-05-01',
    [dose('x', 1), dose('a', 2, one)],
    0,
    [
      ['', 'x'],
      ['1 month', 'a'],
    ],
  ],
])('vaccinations by age: %s', (_, dob, records, index, sections) => {
  jest.useFakeTimers({ now: new Date('2026-05-11T12:00:00.000Z') });
  const [place, list] = VaccinationScheduledListSerializer(records, dob);
  jest.useRealTimers();
  expect(place).toBe(index);
  expect(list?.map(({ title, data }) => [title, ...data.map(({ id }) => id)])).toEqual(sections);
});

test('vaccinations that could not be loaded make no list', () => {
  expect(VaccinationScheduledListSerializer(undefined as never, '2026-05-01')).toEqual([]);
});
