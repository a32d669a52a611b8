import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { tables } from './texts';

const entries = tables.flatMap((table) => Object.entries(table));
const known = new Set(entries.map(([key]) => key.replace(/_(one|other)$/, '')));

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
  (path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path),
);

/** Keys that the code names itself; a plain title has no dot between two words. */
const KEY = /(?:localize\(\s*|translationKey: )(['"])(\w+\.[^\s'"]+)\1/g;

test('every key that the code names has a text', () => {
  const missing = sources.flatMap((path) =>
    [...readFileSync(join('src', path), 'utf8').matchAll(KEY)]
      .map(([, , key]) => key!)
      .filter((key) => !known.has(key))
      .map((key) => `${path}: ${key}`),
  );
  expect(missing).toEqual([]);
});

test('no key is worded in two places', () => {
  const keys = entries.map(([key]) => key);
  expect(keys.filter((key, at) => keys.indexOf(key) !== at)).toEqual([]);
});

test('both languages have every text, with the same values in it', () => {
  const values = (text: string) => (text.match(/\{\w+\}/g) ?? []).sort().join();
  const uneven = entries.filter(([, [english, hindi]]) => !english || !hindi || values(english) !== values(hindi));
  // The title above them names the activity, which Hindi has no good verb for.
  expect(uneven.map(([key]) => key).sort()).toEqual(['activity.activityCommon.trackActivityForBaby', 'log.save']);
});
