import assert from 'node:assert/strict';
import { test } from 'node:test';
import { logError } from './log';
import { startTest } from './testing';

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
