import assert from 'node:assert/strict';
import { test } from 'node:test';
import { isMeant } from './names';

test('a search finds Hindi however its dots are set, and names with or without accents', () => {
  for (const [typed, name, expected] of [
    ['हंसना', 'ज़ोर से हँसना', true],
    ['चीजें', 'चीज़ें पकड़ना', true],
    ['इंफेक्शन', 'इन्फ़ेक्शन', true],
    ['हिन्दी ', 'हिंदी', true],
    ['ZOE', 'Zoë', true],
    ['खाना', 'खाँसी', false],
    ['', 'Anything', true],
    ['a', undefined, false],
  ] as const) {
    assert.equal(isMeant(typed, name), expected, `${typed}, ${name}`);
  }
});
