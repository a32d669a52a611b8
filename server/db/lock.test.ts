import assert from 'node:assert/strict';
import { mkdir, mkdtemp, rm } from 'node:fs/promises';
import os from 'node:os';
import path from 'node:path';
import { test } from 'node:test';
import { lockFolder } from './lock';

test('of many that come at the same moment one gets the folder', async () => {
  const root = await mkdtemp(path.join(os.tmpdir(), 'wrenfold-test-'));
  const folder = path.join(root, 'long'.repeat(40), 'database');
  await mkdir(folder, { recursive: true });
  const locks = await Promise.allSettled([1, 2, 3, 4].map(() => lockFolder(folder)));
  assert.equal(locks.filter(({ status }) => status === 'fulfilled').length, 1);
  await assert.rejects(lockFolder(folder), /Another server is using the data/);
  await rm(root, { recursive: true });
});
