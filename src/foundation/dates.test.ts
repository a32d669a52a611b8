import {
  addAndRemoveYearsToDate,
  ageCalculator,
  calcDate,
  calculateDifferenceDob,
  convertTo12HourFormat,
  differenceInDay,
  differenceInMonth,
  differenceInYear,
  endOfDay,
  formatDate,
  generateSlots,
  getAggregatebyAge,
  getDateDifference,
  getDatesBasedOnCalenderModeSelected,
  getFirstAndLastDateOfMonthForSpecificYear,
  getISOStringWithTime,
  getSummaryformatDate,
  getWeeklyStartDates,
  getYearMontAndDate,
  isCheckMonthInterval,
  lastRecordTodayDate,
  mergeDateAndTime,
  notLessThanDob,
  secondsConvertToMinutes,
  secondsToMinutes,
  secondsToMinuteshr,
  secondsToMinutesNew,
  secondsToTime,
  startOfDay,
  timeAgoFromNow,
  todayDate,
  todayDay,
} from './dates';
import { changeLanguage } from './texts';

// `npm test` runs this file in several time zones: every expectation is in local time.

const local = (text: string) => new Date(`${text.replace(' ', 'T')}:00`);
const NOW = local('2026-12-17 14:07');
const in24Hours = [{ type: 'hour_format', unit: '24hr' }] as const;

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => {
  jest.useRealTimers();
  return changeLanguage('en');
});

test('a day as text is the local day, whatever the zone', () => {
  expect(startOfDay('2026-03-01')).toBe(local('2026-03-01 00:00').toISOString());
  expect(endOfDay('2026-03-01')).toBe(new Date(2026, 2, 1, 23, 59, 59, 999).toISOString());
  expect(getYearMontAndDate(local('2026-03-01 00:30'))).toMatchObject({
    dateString: '2026-03-01',
    year: 2026,
    month: '03',
    day: '01',
  });
  expect(getYearMontAndDate(local('2026-03-01 23:30')).day).toBe('01');
});

test.each([
  ['2026-12-17', '1 day'],
  ['2026-12-07', '10 ds'],
  ['2026-11-07', '1 mo 10 ds'],
  ['2025-12-17', '1 yr'],
  ['2025-10-12', '1 yr 2 mos 5 ds'],
  ['2024-10-17', '2 yrs 2 mos'],
  ['2027-01-01', '1 day'],
  ['no date', 'Invalid date'],
])('born on %s, the age is %s', (dob, age) => expect(ageCalculator(dob)).toBe(age));

test('an age turns at midnight, not at the hour of birth', () => {
  const bornInTheEvening = local('2025-12-17 21:40');
  expect(ageCalculator(bornInTheEvening)).toBe('1 yr');
  expect([differenceInYear(bornInTheEvening), differenceInMonth(bornInTheEvening)]).toEqual([1, 12]);
  expect(notLessThanDob(bornInTheEvening, '2025-12-17')).toBe(true);
  expect(notLessThanDob(bornInTheEvening, '2025-12-16')).toBe(false);
});

test('ages at a record', () => {
  expect(ageCalculator('2026-11-07', undefined, true)).toBe('1 mo');
  expect(ageCalculator('2026-12-07', undefined, true)).toBe('10 ds');
  expect(calculateDifferenceDob('2026-08-05', NOW)).toBe('0y 4m 12d old');
  expect(calculateDifferenceDob('2026-12-18', NOW)).toBe('Not Yet Born');
});

test.each([
  ['2026-01-01', '2026-01-01', '1 day', 1],
  ['2026-01-01', '2026-01-07', '1 week', 7],
  ['2026-01-28', '2026-01-01', '4 weeks', 28],
  ['2026-01-01', '2026-01-29', '1 month, 1 day', 29],
  ['2026-03-01', '2026-04-14', '1 month, 2 weeks', 45],
])('from %s to %s are %s', (from, to, result, total_days) => {
  const total_weeks = Math.floor(total_days / 7);
  expect(calcDate(from, to)).toMatchObject({ result, total_days, total_weeks, total_seconds: total_days * 86_400 });
});

test('no period without two dates', () => {
  expect(calcDate('x', '2026-01-01')).toEqual({ error: 'Invalid date format. Please use MM-DD-YYYY.' });
});

