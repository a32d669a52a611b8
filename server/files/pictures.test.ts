import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTest } from '../testing';

test('logs show their pictures at once after a restart', async () => {
  const t = await startTest();
  // The apple of the food list and the photo of a medicine, by the addresses that stored logs hold.
  for (const name of ['04f3f695d0691500cb10', '4d1c21a5af3c615dbba3']) {
    const { status, headers } = await t.call(`GET /files/art/${name}.png`);
    assert.deepEqual([status, headers['content-type']], [200, 'image/png']);
  }
  assert.equal((await t.call('GET /files/art/unknown.png')).status, 404);
  await t.close();
});
