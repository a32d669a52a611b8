import assert from 'node:assert/strict';
import { test } from 'node:test';
import { day, iso, phone, repeat } from './common';

test('a phone number is kept as it is dialled from everywhere', () => {
  for (const [typed, kept] of [
    ['+49-01711234567', '+49-1711234567'],
    ['+7-89161234567', '+7-9161234567'],
    ['+39-0612345678', '+39-0612345678'], // in Italy the 0 is part of the number
    ['+91-9876543210', '+91-9876543210'],
    ['+91-', ''],
    ['+91-0123', '+91-0123'],
  ]) {
    assert.equal(phone.parse(typed), kept);
  }
});

test('days and moments are of times that every database reckons alike', () => {
  const repeatFrom = (dtstart: string, until = '2026-01-05T10:20:30Z') => ({
    ...{ isRepeatOn: true, freq: 3, interval: 1, count: 0 },
    ...{ dtstart, until },
  });
  for (const [date, isTaken] of [
    ['0099-06-01', false],
    ['1899-12-31', false],
    ['1900-01-01', true],
    ['8999-12-31', true],
    ['9000-01-01', false],
    ['9998-12-31', false],
  ] as const) {
    const moment = `${date}T10:20:30Z`;
    const taken = [
      day.safeParse(date),
      iso.safeParse(moment),
      repeat.safeParse(repeatFrom(moment)),
      repeat.safeParse(repeatFrom('2026-01-05T10:20:30Z', moment)),
    ].map(({ success }) => success);
    assert.deepEqual(taken, [isTaken, isTaken, isTaken, isTaken], date);
  }
});
