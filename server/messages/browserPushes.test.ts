import assert from 'node:assert/strict';
import { createECDH, randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { createServer } from 'node:http';
import { Agent } from 'node:https';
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
before(async () => {
  await once(service.listen(0, '127.0.0.1'), 'listening');
  port = (service.address() as AddressInfo).port;
  t = await startTest();
  const { browsers } = t.services.events;
  browsers.agent = Object.assign(new Agent(), { createConnection: () => connect(port, '127.0.0.1') });
});
after(async () => {
  await t.close();
  service.close();
});

test('a closed page is reached by the push service of its browser, until that has forgotten it', async () => {
  const finn = await t.signUp('Finn');
  const device = {
    uniqueId: 'browser',
    deviceType: 'web',
    deviceToken: subscriptionAt('https://fcm.googleapis.com/finn'),
  };
  await t.call('POST /user/devices', { as: finn, body: device, headers: { 'accept-language': 'hi' } });
  const isKnown = () => t.db.row`select unique_id from devices where push_token = ${device.deviceToken}`;
  const payload = { module: 'routine' };
  async function call(goodFor?: number) {
    const arrival = once(service, 'received');
    const title: [string, string] = ['Drops for Mia', 'मिया की दवा'];
    await t.services.events.push([finn.user.id], { title, action: 'open_module_details', payload, goodFor });
    await arrival;
  }
  await call(30 * 60_000);
  const { id, ...inbox } = (await t.call('GET /notification', { as: finn })).body.results[0];
  assert.equal(inbox.title, 'Drops for Mia');
  const data = { action: 'open_module_details', payload: JSON.stringify(inbox.payload) };
  assert.deepEqual(received, [
    { address: 'fcm.googleapis.com/finn', ttl: '1800', message: { id, notification: { title: 'मिया की दवा' }, data } },
  ]);
  assert.ok(await isKnown());
  status = 410;
  await call();
  while (await isKnown()) await new Promise(setImmediate);
  assert.equal(received[1]!.ttl, String(7 * 24 * 3600));
});

test('a visit is told of an hour ahead though the app is closed, and not after it has begun', async () => {
  const vera = await t.signUp('Vera');
  const baby = await t.addBaby(vera, { firstName: 'Noa' });
  const device = {
    uniqueId: 'vera',
    deviceType: 'web',
    deviceToken: subscriptionAt('https://fcm.googleapis.com/vera'),
  };
  await t.call('POST /user/devices', { as: vera, body: device });
  const startDate = new Date(t.services.settings.now().getTime() + 90 * 60_000).toISOString();
  const visit = { patientId: baby.id, startDate, reasonForVisit: 'checkup', visitType: 'checkup' };
  const body = { ...visit, repeatConfig: { isRepeatOn: false } };
  assert.equal((await t.call('POST /patient-tracking/appointment', { as: vera, body })).status, 201);
  received.length = 0;
  status = 201;
  t.pass(30);
  const arrival = once(service, 'received');
  await t.everyMinute();
  await arrival;
  const [{ ttl, message }] = received as [(typeof received)[0]];
  assert.deepEqual([message.notification.title, ttl], ['Noa: check-up in an hour', '1800']);
});

test('only the services of browsers are called, whatever address somebody names', async () => {
  const mallory = await t.signUp('Mallory');
  const register = async (deviceToken: string) => {
    const device = { uniqueId: deviceToken, deviceType: 'web', deviceToken };
    return (await t.call('POST /user/devices', { as: mallory, body: device })).body.isReached;
  };
  for (const endpoint of [
    'http://fcm.googleapis.com/',
    'https://fcm.googleapis.com:8443/',
    'https://fcm.googleapis.com@127.0.0.1/',
    'https://fcm.googleapis.com.example.org/',
    'https://127.0.0.1/https://fcm.googleapis.com/',
    'https://[::1]/',
  ])
    assert.equal(await register(subscriptionAt(endpoint)), false, endpoint);
  assert.equal(await register('nonsense'), false);
  const unreadable = JSON.stringify({ endpoint: 'https://web.push.apple.com/', keys: { p256dh: 'x', auth: 'y' } });
  await register(unreadable);
  assert.equal(await register(subscriptionAt('https://web.push.apple.com/mallory')), true);
  received.length = 0;
  status = 201;
  const arrival = once(service, 'received');
  await t.services.events.push([mallory.user.id], { title: 'Hello', action: 'open_app', payload: {} });
  await arrival;
  const known = () => t.db.rows`select 1 from devices where user_id = ${mallory.user.id} and push_token is not null`;
  while ((await known()).length > 1) await new Promise(setImmediate); // nobody tries the others again
  assert.deepEqual(
    received.map(({ address }) => address),
    ['web.push.apple.com/mallory'],
  );
});
