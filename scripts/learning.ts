import { readFileSync } from 'node:fs';

// Emergencies (learnUrgency.ts) and answers (learnAnswers.ts) are learnt from messages as parents type them. The same ones
// give the same weights on every machine and in every year: nothing here is left to chance, nor to arithmetic that
// processors or engines do in ways of their own.

/** Numbers from 0 to 1 without order, always the same ones. */
export function numbersFrom(seed: number) {
  let state = seed;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return (state >>> 0) / 2 ** 32;
  };
}

export function shuffle(list: unknown[], random: () => number) {
  for (let at = list.length - 1; at > 0; at--) {
    const other = Math.floor(random() * (at + 1));
    [list[at], list[other]] = [list[other], list[at]];
  }
}

export const linesOf = (file: string) => readFileSync(file, 'utf8').split('\n').filter(Boolean);
