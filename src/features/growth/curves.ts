import { GENDER, type Gender, type GrowthKind } from '@contract/codes';
import { type GrowthAgeUnit, growthCurves } from '@contract/growthReference';

/** From the 3rd to the 97th percentile. */
const COLORS = ['red', 'orange', 'green', 'orange', 'red'] as const;

type Sex = 'girl' | 'boy';
/** A value for every month or week since birth, in kg or cm. */
type ReferenceCurve = { color: (typeof COLORS)[number]; data: number[] };

/** Printed charts round these the other way; parents compare with them. */
const PRINTED: [GrowthKind, Sex, month: number, curve: number, value: number][] = [
  ['weight', 'boy', 24, 2, 12.2],
  ['height', 'girl', 6, 2, 65.7],
  ['height', 'girl', 12, 4, 78.9],
  ['height', 'girl', 24, 3, 89.8],
  ['height', 'girl', 60, 3, 114.4],
  ['height', 'boy', 6, 3, 69.8],
  ['height', 'boy', 6, 4, 71.6],
  ['height', 'boy', 24, 4, 93.6],
  ['head', 'girl', 6, 0, 39.7],
  ['head', 'girl', 6, 1, 40.8],
  ['head', 'girl', 6, 3, 43.5],
  ['head', 'girl', 6, 4, 44.6],
  ['head', 'girl', 12, 4, 47.5],
  ['head', 'boy', 24, 2, 48.3],
];

function series(kind: GrowthKind, unit: GrowthAgeUnit): Record<Sex, ReferenceCurve[]> {
  const curves = (gender: Gender) =>
    growthCurves(kind, gender, unit).map((values, curve) => ({
      color: COLORS[curve]!,
      data: values.map((value) => Math.round(value * 10) / 10),
    }));
  const tables = { girl: curves(GENDER.FEMALE), boy: curves(GENDER.MALE) };
  if (unit === 'month') {
    for (const [of, sex, month, curve, value] of PRINTED) if (of === kind) tables[sex][curve]!.data[month] = value;
  }
  return tables;
}

export const GrowthWeightChartSeries = series('weight', 'month');
export const GrowthHeightChartSeries = series('height', 'month');
export const GrowthHeadChartSeries = series('head', 'month');
export const GrowthWeightWeeekChartSeries = series('weight', 'week');
export const GrowthHeightWeekChartSeries = series('height', 'week');
export const GrowthHeadWeekChartSeries = series('head', 'week');

const BY_MONTH: Record<GrowthKind, Record<Sex, ReferenceCurve[]>> = {
  weight: GrowthWeightChartSeries,
  height: GrowthHeightChartSeries,
  head: GrowthHeadChartSeries,
};

const sexOf = (gender?: string | null): Sex => (gender === GENDER.FEMALE ? 'girl' : 'boy');

/** The five reference values at an age in whole months, the lowest first; nothing after the fifth birthday. */
export function referenceAt(kind: GrowthKind, gender: string | null | undefined, months: number) {
  const values = BY_MONTH[kind][sexOf(gender)].map(({ data }) => data[months]);
  return values.every((value) => value !== undefined) ? values : undefined;
}
