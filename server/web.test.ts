import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import os from 'node:os';
import path from 'node:path';
import { after, before, test } from 'node:test';
import type { Settings } from './settings';
import { startTest, type TestServer } from './testing';

const SCRIPT = '/_expo/static/js/web/index-0123456789abcdef0123456789abcdef.js';
let appDir: string;
let t: TestServer;
before(async () => {
  appDir = await mkdtemp(path.join(os.tmpdir(), 'wrenfold-app-'));
  await mkdir(path.join(appDir, path.dirname(SCRIPT)), { recursive: true });
  await writeFile(path.join(appDir, SCRIPT), 'console.log("wrenfold")');
  await writeFile(path.join(appDir, `${SCRIPT}.br`), 'packed');
  await writeFile(path.join(appDir, 'index.html'), '<div id="root">');
  t = await startTest({ appDir, iphoneApp: 'TEAM.app.wrenfold', androidApp: 'app.wrenfold AB:CD' });
});
after(async () => {
  await t.close();
  await rm(appDir, { recursive: true });
});

const get = (url: string, headers = {}) => t.server.inject({ url, headers });

test('addresses of the app open its first page, missing files, calls and what was shared do not', async () => {
  for (const [url, status, type] of [
    ['/', 200, 'text/html; charset=utf-8'],
    ['/sleep?baby=1', 200, 'text/html; charset=utf-8'],
    [SCRIPT, 200, 'application/javascript; charset=utf-8'],
    ['/parenting/gone', 404, 'text/html; charset=utf-8'],
    ['/recipes/gone-rcp0', 404, 'text/html; charset=utf-8'],
    ['/hi/baby-names/gone', 404, 'text/html; charset=utf-8'],
    ['/missing.js', 404, 'application/json; charset=utf-8'],
    ['/%2e%2e/%2e%2e/etc/passwd.txt', 404, 'application/json; charset=utf-8'],
    ['/%', 400, 'application/json; charset=utf-8'],
    ['/api/missing', 404, 'application/json; charset=utf-8'],
  ] as const) {
    const { statusCode, headers } = await get(url);
    assert.deepEqual([statusCode, headers['content-type']], [status, type], url);
  }
});

test('phones learn which app opens our links', async () => {
  const { applinks } = (await get('/.well-known/apple-app-site-association')).json();
  assert.deepEqual(applinks.details[0].appIDs, ['TEAM.app.wrenfold']);
  const [{ target }] = (await get('/.well-known/assetlinks.json')).json();
  assert.deepEqual([target.package_name, target.sha256_cert_fingerprints], ['app.wrenfold', ['AB:CD']]);
});

test('scripts travel small and are fetched once, the first page is asked for anew', async () => {
  const { headers: script, body } = await get(SCRIPT, { 'accept-encoding': 'gzip, br' });
  assert.deepEqual([script['content-encoding'], body], ['br', 'packed']);
  assert.match(String(script['cache-control']), /immutable/);
  const { headers } = await get('/');
  assert.equal(headers['cache-control'], 'no-cache');
  assert.equal((await get('/', { 'if-none-match': headers.etag })).statusCode, 304);
});

test('every page says what it may load and who may frame it', async () => {
  for (const [url, sources] of [
    ['/', "default-src 'self'"],
    ['/sleep', "default-src 'self'"],
    ['/privacy-policy', "default-src 'self'"],
    ['/google-sign-in', "default-src 'none'"],
    ['/google-sign-in/chosen', "default-src 'none'"],
  ] as const) {
    const { headers, body } = await get(url);
    const policy = String(headers['content-security-policy']);
    assert.ok(policy.startsWith(`${sources};`), url);
    assert.match(policy, /frame-ancestors '(self|none)'/);
    assert.deepEqual([headers['x-content-type-options'], headers['referrer-policy']], ['nosniff', 'same-origin']);
    const [, script] = /<script>(.*)<\/script>/s.exec(body) ?? [];
    if (script) assert.ok(policy.includes(createHash('sha256').update(script).digest('base64')), url);
  }
});

test('pages say before anything is drawn whether Google is set up', async () => {
  for (const [changes, cookie, status] of [
    [{ standInProvider: false }, 'google=0', 404],
    [{ standInProvider: false, googleClientIds: ['browser'] }, 'google=1', 302],
  ] as [Partial<Settings>, string, number][]) {
    const { server, close } = await startTest({ appDir, ...changes });
    assert.match(String((await server.inject('/')).headers['set-cookie']), new RegExp(`^${cookie};`));
    assert.equal((await server.inject('/google-sign-in?state=1')).statusCode, status);
    await close();
  }
});
