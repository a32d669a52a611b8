import { readFileSync } from 'node:fs';
import type { Recipe, Scene } from './compose';

/** A recipe, or the key of the picture that this one looks like. */
export type Table = Record<string, Recipe | Scene | string>;

const keys = Object.keys(JSON.parse(readFileSync('/tmp/pic/keys.json', 'utf8'))).filter(
  (k) => !/lottie|^reminder$|Success1|TrippleDots|Timerpulse/.test(k),
);
export const tables: Record<string, Table> = {
  all: Object.fromEntries(
    keys.map((key) => [
      key === 'ArrowRight' ? 'ArrowRight' : key,
      key === 'ArrowRight'
        ? 'arrowRight'
        : { text: key.replace(/[^a-z0-9]/gi, '').slice(0, 3), color: '#5143D9', on: '#E4E1FF' },
    ]),
  ),
};
