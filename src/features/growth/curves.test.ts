import type { GrowthKind } from '@contract/codes';
import {
  GrowthHeadChartSeries,
  GrowthHeadWeekChartSeries,
  GrowthHeightChartSeries,
  GrowthHeightWeekChartSeries,
  GrowthWeightChartSeries,
  GrowthWeightWeeekChartSeries,
  referenceAt,
} from './curves';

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
