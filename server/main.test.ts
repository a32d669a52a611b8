import assert from 'node:assert/strict';
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, rm, symlink } from 'node:fs/promises';
import net from 'node:net';
import os from 'node:os';
import path from 'node:path';
import { after, before, test } from 'node:test';
import { PASSWORD } from './demo';
import { NEWBORN } from './testing';

let folder: string;
let port: number;
let running: ChildProcess;

async function freePort() {
  const probe = net.createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port } = probe.address() as net.AddressInfo;
  probe.close();
  return port;
}

const launch = (changes = {}) =>
  spawn(process.execPath, ['--import', 'tsx', path.join(import.meta.dirname, 'main.ts')], {
    env: {
      ...process.env,
      PORT: String(port),
      HOST: '127.0.0.1',
      DATA_DIR: folder,
      DATABASE_URL: '',
      DEMO: '1',
      ...changes,
    },
    stdio: ['ignore', 'pipe', 'pipe'],
  });

async function start() {
  running = launch();
  let output = '';
  running.stderr!.on('data', (text) => {
    output += text;
  });
  for await (const text of running.stdout!) if (String(text).includes('ready')) return;
  throw new Error(output);
}

async function call(
  line: string,
  { token, body, headers }: { token?: string; body?: BodyInit; headers?: object } = {},
) {
  const [method, url] = line.split(' ');
  const response = await fetch(`http://127.0.0.1:${port}/api${url}`, {
    method,
    body,
    headers: {
      'x-api-key': 'wrenfold-app',
      'content-type': 'application/json',
      ...(token ? { authorization: `Bearer ${token}` } : {}),
      ...headers,
    },
  });
  return { status: response.status, body: (await response.json()) as any };
}
const signIn = async (email: string) =>
  (await call('POST /user/login', { body: JSON.stringify({ email, password: PASSWORD }) })).body.accessToken as string;

before(async () => {
  folder = await mkdtemp(path.join(os.tmpdir(), 'wrenfold-test-'));
  port = await freePort();
  await start();
});
after(async () => {
  running.kill('SIGKILL');
  await rm(folder, { recursive: true, force: true });
});

test('every answered write survives kill -9', async () => {
  const token = await signIn('ana@example.org');
  const answered: string[] = [];
  const write = async () => {
    for (;;) {
      const { body } = await call('POST /patient-tracking/patient', { token, body: JSON.stringify(NEWBORN) });
      answered.push(body.id);
      if (answered.length === 40) running.kill('SIGKILL');
    }
  };
  await Promise.allSettled([write(), write(), write()]);
  assert.ok(answered.length >= 40);
  await start();
  const { body: babies } = await call('GET /patient-tracking/patient', { token });
  const found = new Set(babies.map((baby: any) => baby.id));
  assert.deepEqual(
    answered.filter((id) => !found.has(id)),
    [],
  );
  assert.ok(
    babies.every((baby: any) => baby.accessType),
    'no baby without its parent',
  );
});

test('nonsense and floods are refused, and the server goes on', async () => {
  const token = await signIn('ana@example.org');
  const flood = Buffer.alloc(50 * 1024 * 1024, 'x');
  for (const [body, headers, status] of [
    ['{"firstName": ', {}, 400],
    ['[1, 2', {}, 400],
    ['"text"', {}, 400],
    ['{"firstName": "\\u0000", "gender": "male", "dob": "2026-01-05T10:20:30.000Z"}', {}, 400],
    ['<a/>', { 'content-type': 'text/xml' }, 415],
  ] as const) {
    const refused = await call('POST /patient-tracking/patient', { token, body, headers });
    assert.deepEqual([refused.status, refused.body.status], [status, status], body);
    assert.ok(refused.body.message.message);
  }
  // The server may hang up on a flood before it has heard it all.
  const refused = await call('POST /patient-tracking/patient', { token, body: flood }).catch(() => ({ status: 413 }));
  assert.equal(refused.status, 413);
  assert.equal((await call('GET /user/me', { token })).status, 200);
});

test('a second server on the same data gives way, whatever way it takes there', async () => {
  const other = await mkdtemp(path.join(os.tmpdir(), 'wrenfold-test-'));
  await symlink(folder, path.join(other, 'data'));
  // A port of its own: only the data are the same.
  const second = launch({ PORT: '0', DATA_DIR: path.join(other, 'data'), TMPDIR: other });
  try {
    const [code] = await once(second, 'exit', { signal: AbortSignal.timeout(20_000) });
    assert.equal(code, 1);
  } finally {
    second.kill('SIGKILL');
    await rm(other, { recursive: true });
  }
  assert.equal((await call('GET /app-status')).status, 200);
});

test('a server without its database says what is wrong with it, and no password', async () => {
  const lost = launch({ PORT: '0', DATABASE_URL: 'postgres://ana:secret@127.0.0.1:1/wrenfold' });
  let said = '';
  lost.stderr!.on('data', (text) => {
    said += text;
  });
  const [code] = await once(lost, 'close', { signal: AbortSignal.timeout(60_000) });
  assert.equal(code, 1);
  assert.match(said, /^The database is away: .*ECONNREFUSED/);
  assert.ok(!said.includes('secret'));
});

test('a server says at its start what is missing', async () => {
  const bare = launch({
    ...{ PORT: '0', DATA_DIR: 'memory', DEMO: '0', MAIL_FROM: '' },
    ...{ APP_DIR: path.join(folder, 'nothing'), SMTP_URL: 'smtp://127.0.0.1:1' },
  });
  let said = '';
  bare.stderr!.on('data', (text) => {
    said += text;
  });
  for await (const text of bare.stdout!) if (String(text).includes('ready')) break;
  bare.kill('SIGKILL');
  assert.match(said, /npm run build.*MAIL_FROM/s);
});

test('SIGTERM finishes running calls and exits with 0', async () => {
  const token = await signIn('ben@example.org');
  const events = await fetch(`http://127.0.0.1:${port}/api/events`, { headers: { authorization: `Bearer ${token}` } });
  const last = signIn('ana@example.org');
  await new Promise((resolve) => setTimeout(resolve, 20)); // its password is being checked
  running.kill('SIGTERM');
  assert.ok(await last);
  const [code] = await once(running, 'exit');
  assert.equal(code, 0);
  assert.match(await events.text(), /^event: app-status/);
});
