import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens, User } from '@contract/account';
import type { Baby } from '@contract/babies';
import { FAQ_MODULE, PUSH_MODULE } from '@contract/codes';
import type { Banner } from '@contract/content';
import { askDesk } from '../../desk/desk';
import { startTest, type TestServer } from '../../testing';

let t: TestServer;
let ana: Tokens & { user: User };
let baby: Baby;
before(async () => {
  t = await startTest({ demo: false });
  ana = await t.signUp('Ana');
  baby = await t.addBaby(ana);
});
after(() => t.close());

const get = async (url: string) => (await t.call(`GET ${url}`, { as: ana })).body;

/** All that leads to a doctor who answers. */
async function ways() {
  const question = {
    ...{ patientId: baby.id, specialityId: 'pediatrician', symptoms: ['fever'], medicalHistory: ['none'], images: [] },
    description: 'She has 39.2 and drinks little.',
  };
  const banners: Banner[] = (await get('/common/appBanner/search?page=1&size=50')).results;
  const modules: { module: string }[] = await get('/cms/faq/modules');
  const kivo = await t.call('POST /ask-wfd/ask', { as: ana, body: { question: 'How do I ask a doctor a question?' } });
  return {
    specialities: (await get('/consultation/specialities')).length > 0,
    asked: (await t.call('POST /consultation', { as: ana, body: question })).status === 201,
    banners: banners.some(({ payload }) => payload?.module === PUSH_MODULE.ASK_AN_EXPERT),
    topic: modules.some(({ module }) => module === FAQ_MODULE.ASK_EXPERT),
    answers: (await get('/cms/faq/search?name=prescription%20doctor%20sent')).results.length > 0,
    kivo: /four short pages/.test(kivo.body),
  };
}

test('nothing leads to doctors before the desk has named one', async () => {
  const all = (is: boolean) => ({ specialities: is, asked: is, banners: is, topic: is, answers: is, kivo: is });
  assert.deepEqual(await ways(), all(false));
  await t.signUp('Rao');
  await askDesk(t.services, ['doctor', 'rao@example.org', 'pediatrician']);
  assert.deepEqual(await ways(), all(true));
});

test('nobody is offered the doctors of the directory, who are invented', async () => {
  const ask = async (line: string, body?: object) => {
    const headers = { 'x-api-key': t.services.settings.directoryKey };
    return (await t.call(line.replace(' ', ' /healthcare/doctor/'), { as: ana, body, headers })).body;
  };
  assert.deepEqual(await ask('GET healthcare-facility/getAllCities'), []);
  for (const body of [{}, { city: 'pune' }]) assert.deepEqual((await ask('POST search', body)).results, []);
});
