import type { DefaultUnit, Iso } from '@contract/types';
import dayjs, { type ConfigType, type Dayjs, type ManipulateType, type QUnitType } from 'dayjs';
import hi from 'dayjs/locale/hi';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import { DefaultUnitEnum, TimeFormatTypeEnum } from './enums';
import { currentLanguage, localize } from './texts';
import { unitOf } from './units';

dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);

/** Hindi as phones in India write it: short names without full stops, times with AM and PM. */
const HINDI: Partial<typeof hi> = {
  ...hi,
  months: 'जनवरी फ़रवरी मार्च अप्रैल मई जून जुलाई अगस्त सितंबर अक्टूबर नवंबर दिसंबर'.split(' '),
  monthsShort: 'जन फ़र मार्च अप्रैल मई जून जुलाई अगस्त सितं अक्टू नवं दिसं'.split(' '),
  weekdays: 'रविवार सोमवार मंगलवार बुधवार गुरुवार शुक्रवार शनिवार'.split(' '),
  weekdaysShort: 'रवि सोम मंगल बुध गुरु शुक्र शनि'.split(' '),
  formats: {},
  relativeTime: { ...hi.relativeTime!, s: 'कुछ सेकंड', M: 'एक महीना', y: 'एक साल', yy: '%d साल' },
};
dayjs.locale('hi', HINDI, true);

// Dates are instants, ISO texts, or days as "YYYY-MM-DD", which mean local midnight. Results are in local time.
// Names of months and days, ages and durations come in the app's language; patterns of digits alone are the same in
// all: only these may be sent or stored.

const DAY = 'YYYY-MM-DD';

const dayOf = (date: ConfigType) => dayjs(date).startOf('day');
const wholeUnits = (from: ConfigType, to: ConfigType, unit: QUnitType) => dayjs(to).diff(from, unit);
const daysFromToday = (date: ConfigType) => wholeUnits(dayOf(undefined), dayOf(date), 'day');
const spoken = (date: ConfigType) => dayjs(date).locale(currentLanguage());
const counted = (count: number, unit: string) => localize(`time.${unit}`, { count });

// Texts of one date

/** Hindi names the day before the month, and sets no dashes or commas between a name and its numbers. */
function inOrder(pattern: string) {
  if (currentLanguage() !== 'hi' || !pattern.includes('MMM')) return pattern;
  return pattern
    .replace(/(MMMM?) (DD?),/, '$2 $1')
    .replace('M, Y', 'M Y')
    .replace(/-/g, ' ');
}

export const formatDate = (date: ConfigType, pattern = 'DD MMM YYYY') => spoken(date).format(inOrder(pattern));

export const formatTimeText = (date: ConfigType, pattern = 'LT') => spoken(date).format(pattern);

export const todayTime = (date: ConfigType) => formatTimeText(date);

/** "14:05" as "2:05 PM". */
export const convertTo12HourFormat = (time: string) => formatTimeText(`2023/02/01 ${time}`);

export const is24Hours = (units?: DefaultUnit[] | null) =>
  unitOf(units, DefaultUnitEnum.HOUR_FORMAT) === TimeFormatTypeEnum.HOUR24;

/** Pattern of times of day by the user's choice. */
export const timePattern = (units?: DefaultUnit[] | null) => (is24Hours(units) ? 'HH:mm' : 'hh:mm a');

const NEAR_DAYS: Record<number, string | undefined> = {
  [-1]: 'common.yesterday',
  0: 'common.today',
  1: 'time.tomorrow',
};

export function todayDay(date: ConfigType, otherPattern = 'MMM YYYY') {
  const near = NEAR_DAYS[daysFromToday(date)];
  return near ? localize(near) : formatDate(date, otherPattern);
}

export function lastRecordTodayDate(
  date: ConfigType,
  pattern = 'DD-MMM',
  units: DefaultUnit[] | null = [],
  withTime = true,
): string {
  const time = formatTimeText(date, is24Hours(units) ? 'HH:mm' : 'LT');
  if (daysFromToday(date) === 0) return localize('time.todayAt', { time });
  const day = formatDate(date, pattern);
  return withTime || is24Hours(units) ? localize('time.dayAt', { day, time }) : day;
}

export const todayDate: typeof lastRecordTodayDate = (date, pattern, units = [], withTime) =>
  daysFromToday(date) === -1 && !is24Hours(units)
    ? localize('time.yesterdayAt', { time: formatTimeText(date) })
    : lastRecordTodayDate(date, pattern, units, withTime);

