import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens } from '@contract/account';
import { PASSWORD } from '../../demo';
import { LIMITS } from '../../http/limits';
import { startTest, type TestServer } from '../../testing';

let t: TestServer;
before(async () => {
  t = await startTest({ trustedProxies: ['loopback'] });
});
after(() => t.close());

type From = { from?: string; cookie?: string; as?: Tokens };
const DAY = 24 * 60;
const HOME = '198.51.100.1';

const call = (line: string, body: object, { from = HOME, cookie = '', as }: From = {}) =>
  t.call(line, { as, body, headers: { 'x-forwarded-for': from, cookie } });
const logIn = (email: string, password: string, caller?: From) =>
  call('POST /user/login', { email, password, device: 1 }, caller);
const askCode = (email: string, caller?: From) => call('POST /user/sendEmailOtp', { email }, caller);
const enterCode = (email: string, otp: number, caller?: From) =>
  call('POST /user/validateEmailOtp', { email, otp }, caller);
/** What a browser keeps of the answer. */
const kept = ({ headers }: { headers: Record<string, unknown> }) => String(headers['set-cookie']).split(';')[0]!;

/** Somebody who has signed in on their device before. */
async function parent(name: string) {
  const { user } = await t.signUp(name);
  const signedIn = await logIn(user.email, PASSWORD);
  return { email: user.email, id: user.id, cookie: kept(signedIn) };
}
const wrongCode = () => (Number(t.code()) + 1) % 10_000;

test('wrong codes are counted over a day, for all accounts and for a whole site of IPv6', async () => {
  const { email, cookie } = await parent('Owner');
  const others = Array.from({ length: 15 }, (_, index) => `owner${index}@example.org`);
  await t.db.rows`insert into users (email, first_name, display_name) select unnest(${others}::text[]), 'O', 'O'`;
  for (const sender of [() => '203.0.113.9', (turn: number) => `2001:db8:1:${turn.toString(16)}::7`]) {
    t.pass(DAY);
    const statuses: number[] = [];
    let turn = 0;
    for (const other of [...others, email]) {
      await askCode(other, { from: sender(turn) });
      for (let tries = 0; tries < 4; tries++) {
        statuses.push((await enterCode(other, wrongCode(), { from: sender(turn++) })).status);
      }
      t.pass(16);
    }
    assert.deepEqual(statuses, [...Array(50).fill(400), ...Array(14).fill(429)], sender(1));
    // A family behind the same address signs in by password, and by code where it did so before.
    assert.equal((await logIn(email, PASSWORD, { from: sender(0) })).status, 201);
    await askCode(email, { from: sender(0) });
    assert.equal((await enterCode(email, Number(t.code()), { from: sender(0) })).status, 429);
    assert.equal((await enterCode(email, Number(t.code()), { from: sender(0), cookie })).status, 201);
  }
});

test('right codes and passwords give their try back, however many families sit behind one address', async () => {
  const from = '203.0.113.20';
  const { email } = await parent('Busy');
  for (let turn = 0; turn < 51; turn++) {
    t.pass(DAY / 60);
    if (turn % 15 === 0) t.pass(DAY); // no mailbox gets more of them in a day
    await askCode(email, { from });
    assert.equal((await enterCode(email, Number(t.code()), { from })).status, 201, `code ${turn}`);
  }
  for (let turn = 0; turn < 11; turn++) assert.equal((await logIn(email, PASSWORD, { from })).status, 201);
});

test('wrong passwords are counted over a day too, and shut nobody out who was here before', async () => {
  const { email, cookie } = await parent('Neighbour');
  const from = '2001:db8:2:1::1';
  let refusedAt = 0;
  for (let tries = 1; !refusedAt; tries++) {
    if (tries % 50 === 0) t.pass(16);
    const { status } = await logIn(`spray${tries}@example.org`, 'Summer1!', { from: `2001:db8:2:${tries % 7}::1` });
    assert.ok([400, 429].includes(status));
    if (status === 429) refusedAt = tries;
  }
  assert.equal(refusedAt, 501);
  assert.equal((await logIn(email, PASSWORD, { from })).status, 429);
  assert.equal((await logIn(email, PASSWORD, { from, cookie })).status, 201);
});

