import dayjs from 'dayjs';
import { atTime, clamped, isWithin, keyOf, monthWeeks, weekStart } from './calendarDays';

const mockRegion = { firstWeekday: 0 };
jest.mock('@/platform/deviceInfo', () => ({
  ...jest.requireActual('@/platform/deviceInfo'),
  firstWeekday: () => mockRegion.firstWeekday,
}));
afterEach(() => {
  mockRegion.firstWeekday = 0;
});

test.each([
  ['India', 0, '2026-12-22', '2026-12-20'],
  ['India', 0, '2026-12-20', '2026-12-20'],
  ['Britain', 1, '2026-12-22', '2026-12-21'],
  ['Britain', 1, '2026-12-20', '2026-12-14'],
  ['Egypt', 6, '2026-12-22', '2026-12-19'],
])('in %s, where a week begins with day %d, that of %s starts on %s', (_, firstWeekday, date, start) => {
  mockRegion.firstWeekday = firstWeekday;
  expect(keyOf(weekStart(date))).toBe(start);
  expect(monthWeeks(date).flat().filter(Boolean)).toHaveLength(31);
});

test('a month fills whole weeks with its own days', () => {
  const february = monthWeeks('2026-02-10');
  expect(february).toHaveLength(4); // 1 February 2026 is a Sunday
  expect(february.flat().filter(Boolean)).toHaveLength(28);
  const august = monthWeeks('2026-08-01');
  expect(august).toHaveLength(6);
  expect(august[0]!.map((day) => day?.date())).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
    undefined,
    undefined,
    1,
  ]);
});

test('bounds count by day or by minute, and give their own moment back', () => {
  const to = new Date('2026-12-22T09:41:30');
  expect(isWithin('2026-12-22T23:00', { to })).toBe(true);
  expect(isWithin('2026-12-22T09:41:59', { to }, 'minute')).toBe(true);
  expect(isWithin('2026-12-22T09:42', { to }, 'minute')).toBe(false);
  expect(clamped('2026-12-22T09:41:59', { to }).toDate()).toEqual(to);
});

test('in the hour that the change to winter repeats a minute later is a minute later', () => {
  const second = dayjs('2026-11-01T06:30:20.000Z'); // 1:30 in New York, for the second time
  const [from, to] = ['2026-11-01T06:10:00.000Z', '2026-11-01T06:31:00.000Z'];
  expect(atTime(second, second.hour(), second.minute() + 1).toISOString()).toBe(to);
  expect(isWithin(second, { from, to }, 'minute')).toBe(true);
  expect(isWithin(second, { to: from }, 'minute')).toBe(false);
});
