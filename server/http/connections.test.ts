/*
 * Holds the server to its limits on senders and readers over plain TCP sockets, where a test
 * decides byte by byte what is sent and when reading stops. A helper starts a server with the
 * given limits and hands out half-finished calls, whose promise yields all the text received once
 * the socket closes. Limits that a test is not about stand at 60 seconds, so they cannot be what
 * ended the connection. The last test needs no server and works on bare streams.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { writeFile } from 'node:fs/promises';
import net from 'node:net';
import path from 'node:path';
import { PassThrough } from 'node:stream';
import { test } from 'node:test';
import type { Tokens } from '@contract/account';
import { startTest } from '../testing';
import { unreadAnswers } from './connections';

const MB = 1024 * 1024;
/**
 * The boundary matches the one in the upload header, and no closing boundary follows, so the file
 * stays open.
 */
const HEAD = '--cut\r\ncontent-disposition: form-data; name="file"; filename="a.mp4"\r\n\r\n';

async function listening(patience: { body: number; file: number; end: number; reader?: number }) {
  const t = await startTest({ patience: { mail: 0, reader: 60_000, ...patience } });
  const { port } = new URL(await t.server.listen({ host: '127.0.0.1', port: 0 }));
  const ana = await t.signUp('Ana');
  /** Begins a call whose body is still to come. */
  function begin(line: string, headers: Record<string, string>, as: Tokens = ana) {
    // A hang-up may reach the socket as an error, which would end the test run if nobody listened
    // for it.
    const client = net.connect(Number(port), '127.0.0.1').on('error', () => {});
    const all = {
      host: 'localhost',
      'x-api-key': 'wrenfold-app',
      authorization: `Bearer ${as.accessToken}`,
      ...headers,
    };
    const lines = Object.entries(all).map(([name, value]) => `${name}: ${value}\r\n`);
    client.write(`${line} HTTP/1.1\r\n${lines.join('')}\r\n`);
    let answer = '';
    client.on('data', (text) => {
      answer += text;
    });
    const closed = new Promise<string>((done) => client.on('close', () => done(answer)));
    return { client, closed };
  }
  return { t, begin };
}
const upload = { 'content-type': 'multipart/form-data; boundary=cut' };

test('an upload without end is refused at the limit', async () => {
  const { t, begin } = await listening({ body: 60_000, file: 60_000, end: 60_000 });
  // No byte of the body follows, so the refusal has to come from the announced length alone.
  const announced = begin('POST /api/attachment/upload', { ...upload, 'content-length': String(200 * MB) });
  assert.match(await announced.closed, /^HTTP\/1.1 413 /);

  const { client, closed } = begin('POST /api/attachment/upload', { ...upload, 'transfer-encoding': 'chunked' });
  const send = (text: string | Buffer) => {
    // A chunk starts with its length in hex: 1 MB goes out as 100000.
    client.write(`${text.length.toString(16)}\r\n`);
    client.write(text);
    return client.write('\r\n');
  };
  send(HEAD);
  const piece = Buffer.alloc(MB, 'x');
  let sent = 0;
  for (; sent < 150 && !client.destroyed; sent++) {
    // Once the server has hung up no drain comes, so the close has to end the wait too.
    if (!send(piece)) await Promise.race([once(client, 'drain').catch(() => {}), closed]);
  }
  assert.match(await closed, /^HTTP\/1.1 413 /);
  await t.close();
});

test('whoever sends without coming to an end is hung up on', async () => {
  const { t, begin } = await listening({ body: 300, file: 600, end: 60_000 });
  const started = Date.now();
  const slow = [
    begin('POST /api/patient-tracking/patient', { 'content-type': 'application/json', 'content-length': '500' }),
    begin('POST /api/attachment/upload', { ...upload, 'content-length': '500' }),
  ];
  // One byte every 50 ms makes about 12 in 600 ms, far from the 500 announced: bytes that arrive
  // must not prolong the time.
  const trickle = setInterval(() => {
    for (const { client } of slow) if (!client.destroyed) client.write(' ');
  }, 50);
  await Promise.all(slow.map(({ closed }) => closed));
  clearInterval(trickle);
  assert.ok(Date.now() - started >= 600, 'a file has more time');
  await t.close();
});

test('such a connection does not keep the server from stopping', async () => {
  const { t, begin } = await listening({ body: 60_000, file: 60_000, end: 300 });
  const { client } = begin('POST /api/attachment/upload', { ...upload, 'content-length': '5000' });
  client.write(HEAD);
  // Gives the call time to reach the server, so that it is under way when closing starts.
  await new Promise((done) => setTimeout(done, 100));
  const started = Date.now();
  await t.close();
  assert.ok(Date.now() - started < 5000);
});

test('whoever stops reading is hung up on, and a bad line is not', async () => {
  const { t, begin } = await listening({ body: 60_000, file: 60_000, end: 60_000, reader: 400 });
  await writeFile(path.join(t.services.files.folder, 'film.mp4'), Buffer.alloc(40 * MB));
  const [idle, slow] = [begin('GET /files/film.mp4', {}), begin('GET /files/film.mp4', {})];
  idle.client.pause();
  let read = 0;
  // Pausing 2 ms after each piece spreads the film over more than twice the 400 ms limit, yet no
  // single pause comes near it.
  slow.client.on('data', (piece) => {
    read += piece.length;
    if (slow.client.isPaused()) return;
    slow.client.pause();
    setTimeout(() => slow.client.resume(), 2);
  });
  const started = Date.now();
  await new Promise<void>((done) => {
    const look = setInterval(() => {
      if (read < 40 * MB) return;
      clearInterval(look);
      done();
    }, 20);
    slow.client.on('close', () => done());
  });
  assert.ok(Date.now() - started > 800, 'it has taken longer than anybody may stand still');
  assert.ok(read >= 40 * MB);
  // The socket closes only after what had already arrived is read, so reading must go on.
  idle.client.resume();
  assert.ok((await idle.closed).length < 40 * MB);
  await t.close();
});

test('of long answers that one reader leaves unread the oldest gives way', async () => {
  const awaitReader = unreadAnswers(2);
  const answer = () => new PassThrough();
  const [read, oldest, second, third, ofOther] = [answer(), answer(), answer(), answer(), answer()];
  awaitReader('Ana', read);
  // A closed answer no longer counts. If it did, it would be the oldest and be picked in place of
  // the one expected below.
  read.destroy();
  await once(read, 'close');
  for (const one of [oldest, second, third]) awaitReader('Ana', one);
  awaitReader('Ben', ofOther);
  assert.deepEqual(
    [oldest, second, third, ofOther].map(({ destroyed }) => destroyed),
    [true, false, false, false],
  );
});
