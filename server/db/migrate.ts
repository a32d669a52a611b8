import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import type { Db } from './connection';

export const MIGRATIONS = path.join(import.meta.dirname, 'migrations');
/**
 * So begins a file whose statements run one by one outside a transaction, each ended by ";" at the end of a line: indexes
 * on large tables are built concurrently, while other servers go on writing.
 */
const OUTSIDE = '-- outside a transaction';

async function run(db: Db, name: string) {
  const text = await readFile(path.join(MIGRATIONS, name), 'utf8');
  const remember = () => db.rows`insert into migrations (name) values (${name})`;
  if (!text.startsWith(OUTSIDE)) {
    return db.transaction(async () => {
      await db.script(text);
      await remember();
    });
  }
  for (const statement of text.trim().split(/(?<=;)\n/)) await db.script(statement);
  return remember();
}

/** Runs the files of `migrations` that this database hasn't seen, in the order of their names. */
export async function migrate(db: Db) {
  const files = (await readdir(MIGRATIONS)).filter((name) => name.endsWith('.sql')).sort();
  await db.alone(async () => {
    await db.script(
      'create table if not exists migrations (name text primary key, ran_at timestamptz not null default now())',
    );
    // So it was called for two hours, in which some databases have begun or taken it.
    await db.rows`
      update migrations set name = '0029-zone-of-old-series.sql' where name = '0030-zone-of-old-series.sql'`;
    const done = new Set((await db.rows<{ name: string }>`select name from migrations`).map(({ name }) => name));
    const unknown = [...done].find((name) => !files.includes(name));
    if (unknown) {
      throw new Error(
        `A newer version has changed these tables by ${unknown}. Start that one, or go back to your copy from before it`,
      );
    }
    for (const name of files.filter((file) => !done.has(file))) {
      await run(db, name).catch((cause) => {
        throw new Error(`The tables could not be changed by ${name}`, { cause });
      });
    }
  });
}
