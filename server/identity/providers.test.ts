import assert from 'node:assert/strict';
import { test } from 'node:test';
import { readSettings } from '../settings';
import { identify } from './providers';

const settings = readSettings({ NODE_ENV: 'test', GOOGLE_CLIENT_IDS: 'wrenfold' });
const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const TOKEN = [part({ alg: 'RS256', kid: 'one' }), part({ sub: '7', email: 'ana@example.org' }), 'c2lnbmVk'].join('.');

test('a sign-in that fails by its provider is named in the log, one that is false is not', async (context) => {
  const logged = context.mock.method(console, 'error', () => {});
  const fetched = context.mock.method(globalThis, 'fetch', async () => Response.json({ keys: [] }));
  for (const token of ['nonsense', TOKEN]) await assert.rejects(identify(settings, 'google', token));
  assert.equal(logged.mock.callCount(), 0);

  fetched.mock.mockImplementation(() => Promise.reject(new TypeError('fetch failed')));
  await assert.rejects(identify(settings, 'apple', TOKEN));
  assert.equal(logged.mock.callCount(), 0, 'nobody has set it up');
  const withApple = readSettings({ NODE_ENV: 'test', APPLE_CLIENT_IDS: 'wrenfold' });
  await assert.rejects(identify(withApple, 'apple', TOKEN));
  assert.match(logged.mock.calls[0]!.arguments[0], /apple.*fetch failed/s);
});
