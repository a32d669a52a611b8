import type { Activity, ActivitySummary } from '@contract/activities';
import { type ActivityTypeCode, VOLUME_UNIT } from '@contract/codes';
import type { Compared, Row, Trend } from '@/features/activities/register';
import { degrees, type Reader } from '@/features/activities/words';
import { secondsToMinutes, shownDate, todayDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { amountFor, inSteps, precisionRound } from '@/foundation/units';
import type { FigureName } from './texts';

// What the reviews of the activities are worded with.

/** The newest record of an activity, as its card says it. */
interface LastRecord {
  /** Key of what was done. */
  title: string;
  /** Amounts with their units: "1 h 5 m". */
  amount?: string;
  /** What is no amount. */
  text?: string;
  /** A key of `images`, beside the text. */
  picture?: string;
  line: string;
  sides: { value?: string; label: string /** A dot of this colour. */; dot?: string }[];
  /** What the figures mean. */
  note?: string;
}

interface Background extends Reader {
  now: Date;
  /** The timer of a new sleep runs. */
  isAsleep?: boolean;
  summary?: ActivitySummary;
}
export type Newest<Type extends ActivityTypeCode = any> = (
  record: Activity<Type>,
  background: Background,
) => LastRecord;

export const NONE = '-';

export const when = (date: string, { units, baby }: Reader) => todayDate(shownDate(date, baby), units);

/** The server's sums come in Fahrenheit. */
export const meanDegrees = (temperature: number, reader: Reader) =>
  (Number.isFinite(temperature) && degrees({ temperature, unit: 'f' }, reader)) || NONE;

// Sums

/** One sum in a reply of its own, or a row among others. */
export const rowsOf = (results?: ActivitySummary['results']): Row[] => [results ?? []].flat();

export const sum = (rows: Row[], field: string) => rows.reduce((total, row) => total + (Number(row[field]) || 0), 0);
const all = (rows: Row[], field: string) => rows.map((row) => Number(row[field])).filter((value) => value > 0);
export const least = (rows: Row[], field: string) => Math.min(...all(rows, field));
export const most = (rows: Row[], field: string) => Math.max(...all(rows, field));

export const trend = (name: FigureName, picture: string, value: string | number): Trend => ({
  label: `activity.activityCommon.${name}`,
  picture,
  value: value === '' ? NONE : String(value),
});

/** How many records a period has. */
export const totalCount = (results?: ActivitySummary['results']) => sum(rowsOf(results), 'count');

/** Sums of milk or water, which the server tells in millilitres. */
export const mlText =
  (reader: Reader, digits = 2) =>
  (ml: number) => {
    const { value, unit } = amountFor(reader.units, { value: Number.isFinite(ml) ? ml : 0, unit: VOLUME_UNIT.ML });
    return `${precisionRound(inSteps(value, unit), digits)} ${localize(unit)}`;
  };

/** Of an ounce a mean has tenths. */
export const meanMilk = (reader: Reader) => mlText(reader, 1);

// What two periods are compared by

export const time = (seconds?: number) => (seconds ? secondsToMinutes(seconds) : NONE);
export const milk: Compared['inWords'] = (ml, reader) => mlText(reader)(ml);
