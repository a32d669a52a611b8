import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import type { Db } from './connection';

export const MIGRATIONS = path.join(import.meta.dirname, 'migrations');
/** Any number, the same for every instance: only one of them migrates at a time. */
const LOCK = 7_301_964;

/** Runs the files of `migrations` that this database hasn't seen, in the order of their names. */
export async function migrate(db: Db) {
  const files = (await readdir(MIGRATIONS)).filter((name) => name.endsWith('.sql')).sort();
  await db.transaction(async () => {
    await db.rows`select pg_advisory_xact_lock(${LOCK})`;
    await db.script(
      'create table if not exists migrations (name text primary key, ran_at timestamptz not null default now())',
    );
    const done = new Set((await db.rows<{ name: string }>`select name from migrations`).map(({ name }) => name));
    for (const name of files.filter((file) => !done.has(file))) {
      await db.script(await readFile(path.join(MIGRATIONS, name), 'utf8'));
      await db.rows`insert into migrations (name) values (${name})`;
    }
  });
}
