import assert from 'node:assert/strict';
import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { divideCommon } from './parts';

/** A folder as the bundler leaves it: the home screen fetches a shared module, 2, when it is pressed. */
const BUNDLED = {
  '__common-1.js': '__d(function(g,r,i){i.exports=1},1,[]);\n__d(function(g,r,i){i.exports=2},2,[]);',
  'SignedIn-1.js': '__d(function(g,r,i,a,m,e,d){r(d[0]);r(d[1])(d[2],d.paths)},3,{"0":1,"1":4,"2":2,"paths":{}});',
};
const folderWith = (files: Record<string, string>) => {
  const folder = mkdtempSync(join(tmpdir(), 'parts-'));
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  return folder;
};
const filesIn = (folder: string) =>
  Object.fromEntries(readdirSync(folder).map((name) => [name, readFileSync(join(folder, name), 'utf8')]));

test('who comes back waits for the shared code of the home screen alone, and fetches the rest when it is asked for', () => {
  const folder = folderWith(BUNDLED);
  const common = divideCommon(folder);
  const files = filesIn(folder);
  assert.deepEqual(
    common.map(({ name, parts }) => [/exports=(\d)/.exec(files[name]!)![1], parts]),
    [
      ['1', ['SignedIn', 'TimerDisplays']],
      ['2', []],
    ],
  );
  assert.match(files['SignedIn-1.js']!, /"paths":\{"2":"__common"\}/);
});

for (const [what, changed] of Object.entries({
  'ends its modules': { 'SignedIn-1.js': BUNDLED['SignedIn-1.js'].replace(/,3,.*/, ',{id:3});') },
  'begins its modules': { '__common-1.js': BUNDLED['__common-1.js'].replaceAll('__d(', 'define(') },
  'fetches parts': {
    'SignedIn-1.js': BUNDLED['SignedIn-1.js'].replace('d.paths', 'd.urls').replace('{}', '{"2":"/a.js"}'),
  },
})) {
  test(`a bundler that ${what} another way keeps its files`, () => {
    const files = { ...BUNDLED, ...changed };
    const folder = folderWith(files);
    assert.throws(() => divideCommon(folder), /another way/);
    assert.deepEqual(filesIn(folder), files);
  });
}
