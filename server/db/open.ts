import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import type { Settings } from '../settings';
import { Db } from './connection';
import { openEmbedded } from './embedded';
import { lockFolder } from './lock';
import { migrate } from './migrate';
import { openServer } from './server';
import { openInMemory } from './template';

/** The database that the settings name, brought up to date. */
export async function openDatabase({ databaseUrl, databaseConnections, dataDir }: Settings): Promise<Db> {
  if (!databaseUrl && dataDir === 'memory') return openInMemory();
  let db: Db;
  if (databaseUrl) {
    db = new Db(await openServer(databaseUrl, databaseConnections));
  } else {
    const folder = path.resolve(dataDir, 'database');
    await mkdir(folder, { recursive: true });
    await lockFolder(folder);
    db = new Db(await openEmbedded(folder));
  }
  await migrate(db);
  return db;
}
