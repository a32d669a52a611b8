import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Repeat } from '../common';
import { MOST_DOSES, planDays } from './planDays';

const plan = (from: string, until: string, more: object = {}) =>
  ({
    isRepeatOn: true,
    freq: 3,
    interval: 1,
    count: 0,
    dtstart: `${from}T05:00:00.000Z`,
    until: `${until}T05:00:00.000Z`,
    ...more,
  }) as Repeat;

test('a plan gives exactly its days', () => {
  for (const [repeat, days] of [
    [plan('2026-03-28', '2026-03-30'), ['2026-03-28', '2026-03-29', '2026-03-30']],
    [plan('2026-12-30', '2027-01-08', { interval: 4 }), ['2026-12-30', '2027-01-03', '2027-01-07']],
    [plan('2028-02-28', '2028-03-01'), ['2028-02-28', '2028-02-29', '2028-03-01']],
    [
      plan('2026-03-09', '2026-03-16', { freq: 2, interval: 3, byweekday: 'SU,MO' }),
      ['2026-03-09', '2026-03-15', '2026-03-16'],
    ],
    [plan('2026-03-10', '2026-03-09'), []],
    [{ isRepeatOn: false }, []],
  ] as [Repeat, string[]][]) {
    assert.deepEqual(planDays(repeat), days);
  }
  assert.equal(planDays(plan('2026-01-01', '9998-12-31')).length, MOST_DOSES + 1);
});