test('whoever knows an address locks its owner out neither by passwords nor by codes', async () => {
  const { email, cookie } = await parent('Target');
  const guess = async (from: string) => (await logIn(email, 'wrong', { from })).status;
  const oneEnemy = [];
  for (let tries = 0; tries < 12; tries++) oneEnemy.push(await guess(`2001:db8:3:${tries}::1`));
  assert.deepEqual(oneEnemy, [...Array(10).fill(400), 429, 429]);
  assert.equal((await logIn(email, PASSWORD)).status, 201, 'on a new phone');
  // Refused tries have used up nothing: it takes ten such enemies to close the account to new devices.
  await t.services.limits.take(LIMITS.passwordsOfAccount, email, 89);
  assert.deepEqual([await guess('192.0.2.1'), await guess('192.0.2.2')], [400, 429]);
  assert.equal((await logIn(email, PASSWORD)).status, 429);
  assert.equal((await logIn(email, PASSWORD, { cookie })).status, 201);

  for (let tries = 0; tries < 11; tries++) {
    if (tries % 5 === 0) await askCode(email, { from: '192.0.2.50' });
    await enterCode(email, wrongCode(), { from: '192.0.2.50' });
  }
  assert.equal((await askCode(email, { cookie })).status, 201);
  assert.equal((await enterCode(email, Number(t.code()))).status, 429);
  assert.equal((await enterCode(email, Number(t.code()), { cookie })).status, 201);
});

test('a device is known to one account, as long as its address and its password stay', async () => {
  const [ana, ben] = [await parent('Ana'), await parent('Ben')];
  for (let tries = 0; tries < 10; tries++) await logIn(ana.email, 'wrong', { from: '192.0.2.60' });
  const isKnown = async (cookie: string) =>
    (await logIn(ana.email, PASSWORD, { from: '192.0.2.60', cookie })).status === 201;
  assert.equal(await isKnown(ana.cookie), true);
  assert.equal(await isKnown(ben.cookie), false);
  assert.equal(await isKnown(ben.cookie.replace(`device-${ben.id}`, `device-${ana.id}`)), false);
  assert.equal(await isKnown(`device-${ana.id}=x.y`), false);
  await t.db.rows`update users set password_hash = null where id = ${ana.id}`;
  assert.equal((await logIn(ana.email, PASSWORD, { from: '192.0.2.60', cookie: ana.cookie })).status, 429);

  // Who signs up with the address of somebody else gets no tries of their own to guess its code.
  const { headers } = await call('POST /user/signup', {
    firstName: 'M',
    email: 'victim@example.org',
    password: PASSWORD,
  });
  const signedIn = await logIn('victim@example.org', PASSWORD);
  assert.deepEqual([headers['set-cookie'], signedIn.headers['set-cookie']], [undefined, undefined]);
});

test('whoever asks for a code leaves the one alone that a parent is typing in', async () => {
  const { email } = await parent('Typing');
  const mails = () => t.services.mails.sent.filter(({ to }) => to === email).length;
  await askCode(email);
  const code = Number(t.code());
  assert.equal((await askCode(email)).status, 201);
  assert.equal(mails(), 1, 'one mail a minute');
  for (let minute = 0; minute < 12; minute++) {
    t.pass(1);
    await askCode(email, { from: '192.0.2.70' });
  }
  assert.equal(mails(), 13);
  assert.equal((await enterCode(email, code)).status, 201);
  t.pass(1);
  await askCode(email);
  assert.notEqual(Number(t.code()), code);
  const flood = [];
  for (let minute = 0; minute < 10; minute++) {
    t.pass(1);
    flood.push((await askCode(email, { from: `192.0.2.${80 + minute}` })).status);
  }
  assert.deepEqual(flood, [...Array(6).fill(201), ...Array(4).fill(429)]);
  assert.equal((await askCode(email)).status, 429, 'nothing is on its way');
});

test('questions for unknown addresses keep nobody behind the same address from signing in', async () => {
  const from = '203.0.113.40';
  const { email } = await parent('Clinic');
  const ask = (tries: number) =>
    call('POST /user/check-user', { email: `who${tries}@example.org`, password: '' }, { from });
  const statuses = [];
  for (let tries = 0; tries < 62; tries++) statuses.push((await ask(tries)).status);
  assert.deepEqual(statuses.slice(59), [400, 429, 429]);
  assert.equal((await logIn(email, PASSWORD, { from })).status, 201);
});

test('what one unproved account writes keeps no other from proving its address', async () => {
  const from = '203.0.113.50';
  const signUp = (email: string, as?: Tokens) =>
    call('POST /user/signup', { firstName: 'New', email, password: PASSWORD }, { from, as });
  const { body: noisy } = await signUp('noisy@example.org');
  const write = () => call('POST /user/user-referral/generate-code', {}, { from, as: noisy });
  for (let calls = 0; calls < 300; calls++) await write();
  assert.equal((await write()).status, 429);
  const { body: quiet } = await signUp('quiet@example.org');
  await askCode('quiet@example.org', { from, as: quiet });
  assert.equal((await enterCode('quiet@example.org', Number(t.code()), { from, as: quiet })).status, 201);

  // Nor do new accounts bring sign-ups of their own.
  await t.services.limits.take(LIMITS.signUps, from, 57);
  const [last, refused] = [await signUp('last@example.org', noisy), await signUp('more@example.org', noisy)];
  assert.deepEqual([last.status, refused.status], [201, 429]);
});
