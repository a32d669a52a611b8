import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { askDesk, DeskError } from './desk';
import { startTest, type TestServer } from './testing';

let t: TestServer;
before(async () => {
  t = await startTest();
});
after(() => t.close());

test('support changes a date of birth, and what hangs on it follows', async () => {
  const ana = await t.signUp('Ana');
  const atBirthGrowthDetails = { height: 50, heightUnit: 'cm', weight: 3.4, weightUnit: 'kg' };
  const baby = await t.addBaby(ana, { dob: '2026-01-05T10:20:30.000Z', atBirthGrowthDetails });
  await t.addBaby(ana, { firstName: 'Leo' });
  const said = await askDesk(t.services, ['birth', 'Ana@example.org', 'mia', '2025-11-30']);
  assert.match(said, /2025-11-30/);
  const { body } = await t.call(`GET /patient-tracking/patient/${baby.id}`, { as: ana });
  assert.equal(body.dob, '2025-11-30T10:20:00.000Z');
  const growth = await t.call(`POST /patient-tracking/activity/${baby.id}/search`, {
    as: ana,
    body: { activityType: 'growth' },
  });
  assert.deepEqual(
    growth.body.results.map(({ startDate }: { startDate: string }) => startDate),
    [body.dob],
  );

  for (const words of [
    ['birth', 'ana@example.org', 'Mia', '2027-01-01'],
    ['birth', 'ana@example.org', 'Mia', '30.11.2025'],
    ['birth', 'ana@example.org', 'Zoe', '2025-11-30'],
    ['birth', 'ana@example.org'],
    ['constructor'],
  ]) {
    await assert.rejects(askDesk(t.services, words), DeskError, words.join(' '));
  }
});

test('no two areas have a command of the same name', () => {
  const names = t.services.features.flatMap(({ desk }) => Object.keys(desk?.commands ?? {}));
  assert.deepEqual([...new Set(names)], names);
});

test('the desk answers this computer alone, and no page of another site', async () => {
  const ask = (words: string[], headers = {}, remoteAddress = '127.0.0.1') =>
    t.server.inject({
      method: 'POST',
      url: '/desk',
      payload: { words },
      headers: { host: 'localhost:8080', ...headers },
      remoteAddress,
    });
  assert.match((await ask([])).json().text, /birth PARENT BABY DATE/);
  assert.equal((await ask(['nonsense'])).json().isRefused, true);
  assert.equal((await ask([], {}, '192.168.1.7')).statusCode, 404);
  assert.equal((await ask([], { 'x-forwarded-for': '192.168.1.7' })).statusCode, 404);
  assert.equal((await ask([], { host: 'evil.example' })).statusCode, 404);
  assert.equal((await ask([], { origin: 'https://evil.example' })).statusCode, 404);
});
