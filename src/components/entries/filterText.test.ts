import { filterName, filterText } from './filterText';

test.each([
  ['', ''],
  ['Room 12', 'Room 12'],
  ['योगा १२', 'योगा १२'],
  ['Grandma’s ', 'Grandmas '],
])('%j is taken over as %j', (text, taken) => expect(filterText(text)).toBe(taken));

test.each([
  ['Anne-Zoë O’Brien Jr.', '', 'Anne-Zoë O’Brien Jr.'],
  ['श्रेया', '', 'श्रेया'],
  ['Ana 2', 'Ana ', 'Ana '],
  ['Ana (Mum', 'Ana (Mum)', 'Ana (Mum'],
  ['Anna (Mum)', 'Ana (Mum)', 'Anna (Mum)'],
  ['', 'Ana (Mum)', ''],
])('the name %j after %j becomes %j', (text, before, kept) => expect(filterName(text, before)).toBe(kept));
