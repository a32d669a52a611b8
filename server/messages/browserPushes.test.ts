import assert from 'node:assert/strict';
import { createECDH, randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { createServer } from 'node:http';
import { Agent, get } from 'node:https';
import { createRequire } from 'node:module';
import { type AddressInfo, connect } from 'node:net';
import { after, before, test } from 'node:test';
import { startTest, type TestServer } from '../testing';

const ece = createRequire(import.meta.url)('http_ece'); // it has no types

/** As a browser makes them. */
const [keys, secret] = [createECDH('prime256v1'), randomBytes(16)];
const p256dh = keys.generateKeys('base64url');
const subscriptionAt = (endpoint: string) =>
  JSON.stringify({ endpoint, expirationTime: null, keys: { p256dh, auth: secret.toString('base64url') } });

const received: { address: string; ttl?: string; message: any }[] = [];
let status = 201;
const service = createServer(async (request, response) => {
  const chunks = [];
  for await (const chunk of request) chunks.push(chunk);
  const options = { version: 'aes128gcm', privateKey: keys, authSecret: secret };
  const message = JSON.parse(ece.decrypt(Buffer.concat(chunks), options).toString());
  const { host, ttl } = request.headers;
  received.push({ address: `${host}${request.url}`, ttl: ttl as string, message });
  response.writeHead(status).end(() => service.emit('received'));
});

let t: TestServer;
let port: number;
let outside: Agent;
before(async () => {
  await once(service.listen(0, '127.0.0.1'), 'listening');
  port = (service.address() as AddressInfo).port;
  t = await startTest({ publicUrl: 'https://app.example.org' });
  const { browsers } = t.services.events;
  outside = browsers.agent;
  browsers.agent = Object.assign(new Agent(), { createConnection: () => connect(port, '127.0.0.1') });
});
after(async () => {
  await t.close();
  service.close();
});

test('a closed page is reached by the push service of its browser, until that has forgotten it', async () => {
  const finn = await t.signUp('Finn');
  const device = { uniqueId: 'browser', deviceType: 'web', deviceToken: subscriptionAt('https://push.example/finn') };
  await t.call('POST /user/devices', { as: finn, body: device, headers: { 'accept-language': 'hi' } });
  const isKnown = () => t.db.row`select unique_id from devices where push_token = ${device.deviceToken}`;
  async function call(activityType: string) {
    const payload = { module: 'patient-tracking-activity', activityType };
    const arrival = once(service, 'received');
    const title: [string, string] = ['Drops for Mia', 'मिया की दवा'];
    await t.services.events.push([finn.user.id], { title, action: 'open_module_details', payload });
    await arrival;
  }
  await call('medicine');
  const { id, ...inbox } = (await t.call('GET /notification', { as: finn })).body.results[0];
  assert.equal(inbox.title, 'Drops for Mia');
  const data = { action: 'open_module_details', payload: JSON.stringify(inbox.payload) };
  assert.deepEqual(received, [
    { address: 'push.example/finn', ttl: '1800', message: { id, notification: { title: 'मिया की दवा' }, data } },
  ]);
  assert.ok(await isKnown());
  status = 410;
  await call('vaccination');
  while (await isKnown()) await new Promise(setImmediate);
  assert.equal(received[1]!.ttl, '86400');
});

test('whoever names an address has nobody called but push services', async (context) => {
  context.mock.method(console, 'error', () => {});
  const { browsers } = t.services.events;
  const message = { notification: { title: '' }, data: { action: 'open_app', payload: '{}' } } as const;
  received.length = 0;
  for (const endpoint of [
    'http://push.example/',
    'https://push.example:8443/',
    'https://127.0.0.1/',
    'https://0x7f.1/',
    'https://[::1]/',
    'https://app.example.org/',
    'https://app.example.org./',
    'nonsense',
  ])
    await browsers.send(subscriptionAt(endpoint), message);
  await browsers.send(subscriptionAt('https://push.example/'), message);
  assert.deepEqual(
    received.map(({ address }) => address),
    ['push.example/'],
  );
  await assert.rejects(once(get({ host: 'localhost', port, agent: outside }), 'response'), /No push service/);
});
