import { TEMPERATURE_UNIT } from '@contract/codes';
import { useSelector } from 'react-redux';
import { LineChart } from '@/components/charts/LineChart';
import { Skeleton } from '@/components/waiting/Skeleton';
import { PeriodCard } from '@/features/activityDetails/PeriodCard';
import { weekOf } from '@/features/activityDetails/period';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, is24Hours, timePattern } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH } from '@/foundation/theme';
import { generateNumbersWithDifference as numbers } from '@/foundation/units';
import { marksOf } from './chart';
import { readersUnit, SCALES } from './reading';

const HOURS = numbers(0, 7, 4);
const WEEK = numbers(0, 7, 1);

/** How the temperature went through a day, or from day to day. */
export function TemperatureLineChart({ review }: { review: Review }) {
  const { period, details } = review;
  const units = useSelector(defaultUnitsSelector);
  const unit = readersUnit(units);
  const { sign, normal, alarming } = SCALES[unit];
  const isDay = period.mode === 'day';
  const marks = marksOf(details?.graphData?.results ?? [], period, unit);
  const week = weekOf(period.day);

  const x = isDay
    ? {
        name: localize('temperature.timeOfDay'),
        ticks: HOURS,
        format: (hour: number) => formatDate(new Date(2000, 0, 1, hour), is24Hours(units) ? 'HH' : 'h A'),
      }
    : {
        name: localize('temperature.meanOfDay'),
        ticks: WEEK,
        format: (at: number) => formatDate(week[at], 'dd D'),
      };
  // Wide enough for what most children have, and for every reading.
  const step = unit === TEMPERATURE_UNIT.C ? 1 : 2;
  const heights = [normal - 1, alarming + 1, ...marks.map(({ y }) => y)];
  const lowest = Math.floor(Math.min(...heights) / step);
  const highest = Math.ceil(Math.max(...heights) / step);
  const y = {
    name: localize('temperature.inUnit', { unit: sign }),
    ticks: numbers(lowest * step, highest - lowest + 1, step),
    format: String,
  };
  const level = (height: number, color: string, label: string) => ({
    points: [x.ticks[0]!, x.ticks.at(-1)!].map((end) => ({ x: end, y: height })),
    color,
    label: localize(label),
  });
  return (
    <PeriodCard review={review}>
      {details ? (
        <LineChart
          x={x}
          y={y}
          series={[
            level(alarming, colors.cherryRed, 'temperature.veryHigh'),
            level(normal, colors.greenCyan, 'temperature.normal'),
            {
              points: marks.map(({ date, ...place }) => ({
                ...place,
                value: `${place.y.toFixed(1)} ${sign}`,
                text: formatDate(date, isDay ? timePattern(units) : 'dddd, D MMM'),
              })),
              color: colors.primary,
              dots: true,
              spline: true,
            },
          ]}
        />
      ) : (
        <Skeleton bones={[{ height: RfH(242), borderRadius: RfH(12) }]} />
      )}
    </PeriodCard>
  );
}
