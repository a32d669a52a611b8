import assert from 'node:assert/strict';
import fs from 'node:fs';
import { mkdir, mkdtemp, rm } from 'node:fs/promises';
import os from 'node:os';
import path from 'node:path';
import { after, before, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { actFor } from '../foundation/caller';
import { seeded } from '../foundation/random';
import { openEmbedded } from './embedded';
import { PowerCuts } from './powerCuts';

let root: string;
const folder = (name: string) => path.join(root, name);
before(async () => {
  root = await mkdtemp(path.join(os.tmpdir(), 'wrenfold-test-'));
});
after(() => rm(root, { recursive: true }));

test('a power cut destroys no database and takes nothing that was saved', async () => {
  const random = seeded(7);
  const logs: number[] = [];
  /** What was saved when the power failed, by the folder that it has left. */
  const saved: Record<string, number[]> = {};

  await mkdir(folder('first'));
  let cuts = new PowerCuts(folder('first'), random);
  const cutAfter = (steps: number, name: string) =>
    cuts.cutAfter(steps, folder(name), () => {
      saved[name] = [...logs];
    });
  cutAfter(3000, 'while it was made');
  let db = await openEmbedded(folder('first'));
  await db.script('create table logs (id int primary key, note text)');
  async function write(count: number) {
    for (let left = count; left; left--) {
      const id = logs.length + 1;
      await db.run('insert into logs values ($1, $2)', [id, 'slept well '.repeat(100)]);
      logs.push(id);
    }
  }
  cutAfter(70, 'while logs were saved');
  await write(100);
  cutAfter(40, 'while it was tidied');
  await db.script('checkpoint');
  await db.close();
  cuts.end();

  logs.splice(saved['while logs were saved']!.length);
  cuts = new PowerCuts(folder('while logs were saved'), random);
  cutAfter(20, 'and at the next start');
  await (await openEmbedded(folder('while logs were saved'))).close();
  cuts.end();

  await (await openEmbedded(folder('while it was made'))).close();
  for (const name of ['while it was tidied', 'and at the next start']) {
    db = await openEmbedded(folder(name));
    const found = await db.run('select id from logs order by id');
    assert.ok(saved[name]!.length > 10);
    assert.deepEqual(
      found.slice(0, saved[name]!.length).map(({ id }) => id),
      saved[name],
      name,
    );
    await db.close();
  }
});

test('a database that can write no more ends the server, in place of leaving everybody waiting', async (context) => {
  const db = await openEmbedded(folder('first'));
  const ended = context.mock.method(process, 'exit', () => {});
  const logged = context.mock.method(console, 'error', () => {});
  context.mock.method(fs, 'writeSync', () => {
    throw Object.assign(new Error('full'), { code: 'ENOSPC' });
  });
  await assert.rejects(db.run("insert into logs values (0, 'slept well')"));
  assert.deepEqual(ended.mock.calls[0]?.arguments, [1]);
  assert.match(logged.mock.calls[0]!.arguments[0], /No space left/);
});

test('whoever has kept all others from the database leaves it to them for as long, and nobody else waits', async () => {
  const db = await openEmbedded();
  const held = 300;
  const change = (id: number, work: () => Promise<unknown>) => actFor({ id }, () => db.transaction(work));
  const [eve, ben] = [1, 2];
  await change(eve, () => setTimeout(held));
  const order: number[] = [];
  await Promise.all([eve, ben, ben].map((who) => change(who, async () => order.push(who))));
  assert.deepEqual(order, [ben, ben, eve]);
  await db.close();
});
