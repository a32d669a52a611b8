/** The letters that stand for each number, from 1 on. */
const PYTHAGOREAN = ['AJS', 'BKT', 'CLU', 'DMV', 'ENW', 'FOX', 'GPY', 'HQZ', 'IR'];
const CHALDEAN = ['AIJQY', 'BKR', 'CGLS', 'DMT', 'EHNX', 'UVW', 'OZ', 'FP'];

/** Two numbers stay as they are. */
const LAST = [11, 22];

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

function reduced(number: number): number {
  return number <= 9 || LAST.includes(number) ? number : reduced(sum([...String(number)].map(Number)));
}

const numberBy = (table: string[]) => (name: string) =>
  reduced(sum([...name.toUpperCase()].map((letter) => table.findIndex((letters) => letters.includes(letter)) + 1)));

export const pythagorean = numberBy(PYTHAGOREAN);
export const chaldean = numberBy(CHALDEAN);
