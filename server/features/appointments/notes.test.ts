import assert from 'node:assert/strict';
import { test } from 'node:test';
import { joinNotes, joinTexts } from './notes';

const lines = (text: string) => text.replaceAll(' | ', '\n');

test('what two people write into one text stays, and what they delete goes', () => {
  for (const [shown, stored, mine, expected] of [
    ['Elbows', 'Elbows | Rash', 'Elbows | Iron', 'Elbows | Rash | Iron'],
    ['', 'Rash', 'Iron', 'Rash | Iron'],
    ['Elbows | Rash', 'Elbows | Rash | Iron', 'Rash', 'Rash | Iron'],
    ['Elbows | Rash', 'Rash', 'Elbows | Rash | Iron', 'Rash | Iron'],
    ['Elbows | Rash | Iron', 'Rash | Iron', 'Elbows | Rash', 'Rash'],
    // Between the lines of others
    ['Elbows | Rash', 'Elbows | since May | Rash', 'Elbows | Rash | Iron', 'Elbows | since May | Rash | Iron'],
    // One line, changed by both: each version may be a dose.
    ['5 ml', '5 ml twice a day', '5 ml at night', '5 ml twice a day | 5 ml at night'],
    ['5 ml | Rash', '5 ml twice a day | Rash', 'Rash', '5 ml twice a day | Rash'],
    // The same words, meant twice
    ['Iron | 5 ml', 'Iron | 5 ml | Rash', 'Iron | 5 ml | Zinc | 5 ml', 'Iron | 5 ml | Rash | Zinc | 5 ml'],
  ] as const) {
    const joined = joinTexts(lines(shown), lines(stored), lines(mine));
    assert.equal(joined, lines(expected));
    assert.equal(joinTexts(lines(shown), joined, lines(mine)), joined, 'sent again, it changes nothing');
  }
});

test('nothing is cut off to make notes fit', () => {
  const long = (letter: string) => letter.repeat(3000);
  assert.throws(() => joinNotes('', long('a'), long('b')), { status: 400 });
  assert.equal(joinNotes(long('a'), long('a'), long('b')), long('b'));
});

test('long notes are joined too, and nobody waits for those of a whole series', () => {
  const many = (word: string) => Array.from({ length: 900 }, (_, line) => `${word}${line % 10}`).join('\n');
  const shown = many('a');
  assert.equal(joinTexts(shown, `Rash\n${shown}`, `${shown}\nIron`), `Rash\n${shown}\nIron`);
  const began = performance.now();
  for (let visit = 0; visit < 300; visit++) joinTexts(shown, many('b'), many('c'));
  assert.ok(performance.now() - began < 6000);
});
