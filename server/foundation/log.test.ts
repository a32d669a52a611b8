import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTest } from '../testing';
import { logError } from './log';
import { refusalAfter } from './refusals';

test('the log tells what failed, but not with which values', async (context) => {
  const logged = context.mock.method(console, 'error', () => {});
  const t = await startTest();
  const add = () => t.db.rows`
    insert into devices (unique_id, push_token, data, seen_at) values (${Math.random()}, ${'a-secret'}, '{}', now())`;
  await add();
  await add().catch((error) => logError('A device', error));
  const [text] = logged.mock.calls[0]!.arguments;
  assert.match(text, /^A device: .*devices_push_token_key.*code 23505/s);
  assert.ok(!text.includes('a-secret'));
  await t.close();
});

test('a full disk is told once, whichever it is and however many calls fail by it', (context) => {
  const logged = context.mock.method(console, 'error', () => {});
  for (const code of ['ENOSPC', '53100', '53100']) {
    assert.equal(refusalAfter('A call', Object.assign(new Error('full'), { code })).status, 507);
  }
  assert.deepEqual(
    logged.mock.calls.map(({ arguments: [text] }) => /no room left.*ENOSPC/s.test(text)),
    [true],
  );
});