export function getSummaryformatDate([from, to]: [ConfigType, ConfigType], prefix: string) {
  if (!dayOf(from).isSame(dayOf(to))) return `${prefix} ${formatDate(from, 'DD MMM')} - ${formatDate(to)}`;
  return daysFromToday(from) === 0 && prefix ? localize('time.forToday') : formatDate(from);
}

/** A clock that runs a little ahead of the server's makes no record of the future. */
export const timeAgoFromNow = (date: ConfigType, withoutAgo = false) =>
  spoken(Math.min(dayjs(date).valueOf(), Date.now())).fromNow(withoutAgo);

// Differences

export const differenceInTime = (start: ConfigType, end: ConfigType) => wholeUnits(start, end, 'second');
export const differenceInHour = (start: ConfigType, end: ConfigType) => wholeUnits(start, end, 'hour');

export function differenceInDay(from: ConfigType, to?: ConfigType): number;
/** With `asText` what remains as "5 hrs". */
export function differenceInDay(from: ConfigType, to: ConfigType, asText: boolean): number | string;
export function differenceInDay(from: ConfigType, to: ConfigType = new Date(), asText = false) {
  return asText ? secondsToTime(Math.max(0, differenceInTime(from, to))) : wholeUnits(from, to, 'day');
}

// Ages count whole days: a birthday starts at midnight, whatever the hour of birth.
export const differenceInMonth = (from: ConfigType, to: ConfigType = new Date()) =>
  wholeUnits(dayOf(from), dayOf(to), 'month');
export const differenceInYear = (from: ConfigType) => wholeUnits(dayOf(from), dayOf(undefined), 'year');

export const isDateInPast = (date: ConfigType) => dayjs(date).isBefore(dayjs());
export const isDateInFuture = (date: ConfigType) => dayjs(date).isAfter(dayjs());
export const notLessThanDob = (dob: ConfigType, picked: ConfigType) => !dayjs(picked).isBefore(dob, 'day');
export const isCheckMonthInterval = (shown: ConfigType) => !dayjs(shown).add(1, 'month').isAfter(dayjs());

/** Takes the whole units out of the time between two dates, the largest first. */
function periods(from: ConfigType, to: ConfigType, units: ManipulateType[]): number[] {
  let start = dayjs(from);
  return units.map((unit) => {
    const count = wholeUnits(start, to, unit as QUnitType);
    start = start.add(count, unit);
    return count;
  });
}

const ageIn = (dob: ConfigType, date: ConfigType) =>
  periods(dayOf(dob), dayOf(date), ['year', 'month', 'day']) as [number, number, number];

export function ageCalculator(dob: ConfigType, date: ConfigType = new Date(), dropDays = false): string {
  if (!dayjs(dob).isValid() || !dayjs(date).isValid()) return localize('time.invalidDate');
  const [years, months, days] = ageIn(dob, date);
  const part = (count: number, unit: string) => (count > 0 ? [counted(count, unit)] : []);
  const older = [...part(years, 'yr'), ...part(months, 'mo')];
  const parts = older.length && dropDays ? older : [...older, ...part(days, 'd')];
  return parts.join(' ') || counted(1, 'day');
}

/** Also for a date before the birth. */
export const isDayOfBirth = (dob: ConfigType, date: ConfigType) => wholeUnits(dayOf(dob), dayOf(date), 'day') <= 0;

export function calculateDifferenceDob(dob: ConfigType, date: ConfigType) {
  if (dayjs(date).isBefore(dob, 'day')) return localize('time.notYetBorn');
  const [years, months, days] = ageIn(dob, date);
  return localize('time.old', { years, months, days });
}

/** The length of a period whose first and last day both count. */
export function calcDate(one: ConfigType, other: ConfigType) {
  if (!dayjs(one).isValid() || !dayjs(other).isValid())
    return { error: 'Invalid date format. Please use MM-DD-YYYY.' } as const;
  const [first, last] = dayjs(one).isAfter(other) ? [other, one] : [one, other];

  let [years = 0, months = 0, weeks = 0, days = 0] = periods(first, last, ['year', 'month', 'week', 'day']);
  if (weeks === 4) [months, weeks] = [months + 1, 0];
  days += 1;
  if (days === 7) [weeks, days] = [weeks + 1, 0];
  const named: [number, string][] = [
    [years, 'year'],
    [months, 'month'],
    [weeks, 'week'],
    [days, 'day'],
  ];
  const result = named.filter(([count]) => count).map(([count, unit]) => counted(count, unit));

  const total_days = wholeUnits(first, last, 'day') + 1;
  return {
    total_days,
    total_weeks: Math.floor(total_days / 7),
    total_hours: total_days * 24,
    total_minutes: total_days * 24 * 60,
    total_seconds: total_days * 24 * 3600,
    result: result.join(', ') || counted(0, 'day'),
  };
}