test.each([
  ['2026-05-01 10:00', '2026-05-01 10:00', '0 second'],
  ['2026-05-01 10:00', '2026-05-01 11:30', '1 hour'],
  ['2026-05-01 10:00', '2026-05-01 10:05', '5 minutes'],
  ['2026-03-01 10:00', '2026-01-31 10:00', '1 month'],
  ['2026-05-01 10:00', '2026-05-02 10:00', '1 day'],
  ['2026-05-01 10:00', '2026-05-13 10:00', '12 days'],
  ['2026-02-25 10:00', '2026-03-05 10:00', '8 days'],
  ['2025-10-15 10:00', '2026-02-10 10:00', '3 months'],
  ['2024-05-01 10:00', '2026-06-13 10:00', '2 years'],
])('between %s and %s lies %s', (one, other, text) => {
  expect(getDateDifference(local(one), local(other))).toBe(text);
});

test('days near today have names', () => {
  expect(['2026-12-16', '2026-12-17', '2026-12-18', '2026-12-19'].map((day) => todayDay(day, 'DD/MM'))).toEqual([
    'Yesterday',
    'Today',
    'Tomorrow',
    '19/12',
  ]);
});

test('the time of a record by the hour format of the user', () => {
  const yesterday = local('2026-12-16 14:07');
  expect(todayDate(NOW)).toBe('Today at 2:07 PM');
  expect(todayDate(yesterday)).toBe('Yesterday at 2:07 PM');
  expect(todayDate(yesterday, 'DD-MMM', [...in24Hours])).toBe('16-Dec at 14:07');
  expect(todayDate(local('2026-12-01 09:00'))).toBe('01-Dec at 9:00 AM');
  expect(lastRecordTodayDate(yesterday, 'ddd, DD-MMM-YYYY', [], false)).toBe('Wed, 16-Dec-2026');
  expect(lastRecordTodayDate(yesterday, 'DD-MMM', [...in24Hours], false)).toBe('16-Dec at 14:07');
  expect(convertTo12HourFormat('00:05')).toBe('12:05 AM');
});

test('ranges in words', () => {
  expect(getSummaryformatDate([NOW, NOW], 'from')).toBe('for today');
  expect(getSummaryformatDate([NOW, NOW], '')).toBe('17 Dec 2026');
  expect(getSummaryformatDate(['2026-12-01', '2026-12-07'], 'from')).toBe('from 01 Dec - 07 Dec 2026');
});

test('a clock that runs ahead makes nothing happen in the future', () => {
  expect(timeAgoFromNow(local('2026-12-17 14:02'))).toBe('5 minutes ago');
  expect(timeAgoFromNow(local('2026-12-17 14:08'))).toBe('a few seconds ago');
});

test('months and years ahead and back', () => {
  expect(['2026-11-17', '2026-11-18'].map(isCheckMonthInterval)).toEqual([true, false]);
  expect(addAndRemoveYearsToDate(NOW, 2)).toEqual(local('2028-12-17 14:07'));
  expect(addAndRemoveYearsToDate(NOW, 1, 'remove')).toEqual(local('2025-12-17 14:07'));
});

test('what remains of the last day', () => {
  expect(differenceInDay(NOW, local('2026-12-20 15:00'))).toBe(3);
  expect(differenceInDay(NOW, local('2026-12-17 19:30'), true)).toBe('5 hrs');
});

test('bounds of months', () => {
  const february = getFirstAndLastDateOfMonthForSpecificYear('Feb', 2024);
  expect(february).toEqual({ first_date: new Date(2024, 1, 1), last_date: new Date(2024, 1, 29) });
  expect(getFirstAndLastDateOfMonthForSpecificYear(12, 2026).last_date).toEqual(new Date(2026, 11, 31));
  expect(() => getFirstAndLastDateOfMonthForSpecificYear('Sept', 2024)).toThrow('Invalid month string: Sept');
  expect(getWeeklyStartDates('2026-02-11')).toHaveLength(4);
  expect(getWeeklyStartDates('2024-02-11').map((day) => day.slice(8))).toEqual(['01', '08', '15', '22', '29']);
});

test('ranges of the calendar', () => {
  const range = (mode: string) => getDatesBasedOnCalenderModeSelected(mode, '2026-12-01', '2026-12-31', '', '');
  expect(range('month')).toEqual({ startDate: '2026-12-01', endDate: '2026-12-31' });
  expect(range('week')).toEqual({ startDate: '2026-12-17', endDate: '2026-12-17' });
  expect(range('year')).toBeUndefined();
});

test('a day and a time make one instant', () => {
  expect(mergeDateAndTime('2026-03-08', local('2026-12-01 05:30'))).toBe(local('2026-03-08 05:30').toISOString());
});

