import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import type { GrowthKind } from '@contract/codes';
import { growthCurvesOf, growthPercentile } from '@contract/rules/growthReference';
import type { Place } from '@/components/charts/curve';
import { differenceInMonth } from '@/foundation/dates';
import { convert, type Measure, measureOf, standardUnit } from '@/foundation/measures';
import { generateNumbersWithDifference as numbers } from '@/foundation/units';
import { sexOf } from './curves';

const DAY = 24 * 3_600_000;
const DAYS = { week: 7, month: 30.4375, year: 365.25 };

interface Ages {
  unit: keyof typeof DAYS;
  ticks: number[];
}

/** How much of a childhood the chart shows: about as much again as the baby has behind it. */
function agesFor(months: number): Ages {
  if (months < 6) return { unit: 'week', ticks: numbers(0, 14, 2) };
  if (months < 24) return { unit: 'month', ticks: numbers(0, 7, 4) };
  if (months < 60) return { unit: 'month', ticks: numbers(0, 6, 12) };
  return { unit: 'year', ticks: numbers(0, Math.floor(months / 12) + 2, 1) };
}

export interface Mark extends Place {
  record: Activity;
  measure: Measure;
  /** How many of a hundred children of that age measure less; nothing before the baby was due, and once the tables end. */
  percentile?: number;
}

/** What is drawn: the baby's own measures by its age at each, and the curves behind them, lowest first. */
export function growthChart(kind: GrowthKind, baby: Baby, records: Activity[], unit: Measure['unit']) {
  const { dob, gender } = baby;
  const child = { ...baby, gender: sexOf(gender) };
  const ages = agesFor(differenceInMonth(dob));
  const shown = (value: number) => convert({ value, unit: standardUnit(kind) }, unit).value;
  const marks = records
    .flatMap((record): Mark | never[] => {
      const measure = measureOf(record.growth, kind);
      const days = (Date.parse(record.startDate) - Date.parse(dob)) / DAY;
      if (!measure || days < 0) return [];
      const percentile = growthPercentile(kind, child, days, convert(measure, standardUnit(kind)).value);
      return { x: days / DAYS[ages.unit], y: convert(measure, unit).value, record, measure, percentile };
    })
    .sort((one, other) => one.x - other.x);

  const base = ages.unit === 'week' ? 'week' : 'month';
  const upTo = ages.ticks.at(-1)! * DAYS[ages.unit];
  const curves = growthCurvesOf(kind, child, base, upTo).map((curve) =>
    curve.map(({ days, value }): Place => ({ x: days / DAYS[ages.unit], y: shown(value) })),
  );
  return { ages, marks, curves };
}
