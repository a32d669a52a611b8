import { useSelector } from 'react-redux';
import { type ChartSeries, LineChart } from '@/components/charts/LineChart';
import { daysOf } from '@/components/dates/period';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, is24Hours, timePattern } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH } from '@/foundation/theme';
import { generateNumbersWithDifference as numbers } from '@/foundation/units';
import { type ChartRow, isDate, marksOf } from './marks';
import { PeriodCard } from './PeriodCard';
import type { Review } from './useActivityDetails';

interface PeriodLineChartProps {
  review: Review;
  /** What it is drawn from, where that isn't all that the review has loaded. */
  rows?: ChartRow[];
  /** In the reader's unit. */
  heightOf: (row: ChartRow) => number | undefined;
  /** A value with its unit. */
  say: (value: number) => string;
  /** What goes up, and how far. */
  scale: (values: number[]) => { name: string; ticks: number[] };
  /** Values to compare with. */
  levels?: { value: number; color: string; label: string }[];
  /** Of the lines through the highest and the lowest value. */
  extremes?: string;
  /** Key of what a point of a week or month stands for. */
  ofWeek: string;
  /** What the points come to. */
  sum?: string;
}

const HOURS = numbers(0, 7, 4);

/** Each day has the room between two whole numbers, and its name in the middle. A month names one day a week. */
const acrossDays = (days: string[]) => ({
  ticks: [0, ...numbers(0.5, days.length, 1), days.length],
  format(tick: number) {
    const at = Math.floor(tick);
    if (tick === at || (days.length > 7 && at % 7)) return '';
    return formatDate(days[at], days.length > 7 ? 'D' : 'dd');
  },
});

/** How something went through a day, a week or a month. */
export function PeriodLineChart({
  review,
  rows = review.details?.graphData?.results as ChartRow[] | undefined,
  heightOf,
  say,
  scale,
  levels = [],
  extremes,
  ofWeek,
  sum,
}: PeriodLineChartProps) {
  const { period, details } = review;
  const units = useSelector(defaultUnitsSelector);
  const isDay = period.mode === 'day';
  const marks = marksOf(rows, period, heightOf);

  const x = isDay
    ? {
        name: localize('activity.timeOfDay'),
        ticks: HOURS,
        format: (hour: number) => formatDate(new Date(2000, 0, 1, hour), is24Hours(units) ? 'HH' : 'h A'),
      }
    : {
        name: localize(ofWeek),
        ...acrossDays(daysOf(period)),
      };
  const ends = [x.ticks[0]!, x.ticks.at(-1)!];
  const heights = marks.map(({ y }) => y);
  const bounds =
    extremes && heights.length > 1
      ? [
          {
            value: Math.max(...heights),
            color: extremes,
            name: localize(isDay ? 'activity.highestAndLowest' : 'activity.highestAndLowestMean'),
          },
          { value: Math.min(...heights), color: extremes },
        ]
      : [];
  const series: ChartSeries[] = [...levels, ...bounds].map(({ value, ...level }) => ({
    ...level,
    points: ends.map((end) => ({ x: end, y: value })),
  }));
  const time = timePattern(units);
  const when = (date: string) => formatDate(date, isDay ? time : isDate(date) ? 'dddd, D MMM' : `dd D MMM, ${time}`);
  return (
    <PeriodCard review={review}>
      {!!details && !!sum && (
        <CustomText {...type.section} style={{ textAlign: 'center' }}>
          {sum}
        </CustomText>
      )}
      {details ? (
        <LineChart
          x={x}
          y={{ ...scale(heights), format: String }}
          series={[
            ...series,
            {
              points: marks.map(({ date, ...place }) => ({
                ...place,
                value: say(place.y),
                text: when(date),
              })),
              color: colors.primary,
              dots: true,
              spline: true,
            },
          ]}
        />
      ) : (
        <Skeleton bones={[{ height: RfH(250), borderRadius: RfH(12) }]} />
      )}
    </PeriodCard>
  );
}
