import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens } from '@contract/account';
import { PASSWORD } from '../demo';
import { startTest, type TestServer } from '../testing';

let t: TestServer;
let ana: Tokens;
before(async () => {
  t = await startTest();
  ana = await t.signUp('Ana');
});
after(() => t.close());

const phone = { uniqueId: 'phone', deviceType: 'ios' };
const deep = `${'['.repeat(20_000)}${']'.repeat(20_000)}`;
const form = (boundary = '') => ({ 'content-type': `multipart/form-data${boundary}` });

test('nonsense is refused as such, in whatever form it comes', async () => {
  const invitation = (patientId: string) =>
    `{"patientId": ${patientId}, "relation": "x", "accessType": "guardian", "userDTO": {"name": "x", "email": "x@y.zz"}}`;
  const token = Array.from({ length: 3900 }, (_, index) => String.fromCharCode(33 + ((index * index) % 90))).join('');
  for (const [line, raw, status, headers] of [
    ['POST /attachment/upload', 'x', 400, form()],
    ['POST /attachment/upload', '--cut\r\ncontent-disp', 400, form('; boundary=cut')],
    ['POST /user/devices', JSON.stringify({ ...phone, model: { toString: 1 } }), 400],
    ['POST /user/devices', `{"uniqueId": "phone", "deviceType": "ios", "model": ${deep}}`, 400],
    ['POST /user/devices', JSON.stringify({ ...phone, apiLevel: { valueOf: 1 } }), 200],
    ['POST /user/devices', JSON.stringify({ ...phone, deviceToken: token }), 400],
    ['POST /community/graphql', `{"query": "{ __typename }", "variables": {"x": ${deep}}}`, 400],
    ['POST /patient-tracking/patient/patient-access', invitation('{"toString": 1}'), 403],
    ['POST /patient-tracking/patient/patient-access', invitation(deep), 403],
  ] as const) {
    const reply = await t.call(line, { as: ana, raw, headers });
    assert.equal(reply.status, status, `${line} ${raw.slice(0, 100)}`);
  }
});

test('a call that meets the end of its session is refused or ignored', async () => {
  const log = await t.signUp('Leaving');
  const email = log.user.email;
  const signIn = async (): Promise<Tokens> =>
    (await t.call('POST /user/login', { body: { email, password: PASSWORD } })).body;
  for (const [line, body] of [
    ['POST /user/devices', phone],
    ['POST /user/devices/add', phone],
    ['POST /user/changePassword', { email, oldPassword: PASSWORD, newPassword: PASSWORD.repeat(2) }],
  ] as const) {
    const as = await signIn();
    const [, met] = await Promise.all([t.call('POST /user/logout-mobile', { as }), t.call(line, { as, body })]);
    assert.ok([200, 401].includes(met.status), `${line}: ${met.status}`);
  }
  const as = await signIn();
  const body = { email, oldPassword: PASSWORD, newPassword: PASSWORD.repeat(2) };
  const [met] = await Promise.all([
    t.call('POST /user/changePassword', { as, body }),
    t.call('DELETE /user', { as, body: { reasonForDelete: '' } }),
  ]);
  assert.equal(met.status, 401);
});
