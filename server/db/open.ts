import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import type { Settings } from '../settings';
import { Db, openEmbedded, openServer } from './connection';
import { lockFolder } from './lock';
import { migrate } from './migrate';
import { openInMemory } from './template';

/** The database that the settings name, brought up to date. */
export async function openDatabase({ databaseUrl, dataDir }: Settings): Promise<Db> {
  if (!databaseUrl && dataDir === 'memory') return openInMemory();
  let db: Db;
  if (databaseUrl) {
    db = new Db(await openServer(databaseUrl));
  } else {
    const folder = path.resolve(dataDir, 'database');
    await mkdir(folder, { recursive: true });
    await lockFolder(folder);
    db = new Db(await openEmbedded({ dataDir: folder }));
  }
  await migrate(db);
  return db;
}
