import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';
import { test } from 'node:test';

const CODE = /(?<!\.test)\.tsx?$/;
const IMPORTS = /\b(?:from |import |import\()'(.+?)'/g;

/** The other folders of `home` that this one imports from. */
function needsOf(folder: string, home: string) {
  const needs = new Set<string>();
  for (const file of readdirSync(join(home, folder), { recursive: true, encoding: 'utf8' })) {
    if (!CODE.test(file)) continue;
    const path = join(home, folder, file);
    for (const [, source = ''] of readFileSync(path, 'utf8').matchAll(IMPORTS)) {
      const target = source.startsWith('.') ? join(dirname(path), source) : source.replace('@/', 'src/');
      if (target.startsWith(`${home}/`)) needs.add(target.split('/')[2]!);
    }
  }
  needs.delete(folder);
  return needs;
}

/** "timers → activities → timers": neither can be read or changed alone. */
function ringIn(home: string) {
  const sound = new Set<string>();
  function ringFrom(folder: string, way: string[]): string | undefined {
    if (way.includes(folder)) return [...way.slice(way.indexOf(folder)), folder].join(' → ');
    if (sound.has(folder)) return;
    for (const other of needsOf(folder, home)) {
      const ring = ringFrom(other, [...way, folder]);
      if (ring) return ring;
    }
    sound.add(folder);
  }
  for (const { name } of readdirSync(home, { withFileTypes: true }).filter((entry) => entry.isDirectory())) {
    const ring = ringFrom(name, []);
    if (ring) return ring;
  }
}

for (const home of ['src/features', 'server/features']) {
  test(`no folders of ${home} need each other`, () => assert.equal(ringIn(home), undefined));
}
