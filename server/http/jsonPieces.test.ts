import assert from 'node:assert/strict';
import { test } from 'node:test';
import { jsonPieces } from './jsonPieces';

const records = (count: number) =>
  Array.from({ length: count }, (_, id) => ({ id, at: new Date(id), notes: 'दूध "120"', end: undefined }));

const values: [what: string, value: unknown][] = [
  ['nothing', null],
  ['a text', 'Milk, "warm"'],
  ['a date', { at: new Date(0) }],
  ['fields without a value', { first: undefined, second: 1, third: undefined, fourth: {} }],
  ['an empty list', { results: [] }],
  ['a short list', records(50)],
  ['a list with one more than a piece', records(51)],
  ['whole pieces', records(100)],
  ['a long list within', { graphData: { results: records(120), success: true }, lists: [records(60)] }],
  ['holes in a long list', Array.from({ length: 70 }, (_, at) => (at % 2 ? at : undefined))],
];

for (const [what, value] of values) {
  test(`${what}: the same in pieces`, () => {
    assert.equal([...jsonPieces(value)].join(''), JSON.stringify(value));
  });
}
