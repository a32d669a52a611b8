import { ACTIVITY_TYPE, DIAPER_TYPE, FEED_TYPE } from '@contract/codes';
import type { ActivitySummary } from '@contract/types';
import { degrees, measure, type Reader } from '@/features/activities/describe';
import { secondsConvertToMinutes } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { getDefaultUnits } from '@/foundation/units';

/** A figure of a period: the key of its label, and that of its picture. */
export interface Trend {
  label: string;
  picture: string;
  value: string;
}

/** A row of the server's sums; figures may come as texts. */
type Row = Record<string, any>;
type Trends = (rows: Row[], reader: Reader) => Trend[];

const HOUR = 3600;
const NONE = '-';

const sum = (rows: Row[], field: string) => rows.reduce((total, row) => total + (Number(row[field]) || 0), 0);
const all = (rows: Row[], field: string) => rows.map((row) => Number(row[field])).filter((value) => value > 0);
const least = (rows: Row[], field: string) => Math.min(...all(rows, field));
const most = (rows: Row[], field: string) => Math.max(...all(rows, field));

const trend = (name: string, picture: string, value: string | number): Trend => ({
  label: `activity.activityCommon.${name}`,
  picture,
  value: String(value),
});

/** "3 h 20 m"; seconds only where there are no hours. Nothing for what is no number. */
export function lasted(seconds?: number | string) {
  const duration = Math.floor(Number(seconds ?? Number.NaN));
  return Number.isFinite(duration) ? secondsConvertToMinutes(duration, duration < HOUR, false).trim() : NONE;
}

const nursing: Trends = ([row = {}]) => {
  const [left, right] = [row.nursing_left_duration, row.nursing_right_duration].map(Number);
  const average = (left! + right!) / (left && right ? 2 : 1);
  return [
    trend('left', 'left', left ? lasted(left) : NONE),
    trend('right', 'right', right ? lasted(right) : NONE),
    trend('average', 'avgDuration', average ? lasted(average) : NONE),
    trend('sessions', 'avg', row.count || NONE),
  ];
};

/** In the user's unit, also when it is nothing. */
export const volume = (type: string, amount: number | undefined, unit: string, reader: Reader) =>
  measure(type, Number.isFinite(amount) ? amount : 0, unit, reader) ||
  `0 ${localize(getDefaultUnits(type, reader.units, unit) ?? unit)}`.trim();

const bottle: Trends = (rows, reader) => {
  const amount = (ml: number) => volume(ACTIVITY_TYPE.FEEDING, ml, 'ml', reader);
  return [
    trend('min', 'min', amount(least(rows, 'min_bottle_amount'))),
    trend('max', 'max', amount(most(rows, 'max_bottle_amount'))),
    trend('average', 'avgDuration', amount(sum(rows, 'bottle_amount') / sum(rows, 'bottle_count'))),
    trend('sessions', 'bottle_session', sum(rows, 'count')),
  ];
};

const pumping: Trends = (rows, reader) => {
  const amount = (ml: number) => volume(ACTIVITY_TYPE.PUMPING, ml, 'ml', reader);
  return [
    trend('left', 'left', amount(sum(rows, 'left_amount'))),
    trend('right', 'right', amount(sum(rows, 'right_amount'))),
    trend('average', 'avgDuration', amount(sum(rows, 'amount') / sum(rows, 'count'))),
    trend('sessions', 'avg', sum(rows, 'count')),
  ];
};

const sleep: Trends = ([row = {}]) => [
  trend('day', 'day', lasted(row.day?.total_duration)),
  trend('night', 'night', lasted(row.night?.total_duration)),
  trend('avgDuration', 'avgDuration', lasted(asleep(row) / Number(row.count))),
  trend('avgInterval', 'avgInterval', Number(row.count) > 1 ? lasted(row.avg_interval) : NONE),
];

const asleep = ({ day, night }: Row) => (Number(day?.total_duration) || 0) + (Number(night?.total_duration) || 0);

const diaper: Trends = (rows) =>
  [DIAPER_TYPE.WET, DIAPER_TYPE.DRY, DIAPER_TYPE.MIXED, DIAPER_TYPE.DIRTY].map((kind) => {
    const count = Number(rows.findLast(({ diaper_type }) => diaper_type === kind)?.count ?? 0);
    const value = localize('activity.activityCommon.times', { count });
    return { label: `enum.diaperTitleList.${kind}`, picture: kind, value };
  });

/** The server's sums come in Fahrenheit. */
const temperature: Trends = (rows, reader) => {
  const count = sum(rows, 'count');
  const value = (degree: number) =>
    degrees(Number.isFinite(degree) ? { temperature: degree, unit: 'f', mode: '', symptoms: [] } : undefined, reader) ||
    NONE;
  const total = rows.reduce((sofar, row) => sofar + Number(row.avg_temperature) * Number(row.count), 0);
  return [
    trend('minTemp', 'minTemp', value(least(rows, 'min_temperature'))),
    trend('maxTemp', 'maxTemp', value(most(rows, 'max_temperature'))),
    trend('average', 'avgTemp', value(total / count)),
    trend('count', 'countTemp', count),
  ];
};

const other: Trends = ([row = {}]) => [
  trend('min', 'min', lasted(row.min_duration)),
  trend('max', 'max', lasted(row.max_duration)),
  trend('average', 'avgDuration', lasted(row.avg_duration)),
];

const TRENDS: Record<string, Trends | undefined> = {
  [FEED_TYPE.NURSING]: nursing,
  [FEED_TYPE.BOTTLE]: bottle,
  [ACTIVITY_TYPE.PUMPING]: pumping,
  [ACTIVITY_TYPE.SLEEP]: sleep,
  [ACTIVITY_TYPE.DIAPER]: diaper,
  [ACTIVITY_TYPE.TEMPERATURE]: temperature,
  [ACTIVITY_TYPE.OTHER]: other,
};

/** One sum in a reply of its own, or a row among others. */
export const rowsOf = (results?: ActivitySummary['results']): Row[] => [results ?? []].flat();

/** The figures of a period. Feeds have their own for each kind; some activities have none. */
export const trendsOf = (type: string, subType = '', results: ActivitySummary['results'] | undefined, reader: Reader) =>
  TRENDS[type === ACTIVITY_TYPE.FEEDING ? subType : type]?.(rowsOf(results), reader) ?? [];

/** What a day comes to: the time asleep, the number of diapers. */
export const totalAsleep = (results?: ActivitySummary['results']) => asleep(rowsOf(results)[0] ?? {});
export const totalCount = (results?: ActivitySummary['results']) => sum(rowsOf(results), 'count');
