import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Tokens } from '@contract/account';
import { MB } from '../foundation/bounds';
import { startTest } from '../testing';
import { LIMITS, senderOf } from './limits';

test('a whole network of IPv6 is one sender', () => {
  for (const [address, sender] of [
    ['203.0.113.7', '203.0.113.7'],
    ['203.0.113.7:5122', '203.0.113.7'],
    ['::ffff:203.0.113.7', '203.0.113.7'],
    ['2001:db8:1:2:3:4:5:6', '2001:db8:1:2::/64'],
    ['2001:0DB8:1:2::9', '2001:db8:1:2::/64'],
    ['2001:db8::9', '2001:db8:0:0::/64'],
    ['[2001:db8::9]:443', '2001:db8:0:0::/64'],
    ['::1', '0:0:0:0::/64'],
    ['unknown', 'unknown'],
  ] as const) {
    assert.equal(senderOf(address), sender, address);
  }
});

test('only a proxy that the settings name may say where a call comes from', async () => {
  for (const [trustedProxies, remoteAddress, isLocked] of [
    [[], '10.0.0.2', true],
    [[], '127.0.0.1', true],
    [['10.0.0.0/8'], '10.0.0.2', false],
    [['10.0.0.0/8'], '192.0.2.1', true],
  ] as const) {
    const t = await startTest({ trustedProxies: [...trustedProxies] });
    const logIn = (sender: string, forwarded: string) =>
      t.server.inject({
        method: 'POST',
        url: '/api/user/login',
        remoteAddress: sender,
        headers: { 'x-api-key': 'wrenfold-app', 'x-forwarded-for': forwarded },
        payload: { email: `${Math.random()}@example.org`, password: 'wrong' },
      });
    const statuses = [];
    // What the client itself writes into the header comes first and never counts.
    for (let tries = 0; tries <= 60; tries++) {
      const { statusCode } = await logIn(remoteAddress, `198.51.100.${tries}, 203.0.113.${tries}`);
      statuses.push(statusCode);
    }
    assert.equal(statuses.at(-1), isLocked ? 429 : 400, `${remoteAddress} behind ${trustedProxies}`);
    await t.close();
  }
});

test('whoever is signed in goes on, whatever others at the same address do', async () => {
  const t = await startTest();
  const ana = await t.signUp('Ana');
  await t.services.limits.take(LIMITS.everything, '127.0.0.1', LIMITS.everything.max);
  const ask = async () => (await t.call('GET /app-status')).status;
  for (let calls = 0; calls < 100 && (await ask()) === 200; calls++);
  assert.equal(await ask(), 429);
  assert.equal((await t.call('GET /user/me', { as: ana })).status, 200);
  const renewed = await t.call('GET /user/refresh-token', { headers: { authorization: `Bearer ${ana.refreshToken}` } });
  assert.equal(renewed.status, 200);
  await t.close();
});

test('no account writes down so much that disks and reminders are full of it', async () => {
  const t = await startTest();
  const ana = await t.signUp('Ana');
  const { id } = await t.addBaby(ana);
  await t.services.limits.take(LIMITS.entries, ana.user.id, LIMITS.entries.max - 1);
  const note = (name: string) =>
    t.call(`POST /patient-tracking/patient/contact-info/${id}`, {
      as: ana,
      body: { type: 'other', subType: name, name },
    });
  const query = 'mutation ($createDTO: PostCreateDTO!) { community_post_add(createDTO: $createDTO) { id } }';
  const createDTO = { title: 'One more', content: 'Is anybody awake?', groupId: 'low-days' };
  const { body } = await t.call('POST /community/graphql', { as: ana, body: { query, variables: { createDTO } } });
  assert.match(body.errors[0].message, /a lot at once/);
  assert.equal((await note('one')).status, 429);
  await t.services.limits.take(LIMITS.devices, ana.user.id, LIMITS.devices.max);
  const device = { uniqueId: 'one more', deviceType: 'android' };
  assert.equal((await t.call('POST /user/devices', { as: ana, body: device })).status, 429);
  await t.close();
});

