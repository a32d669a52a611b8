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

test('a change that fails is named', async () => {
  const [first] = (await readdir(MIGRATIONS)).sort();
  await db.rows`delete from migrations where name = ${first}`;
  await assert.rejects(migrate(db), { message: `The tables could not be changed by ${first}` });
});
