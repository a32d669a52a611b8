import { existsSync, readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { screens } from './screens';

test('every screen of a feature can be opened, and no two have one name', () => {
  const tables = readdirSync('src/features')
    .map((feature) => resolve('src/features', feature, 'screens.ts'))
    .filter(existsSync);
  const names = tables.flatMap((table) => Object.keys(require(table).screens));
  expect(names.sort()).toEqual(Object.keys(screens).sort());
});
