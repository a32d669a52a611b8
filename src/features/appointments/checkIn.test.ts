import { isAhead, isOverdue } from './checkIn';

const now = new Date('2026-03-10T10:00:00.000Z');

test.each<[string, boolean, ahead: boolean, overdue: boolean]>([
  ['2026-03-10T10:16:00.000Z', false, true, false],
  ['2026-03-10T10:15:59.000Z', false, false, false],
  ['2026-03-10T10:00:00.000Z', false, false, false],
  ['2026-03-10T09:55:00.000Z', false, false, true],
  ['2026-03-08T09:55:00.000Z', false, false, true],
  ['2026-03-08T09:55:00.000Z', true, false, false],
  ['2026-03-11T09:55:00.000Z', true, false, false],
])('a visit at %s, checked in: %s', (startDate, isCheckedIn, ahead, overdue) => {
  expect([isAhead({ startDate, isCheckedIn }, now), isOverdue({ startDate, isCheckedIn }, now)]).toEqual([
    ahead,
    overdue,
  ]);
});
