import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { tables } from './texts';

const entries = tables.flatMap((table) => Object.entries(table));
const known = new Set(entries.map(([key]) => key.replace(/_(one|other)$/, '')));

const namespaces = new Set([...known].filter((key) => key.includes('.')).map((key) => key.split('.')[0]!));

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
  (path) => /\.tsx?$/.test(path) && !/(\.test\.tsx?|texts\.ts|foundation\/texts\/\w+\.ts)$/.test(path),
);

/** Keys are named far from where they are shown. Whatever looks like one is one, but for files. */
const KEY = /(['"`])([a-z]\w*)((?:\.\w+)+)\1/g;
const FILE = /\.(jpe?g|png|svg|pdf)$/;

test('every key that the code names has a text', () => {
  const missing = sources.flatMap((path) =>
    [...readFileSync(join('src', path), 'utf8').matchAll(KEY)]
      .map(([, , namespace, rest]) => ({ namespace: namespace!, key: `${namespace}${rest}` }))
      .filter(({ namespace, key }) => namespaces.has(namespace) && !known.has(key) && !FILE.test(key))
      .map(({ key }) => `${path}: ${key}`),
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
