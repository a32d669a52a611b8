import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Repeat } from '@contract/common';
import { occurrences } from './repeat';

const rule = (changes: object): Repeat => ({
  isRepeatOn: true,
  freq: 3,
  interval: 1,
  dtstart: '2026-01-05T05:00:00.000Z',
  until: '2027-12-31T05:00:00.000Z',
  count: 0,
  byweekday: null,
  bymonthday: '',
  bymonth: '',
  ontheday: 0,
  ...changes,
});
/** Monday, 5 January 2026, 09:30 in Berlin. */
const START = new Date('2026-01-05T08:30:00.000Z');

for (const [name, changes, expected] of [
  ['every day, the last one included', { until: '2026-01-07T05:00:00.000Z' }, '01-05 01-06 01-07'],
  ['every third day', { interval: 3, until: '2026-01-12T05:00:00.000Z' }, '01-05 01-08 01-11'],
  [
    'every second week',
    { freq: 2, interval: 2, byweekday: 'MO,FR', until: '2026-01-23T05:00:00.000Z' },
    '01-05 01-09 01-19 01-23',
  ],
  ['on two days of the month', { freq: 1, bymonthday: '1,15', until: '2026-02-28T05:00:00.000Z' }, '01-15 02-01 02-15'],
  [
    'on the second Tuesday',
    { freq: 1, ontheday: 2, byweekday: 'TU', until: '2026-03-31T05:00:00.000Z' },
    '01-13 02-10 03-10',
  ],
  [
    'on the last working day',
    { freq: 1, ontheday: -1, byweekday: 'MO,TU,WE,TH,FR', until: '2026-03-31T05:00:00.000Z' },
    '01-30 02-27 03-31',
  ],
] as const) {
  test(`repeats ${name}`, () => {
    const found = occurrences(rule(changes), START, 'Europe/Berlin', START, new Date('2028-01-01T00:00:00.000Z'));
    assert.equal(found.map((date) => date.toISOString().slice(5, 10)).join(' '), expected);
  });
}

test('a series keeps its wall clock over the change to summer time', () => {
  const around = [new Date('2026-03-28T00:00:00.000Z'), new Date('2026-03-29T22:00:00.000Z')] as const;
  const found = occurrences(rule({}), START, 'Europe/Berlin', ...around);
  assert.deepEqual(
    found.map((date) => date.toISOString()),
    ['2026-03-28T08:30:00.000Z', '2026-03-29T07:30:00.000Z'],
  );
});
