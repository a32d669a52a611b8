import assert from 'node:assert/strict';
import { readdir } from 'node:fs/promises';
import { after, before, test } from 'node:test';
import { openTestDatabase } from '../testing';
import type { Db } from './connection';
import { MIGRATIONS, migrate } from './migrate';

let db: Db;
before(async () => {
  db = await openTestDatabase();
});
after(() => db.close());

test('a version that is older than the tables leaves them alone', async () => {
  await db.rows`insert into migrations (name) values ('9999-later.sql')`;
  await assert.rejects(migrate(db), /9999-later\.sql/);
  await db.rows`delete from migrations where name = '9999-later.sql'`;
});

test('a database that knows a change by its former name goes on', async () => {
  const names = () => db.rows`select name from migrations order by name`;
  const before = await names();
  await db.rows`update migrations set name = '0030-zone-of-old-series.sql' where name = '0029-zone-of-old-series.sql'`;
  await migrate(db);
  assert.deepEqual(await names(), before);
});

test('a database of the first days gets the index that others began with', async () => {
  const last = '0035-index-of-long-logs.sql';
  await db.script(`drop index activities_long; delete from migrations where name = '${last}'`);
  await migrate(db);
  assert.ok(await db.row`select 1 from pg_indexes where indexname = 'activities_long'`);
});

test('a change that fails is named', async () => {
  const [first] = (await readdir(MIGRATIONS)).sort();
  await db.rows`delete from migrations where name = ${first}`;
  await assert.rejects(migrate(db), { message: `The tables could not be changed by ${first}` });
});
