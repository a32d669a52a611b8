import { filterText } from './filterText';

const plain = { isSpecialCharactersAllowed: false };
const name = { isOnlyAlphabetsAllowed: true };
const joined = { isSpaceAllowed: false };

test.each([
  ['Milk, 2 cups!', {}, 'Milk, 2 cups!'],
  ['', { ...plain, ...joined }, ''],
  ['Room 12', plain, 'Room 12'],
  ['Room-12', plain, undefined],
  ['Room 12', { ...plain, ...name }, 'Room 12'],
  ['Anne-Zoë O’Brien Jr.', name, 'Anne-Zoë O’Brien Jr.'],
  ['श्रेया', name, 'श्रेया'],
  ['Ana 2', name, undefined],
  ['Ana!', name, undefined],
  ['ana roy ', joined, 'anaroy'],
  ['  ', joined, ''],
  ['  ', { ...joined, ...name }, undefined],
])('%j with %j gives %j', (text, filter, kept) => expect(filterText(text, filter)).toBe(kept));
