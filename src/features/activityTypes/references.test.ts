import type { GrowthKind } from '@contract/codes';
import type { Activity, Term } from '@contract/types';
import {
  GrowthHeadChartSeries,
  GrowthHeadWeekChartSeries,
  GrowthHeightChartSeries,
  GrowthHeightWeekChartSeries,
  GrowthWeightChartSeries,
  GrowthWeightWeeekChartSeries,
  referenceAt,
} from './growthCurves';
import { eruptedTeeths, listTeeths, lowerTeethData, monthList, upperTeethData } from './teeth';
import { VaccinationScheduledListSerializer } from './vaccinations';

test.each<[GrowthKind, string | undefined, number, number[] | undefined]>([
  ['weight', 'female', 0, [2.4, 2.8, 3.2, 3.7, 4.2]],
  ['weight', undefined, 24, [9.8, 10.8, 12.2, 13.7, 15.1]],
  ['height', 'female', 60, [100.5, 104.5, 109.4, 114.4, 118.4]],
  ['head', 'female', 6, [39.7, 40.8, 42.2, 43.5, 44.6]],
  ['weight', 'male', 61, undefined],
])('reference of %s for %s at %d months', (kind, gender, months, expected) => {
  expect(referenceAt(kind, gender, months)).toEqual(expected);
});

test.each([
  ['weight', GrowthWeightChartSeries, GrowthWeightWeeekChartSeries],
  ['height', GrowthHeightChartSeries, GrowthHeightWeekChartSeries],
  ['head', GrowthHeadChartSeries, GrowthHeadWeekChartSeries],
])('curves of %s never cross, never fall and begin together', (_, months, weeks) => {
  for (const table of [months, weeks]) {
    for (const curves of Object.values(table)) {
      for (const [place, { data }] of curves.entries()) {
        expect(data.every((value, age) => age === 0 || value >= data[age - 1]!)).toBe(true);
        expect(place === 0 || data.every((value, age) => value > curves[place - 1]!.data[age]!)).toBe(true);
      }
    }
  }
  expect(weeks.girl.map(({ data }) => data[0])).toEqual(months.girl.map(({ data }) => data[0]));
});

test('records of teeth name teeth of the chart', () => {
  const tooth = { tooth: 'first_molar', position: 'lower', direction: 'right' };
  const image = { id: 'i1', original: 'a.jpg' };
  const records = [
    { id: '1', teething: tooth, images: [image] },
    { id: '2' },
    { id: '3', teething: tooth },
  ] as unknown as Activity[];
  const erupted = eruptedTeeths(records);
  expect(erupted.map(({ teethKey, teethingData }) => [teethKey, teethingData.id])).toEqual([
    ['first_molar_lower_right', '1'],
    ['first_molar_lower_right', '3'],
  ]);
  expect(erupted.map(({ images }) => images)).toEqual([[{ ...image, url: 'a.jpg' }], undefined]);
  expect(listTeeths[erupted[0]!.teethKey]?.display_name).toBe('first molar');
  expect(Object.keys(listTeeths)).toHaveLength(20);
  expect([upperTeethData[0]!.erupt, lowerTeethData.at(-1)!.erupt_month]).toEqual(['8-12 mos.', [6, 10]]);
  expect(monthList.map(({ value }) => value)).toEqual(Array.from({ length: 37 }, (_, value) => value));
});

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