test('charts group by age', () => {
  expect([5, 6, 59, 60].map((age) => getAggregatebyAge(age).aggregateOnNum)).toEqual([24, 60, 60, 6]);
});

test('the clock face has 240 slots', () => {
  const slots = generateSlots();
  expect([slots.length, slots[0], slots[125], slots.at(-1)]).toEqual([
    240,
    { start: '00:00', end: '00:06' },
    { start: '12:30', end: '12:36' },
    { start: '23:54', end: '23:59' },
  ]);
});

test.each([
  // duration, with seconds, in pairs, on the clock, largest unit
  [0, '0 s', '0 s', '00 : 00', '0 sec'],
  [5, '5 s', ' 5 sec', '00 : 05', '5 sec'],
  [65, '1 m 5 s', ' 1 min 5 sec', '01 : 05', '1 min'],
  [3600, '1 hr 0 s', '1 hrs', '01 : 00 : 00', '1 hr'],
  [3725, '1 hr 2 m 5 s', '1 hrs 2 min 5 sec', '01 : 02 : 05', '1 hr'],
  [10800, '3 hr 0 s', '3 hrs', '03 : 00 : 00', '3 hrs'],
])('%d seconds in words', (duration, full, pairs, clock, largest) => {
  expect(secondsToMinutes(duration, true)).toBe(full);
  expect(secondsConvertToMinutes(duration, true)).toBe(pairs);
  expect(secondsToMinutesNew(duration)).toBe(clock);
  expect(secondsToTime(duration)).toBe(largest);
});

test('durations without seconds, and what is no duration', () => {
  expect([0, 45, 3600, 3905].map((duration) => secondsToMinutes(duration))).toEqual(['', '45 s', '1 hr ', '1 hr 5 m ']);
  expect(secondsConvertToMinutes(3930, true, false)).toBe('1 h 5 m 30 s');
  expect(secondsToMinuteshr(3725)).toEqual({ totalHours: '01', totalMinutes: '02', totalSeconds: '05' });
  expect(secondsToMinutes(undefined as never)).toBeUndefined();
});

test.each<[string, () => unknown, string]>([
  ['a log of today', () => todayDate(NOW), 'आज, 2:07 PM'],
  ['a log of yesterday', () => todayDate(local('2026-12-16 14:07')), 'कल, 2:07 PM'],
  ['a log of another day', () => todayDate(local('2026-12-01 09:00'), 'ddd, DD MMM'), 'मंगल, 01 दिसं, 9:00 AM'],
  ['a day', () => formatDate('2026-09-03', 'dddd, D MMMM YYYY'), 'गुरुवार, 3 सितंबर 2026'],
  ['a day whose month comes first in English', () => formatDate('2026-12-23', 'MMM DD, YYYY'), '23 दिसं 2026'],
  ['a day with a name between dashes', () => formatDate('2026-12-23', 'ddd, DD-MMM-YYYY'), 'बुध, 23 दिसं 2026'],
  ['an age', () => ageCalculator('2025-10-12'), '1 साल 2 महीने 5 दिन'],
  ['some hours ago', () => timeAgoFromNow(local('2026-12-17 11:00')), '3 घंटे पहले'],
  ['a duration', () => secondsToMinutes(3725, true), '1 घंटा 2 मि 5 सेकंड'],
  ['a duration in pairs', () => secondsConvertToMinutes(7500), '2 घंटे 5 मिनट'],
  ['a period', () => calcDate('2026-03-01', '2026-04-14').result, '1 महीना, 2 हफ़्ते'],
])('%s in Hindi', async (_, text, expected) => {
  await changeLanguage('hi');
  expect(text()).toBe(expected);
});

test('what is sent and stored is the same in every language', async () => {
  const sent = () => [
    ['YYYY-MM-DD', 'DD-MM-YYYY', 'HH:mm', 'YYYY', 'MM'].map((pattern) => formatDate(NOW, pattern)),
    [startOfDay(NOW), endOfDay(NOW), getISOStringWithTime('2026-03-01'), mergeDateAndTime('2026-03-01', NOW)],
    getYearMontAndDate(NOW),
    getWeeklyStartDates(NOW),
    getDatesBasedOnCalenderModeSelected('week', NOW, NOW, NOW, NOW),
    getFirstAndLastDateOfMonthForSpecificYear('September', 2026),
    generateSlots(),
  ];
  const english = sent();
  await changeLanguage('hi');
  expect(sent()).toEqual(english);
});
