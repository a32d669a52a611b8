import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTest } from './testing';

test('the mails of the demonstration show themselves to this computer alone', async () => {
  const t = await startTest();
  const near = { remoteAddress: '127.0.0.1', headers: { host: 'localhost:8080', origin: 'https://other.example' } };
  for (const [request, status] of [
    [near, 200],
    [{ ...near, remoteAddress: '::1' }, 200],
    [{ ...near, remoteAddress: '192.168.1.20' }, 404],
    [{ ...near, headers: { host: 'rebound.example:8080' } }, 404],
    [{ ...near, headers: { ...near.headers, 'x-forwarded-for': '198.51.100.1' } }, 404],
  ] as const) {
    const { statusCode, headers } = await t.server.inject({ url: '/dev/mails', ...request });
    assert.equal(statusCode, status, JSON.stringify(request));
    if (status === 200) assert.equal(headers['access-control-allow-origin'], undefined);
  }
  await t.close();
  const withMailboxes = await startTest({ smtpUrl: 'smtp://127.0.0.1:1' });
  assert.equal((await withMailboxes.server.inject('/dev/mails')).statusCode, 404);
  await withMailboxes.close();
});