test('nobody waits for an answer that no phone could read, nor for long ones without end', async () => {
  const t = await startTest();
  const ana = await t.signUp('Ana');
  const { id } = await t.addBaby(ana);
  const notes = 'दवा '.repeat(1200);
  const ingredient = (_: unknown, at: number) => ({
    name: `${at} ${notes}`.slice(0, 200),
    strength: notes.slice(0, 200),
  });
  const medicine = {
    name: 'Mixture',
    isSystemDefined: false,
    notes,
    compositionData: Array.from({ length: 10 }, ingredient),
  };
  const { body: mixture } = await t.call('POST /medicine', { as: ana, body: medicine });
  const hours = Array.from({ length: 24 }, (_, hour) => `${hour}`.padStart(2, '0'));
  const plan = {
    medicineId: mixture.id,
    notes,
    frequency: 'at_regular_intervals',
    timeOfDay: hours.map((hour) => ({ timeOfDay: 'at_specific_time', time: `${hour}:00`, amount: 1 })),
    repeatConfig: {
      isRepeatOn: true,
      freq: 3,
      interval: 1,
      dtstart: '2026-03-10T05:00:00Z',
      until: '2026-03-29T05:00:00Z',
    },
  };
  assert.equal((await t.call(`POST /patient-tracking/btmedicine/${id}`, { as: ana, body: plan })).status, 201);
  const doses = async (until: string) => {
    const range = `startDate=2026-03-10T00:00:00Z&endDate=${until}T00:00:00Z`;
    return (await t.call(`GET /patient-tracking/btmedicine/${id}/medicine-schedule?${range}`, { as: ana })).status;
  };
  assert.deepEqual([await doses('2026-03-11'), await doses('2026-04-01')], [200, 413]);
  // What was refused for its length has been work all the same.
  const call = 'GET /patient-tracking/btmedicine/{patientId}/medicine-schedule';
  t.services.limits.countLong(ana.user.id, call, (LIMITS.long.max - 45) * MB);
  assert.deepEqual([await doses('2026-04-01'), await doses('2026-03-11')], [413, 429]);
  assert.equal((await t.call('GET /user/me', { as: ana })).status, 200);
  await t.close();
});

test('of calls that keep the database busy each account has one at a time', async () => {
  const t = await startTest();
  const [ana, ben] = [await t.signUp('Ana'), await t.signUp('Ben')];
  const run = t.db.rows;
  let [running, most, seconds] = [0, 0, 1.1];
  t.db.rows = async (strings, ...values) => {
    if (!strings[0]!.includes('from notifications')) return run(strings, ...values);
    most = Math.max(most, ++running);
    await run`select pg_sleep(${seconds})`;
    running--;
    return run(strings, ...values);
  };
  const ask = async (as: Tokens) => {
    most = 0;
    await Promise.all(Array.from({ length: 8 }, () => t.call('GET /notification', { as })));
    return most;
  };
  await t.call('GET /notification', { as: ana });
  seconds = 0.01;
  assert.equal(await ask(ana), 1);
  assert.ok((await ask(ben)) > 1);
  await t.close();
});

test('nobody has PDFs drawn without end, of whatever', async () => {
  const t = await startTest();
  const ana = await t.signUp('Ana');
  const { id } = await t.addBaby(ana);
  await t.services.limits.take(LIMITS.charts, ana.user.id, LIMITS.charts.max - 2);
  const draw = async (which: string) =>
    (await t.call(`GET /patient-tracking/activity/download/${which}/${id}`, { as: ana })).status;
  const statuses = [];
  for (const which of ['growth-chart', 'vaccination-schedule', 'growth-chart', 'vaccination-schedule'])
    statuses.push(await draw(which));
  assert.deepEqual(statuses, [200, 200, 429, 429]);
  await t.close();
});
