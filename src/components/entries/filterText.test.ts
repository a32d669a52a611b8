import { filterName, filterText } from './filterText';

const plain = { isSpecialCharactersAllowed: false };
const joined = { isSpaceAllowed: false };

test.each([
  ['Milk, 2 cups!', {}, 'Milk, 2 cups!'],
  ['', { ...plain, ...joined }, ''],
  ['Room 12', plain, 'Room 12'],
  ['Room-12', plain, undefined],
  ['ana roy ', joined, 'anaroy'],
  ['  ', joined, ''],
])('%j with %j gives %j', (text, filter, kept) => expect(filterText(text, filter)).toBe(kept));

test.each([
  ['Anne-Zoë O’Brien Jr.', '', 'Anne-Zoë O’Brien Jr.'],
  ['श्रेया', '', 'श्रेया'],
  ['Ana 2', 'Ana ', 'Ana '],
  ['Ana (Mum', 'Ana (Mum)', 'Ana (Mum'],
  ['Anna (Mum)', 'Ana (Mum)', 'Anna (Mum)'],
  ['', 'Ana (Mum)', ''],
])('the name %j after %j becomes %j', (text, before, kept) => expect(filterName(text, before)).toBe(kept));
