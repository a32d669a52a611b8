import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from './common';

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