/** The time between two dates in its largest unit alone. */
export function getDateDifference(one: ConfigType, other: ConfigType): string {
  const [first, last] = dayjs(one).isAfter(other) ? [dayjs(other), dayjs(one)] : [dayjs(one), dayjs(other)];
  const elapsed = last.diff(first);
  const largest = (...parts: [number, string][]) => {
    const [count, unit] = parts.find(([value]) => value > 0) ?? parts.at(-1)!;
    return count ? counted(count, unit) : localize(`time.${unit}_one`, { count });
  };
  if (elapsed < 24 * 3600 * 1000) {
    const { hours, minutes, seconds } = clock(elapsed / 1000);
    return largest([hours, 'hour'], [minutes, 'minute'], [Math.floor(seconds), 'second']);
  }
  let years = last.year() - first.year();
  let months = last.month() - first.month();
  let days = last.date() - first.date();
  if (days < 0) [months, days] = [months - 1, days + last.subtract(1, 'month').daysInMonth()];
  if (months < 0) [years, months] = [years - 1, months + 12];
  return largest([years, 'year'], [months, 'month'], [days, 'day']);
}

/** How a chart groups its data at this age in months. */
export function getAggregatebyAge(age: number) {
  if (age < 6) return { aggregateOn: 'week', dateAddBy: 'week', aggregateOnNum: 24 } as const;
  if (age < 60) return { aggregateOn: 'month', dateAddBy: 'months', aggregateOnNum: 60 } as const;
  return { aggregateOn: 'year', dateAddBy: 'year', aggregateOnNum: (age + 12) / 12 } as const;
}

// Bounds

export const startOfDay = (date: ConfigType) => dayOf(date).toISOString();
export const endOfDay = (date: ConfigType) => dayjs(date).endOf('day').toISOString();
export const getStartOfday = startOfDay;
export const getEndOfday = endOfDay;

const bounds = (date: ConfigType, unit: 'month' | 'year') => ({
  first_date: dayjs(date).startOf(unit).toDate(),
  last_date: dayjs(date).endOf(unit).startOf('day').toDate(),
});

export const getFirstAndLastDate = ({ dateString }: { dateString: string }) => bounds(dateString, 'month');
export const getYearDates = (year: string | number) => bounds(`${year}-01-01`, 'year');

const MONTHS = 'January February March April May June July August September October November December'.split(' ');

export function getFirstAndLastDateOfMonthForSpecificYear(month: string | number, year: number | string) {
  const place = MONTHS.findIndex((name) => name === month || name.slice(0, 3) === month);
  if (typeof month === 'string' && place < 0) throw new Error(`Invalid month string: ${month}`);
  return bounds(new Date(Number(year), typeof month === 'number' ? month - 1 : place, 1), 'month');
}

export function getDatesBasedOnCalenderModeSelected(
  mode: string,
  monthStart: ConfigType,
  monthEnd: ConfigType,
  weekStart: ConfigType,
  weekEnd: ConfigType,
  asText = true,
  pattern = DAY,
): { startDate: string | Dayjs; endDate: string | Dayjs } | undefined {
  const bound = (date: ConfigType) => (asText ? formatDate(date || undefined, pattern) : dayjs(date || undefined));
  if (mode === 'month') return { startDate: bound(monthStart), endDate: bound(monthEnd) };
  if (mode === 'week') return { startDate: bound(weekStart), endDate: bound(weekEnd) };
  const today = formatDate(undefined, DAY);
  return mode === 'date' ? { startDate: today, endDate: today } : undefined;
}

/** The 1st, 8th, 15th, 22nd and, where the month has one, 29th. */
export const getWeeklyStartDates = (date: ConfigType) =>
  [1, 8, 15, 22, 29].filter((day) => day <= dayjs(date).daysInMonth()).map((day) => dayjs(date).date(day).format(DAY));

export const getDayOfWeek = (date: ConfigType) => ({ dayNumber: dayjs(date).day(), name: formatDate(date, 'dddd') });

export const getYearMontAndDate = (date: ConfigType, pattern = DAY) => ({
  dateString: formatDate(date, pattern),
  year: dayjs(date).year(),
  month: formatDate(date, 'MM'),
  day: formatDate(date, 'DD'),
  timestamp: dayjs(date).valueOf(),
});

