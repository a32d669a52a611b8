import { createHash } from 'node:crypto';
import { readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import os from 'node:os';
import path from 'node:path';
import { Db } from './connection';
import { openEmbedded } from './embedded';
import { MIGRATIONS, migrate } from './migrate';

const ENGINE = createRequire(import.meta.url).resolve('@electric-sql/pglite');

/** Making a database takes seconds: the migrated one is kept under a name that changes with engine and migrations. */
export async function templateName() {
  const digest = createHash('sha256').update(await readFile(ENGINE));
  for (const name of (await readdir(MIGRATIONS)).sort()) {
    digest.update(name).update(await readFile(path.join(MIGRATIONS, name)));
  }
  return `wrenfold_${digest.digest('hex').slice(0, 16)}`;
}

/** An empty, migrated database that is gone with the process. */
export async function openInMemory(): Promise<Db> {
  const template = path.join(os.tmpdir(), `${await templateName()}.tar`);
  const kept = await readFile(template).catch(() => undefined);
  if (kept) return new Db(await openEmbedded(new Blob([kept])));

  const driver = await openEmbedded();
  const db = new Db(driver);
  await migrate(db);
  const draft = `${template}.${process.pid}`;
  // Without room for it the next start just takes longer.
  await writeFile(draft, Buffer.from(await (await driver.dump()).arrayBuffer()))
    .then(() => rename(draft, template))
    .catch(() => rm(draft, { force: true }));
  return db;
}
