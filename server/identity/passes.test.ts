import assert from 'node:assert/strict';
import { createHmac } from 'node:crypto';
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import os from 'node:os';
import path from 'node:path';
import { test } from 'node:test';
import { Passes } from './passes';

test('a key that a power cut has wiped out is replaced, and any other kept', async () => {
  const folder = await mkdtemp(path.join(os.tmpdir(), 'wrenfold-test-'));
  const open = () => Passes.open(folder, () => new Date());
  for (const wiped of [Buffer.alloc(0), Buffer.alloc(32)]) {
    await writeFile(path.join(folder, 'passes.key'), wiped);
    const passes = await open();
    assert.ok(!passes.isSealed('0.0', createHmac('sha256', wiped).update('0.0').digest('base64url')));
    assert.ok((await open()).isSealed('0.0', passes.seal('0.0')));
  }
  await rm(folder, { recursive: true });
});