/** The given day at the present time of day. */
export const getISOStringWithTime = (day: string) => mergeDateAndTime(day, new Date());

export const mergeDateAndTime = (date: ConfigType, time: ConfigType) => {
  const at = dayjs(time);
  return dayjs(date).hour(at.hour()).minute(at.minute()).second(at.second()).millisecond(0).toISOString();
};

export const addDaysToDate = (date: ConfigType, days: number) => dayjs(date).add(days, 'day').toDate();

export const addAndRemoveYearsToDate = (date: ConfigType, years: number, mode?: string) =>
  dayjs(date)
    .add(mode === 'remove' ? -years : years, 'year')
    .toDate();

/** Minutes of one slot of the 24-hour chart. */
export const SLOTINTERVAL = 6;

/** The slots of a day on the clock face: the last one ends at 23:59. */
export function generateSlots() {
  const time = (minutes: number) => `${padded(Math.floor(minutes / 60))}:${padded(minutes % 60)}`;
  const lastMinute = 24 * 60 - 1;
  return Array.from({ length: (24 * 60) / SLOTINTERVAL }, (_, at) => ({
    start: time(at * SLOTINTERVAL),
    end: time(Math.min((at + 1) * SLOTINTERVAL, lastMinute)),
  }));
}

// Durations, in seconds

const padded = (count: number) => String(Math.floor(count)).padStart(2, '0');

const clock = (duration: number) => ({
  hours: Math.floor(duration / 3600),
  minutes: Math.floor((duration % 3600) / 60),
  seconds: duration % 60,
});

const onClock = (count: number, unit: string) => localize(`clock.${unit}`, { count });

/** What is no duration comes back as it is. */
const written = <Text>(duration: number, write: (parts: ReturnType<typeof clock>) => Text): Text =>
  Number.isFinite(Number(duration ?? Number.NaN)) ? write(clock(Number(duration))) : (duration as Text);

/** "1 hr 5 m", and the seconds when there is nothing else or they are asked for. */
export const secondsToMinutes = (duration: number, withSeconds = false) =>
  written(duration, ({ hours, minutes, seconds }) => {
    const longer = (hours ? `${onClock(hours, 'hr')} ` : '') + (minutes ? `${onClock(minutes, 'm')} ` : '');
    return withSeconds || (!longer && seconds > 0) ? longer + onClock(Math.floor(seconds), 's') : longer;
  });

/** "1 hrs 5 min 30 sec", or "1 h 5 m 30 s": pairs that cards split at the blanks. */
export const secondsConvertToMinutes = (duration: number, withSeconds = false, longLabels = true) =>
  written(duration, ({ hours, minutes, seconds }) => {
    const [h, m, s] = longLabels ? ['hrs', 'min', 'sec'] : ['h', 'm', 's'];
    if (!hours && !minutes && !seconds) return onClock(0, 's');
    const parts = [
      hours ? onClock(hours, h) : '',
      minutes ? ` ${onClock(minutes, m)}` : '',
      seconds && withSeconds ? ` ${onClock(Number(seconds.toFixed(2)), s)}` : '',
    ];
    return parts.join('');
  });

/** "01 : 05 : 30", without the hours while there are none. */
export const secondsToMinutesNew = (duration: number) =>
  written(duration, ({ hours, minutes, seconds }) =>
    [...(hours ? [hours] : []), minutes, seconds].map(padded).join(' : '),
  );

export const secondsToMinuteshr = (duration: number) =>
  written(duration, ({ hours, minutes, seconds }) => ({
    totalHours: padded(hours),
    totalMinutes: padded(minutes),
    totalSeconds: padded(seconds),
  }));

/** The largest unit alone: "45 sec", "5 mins", "3 hrs". */
export function secondsToTime(duration: number): string {
  if (!Number.isFinite(Number(duration ?? Number.NaN))) return `${duration} secs`;
  const { hours, minutes, seconds } = clock(Number(duration));
  if (hours) return counted(hours, 'hr');
  return minutes ? counted(minutes, 'min') : onClock(seconds, 'sec');
}

export const secondsToMinutesOnly = (duration: number) =>
  written(duration, () => onClock(Math.floor(duration / 60), 'min'));

export const minutesToSeconds = (minutes: number) => minutes * 60;

/** What is entered by the minute counts by the minute. Now, unless told. */
export const toMinute = (date?: ConfigType): Iso => dayjs(date).startOf('minute').toISOString();
