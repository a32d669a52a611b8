import { TEMPERATURE_UNIT, type TemperatureUnit } from '@contract/codes';
import type { Activity, ActivityDetails } from '@contract/types';
import type { Place } from '@/components/charts/curve';
import { type Period, weekOf } from '@/features/activityDetails/period';
import { degreesIn, type Reading } from '@/foundation/units';

type Rows = NonNullable<ActivityDetails['graphData']>['results'];

/** Where a reading, or the mean of a day, lies in its period: by the hour of the day, or by the day of the week. */
export interface Mark extends Place {
  /** A moment of the day, or the day. */
  date: string;
}

function markOf(row: Rows[number], { mode, day }: Period, unit: TemperatureUnit): Mark | undefined {
  // The server's days are those at home: on a journey, one of them may begin before the week does.
  const at = (x: number, reading: Reading, date: string) =>
    x >= 0 && reading.temperature ? { x, y: degreesIn(unit, reading), date } : undefined;
  if (mode === 'week') {
    // Means come without a unit, which stands for Fahrenheit.
    const { date, avg_temperature: temperature } = row as { date: string; avg_temperature: number };
    return at(weekOf(day).indexOf(date), { temperature, unit: TEMPERATURE_UNIT.F }, date);
  }
  const { temperature, startDate } = row as Activity;
  const time = new Date(startDate);
  return temperature && at(time.getHours() + time.getMinutes() / 60, temperature, startDate);
}

export const marksOf = (rows: Rows, period: Period, unit: TemperatureUnit): Mark[] =>
  [...rows]
    .map((row) => markOf(row, period, unit))
    .filter((mark) => mark !== undefined)
    .sort((one, other) => one.x - other.x);
