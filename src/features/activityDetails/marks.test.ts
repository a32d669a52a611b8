import type { Activity } from '@contract/activities';
import { readingsIn } from '@/features/temperature/reading';
import { marksOf, totalsOf } from './marks';

const read = (startDate: string, temperature: number, unit = 'c') =>
  ({ startDate, temperature: { temperature, unit } }) as unknown as Activity;

test('a day has no mark of what began on the evening before', () => {
  const rows = [read('2026-12-30T23:50:00', 37.2), read('2026-12-31T00:10:00', 38)];
  expect(marksOf(rows, { mode: 'day', day: '2026-12-31' }, readingsIn('c')).map(({ y }) => y)).toEqual([38]);
});

test('a day has its readings by the hour, in the unit of the parent', () => {
  const day = '2026-12-31';
  const rows = [read(`${day}T23:30:00`, 102, 'f'), read(`${day}T00:00:00`, 37.2), read(`${day}T12:00:00`, 0)];
  const marks = marksOf(rows, { mode: 'day', day }, readingsIn('c'));
  expect(marks.map(({ x, y }) => [x, y])).toEqual([
    [0, 37.2],
    [23.5, 38.9],
  ]);
});

test('a week has the means of its days, which come in Fahrenheit, also over the turn of the year', () => {
  const means = [
    { date: '2027-01-02', avg_temperature: 98.6 },
    { date: '2026-12-27', avg_temperature: 101.21 },
    { date: '2026-12-29', avg_temperature: 0 },
  ];
  const marks = marksOf(means, { mode: 'week', day: '2026-12-31' }, readingsIn('c'));
  expect(marks.map(({ x, y }) => [x, y])).toEqual([
    [0.5, 38.5],
    [6.5, 37],
  ]);
});

test('what was drunk on a day is added up, however late the last bottle was', () => {
  const drunk = (startDate: string, amount: number) => ({ startDate, other: { amount } }) as Activity;
  const records = [
    drunk('2026-12-30T23:55:00', 3.3),
    drunk('2026-12-31T00:05:00', 4.1),
    drunk('2026-12-31T09:00:00', 4.2),
  ];
  expect([...totalsOf(records, ({ other }) => other?.amount)]).toEqual([
    ['2026-12-30', 3.3],
    ['2026-12-31', 8.3],
  ]);
});
