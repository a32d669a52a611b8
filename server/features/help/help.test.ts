import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens } from '@contract/account';
import { FAQ_MODULE } from '@contract/codes';
import type { Faq, FaqModule, FaqSubModule } from '@contract/help';
import { startTest, type TestServer } from '../../testing';

let t: TestServer;
let ana: Tokens;
before(async () => {
  t = await startTest();
  ana = await t.signUp('Ana');
});
after(() => t.close());

const get = async (url: string, language = 'en') =>
  (await t.call(`GET /cms/faq/${url}`, { as: ana, headers: { 'accept-language': language } })).body;
const search = async (query: Record<string, string>, language?: string) =>
  get(`search?${new URLSearchParams(query)}`, language);
const idsOf = ({ results }: { results: Faq[] }) => results.map(({ id }) => id);

test('each part of the help centre has its questions, in both languages', async () => {
  const modules: FaqModule[] = await get('modules');
  assert.deepEqual(modules.map(({ module }) => module).sort(), Object.values(FAQ_MODULE).sort());
  for (const { module } of modules) {
    const topics: FaqSubModule[] = await get(`${encodeURIComponent(module)}/sub-modules`, 'hi');
    for (const { subModule, title } of topics) {
      assert.match(title, /\p{Script=Devanagari}|Kivo/u);
      assert.ok((await search({ module, subModule })).pagination.totalCount > 1, `${module}, ${subModule}`);
    }
  }
  assert.deepEqual(await get('nothing/sub-modules'), []);
});

test('the menu of an activity finds its questions by its own word', async () => {
  const module = FAQ_MODULE.ACTIVITY_TRACKING;
  for (const subModule of ['diaper-change', 'Diaper Change']) {
    assert.equal(idsOf(await search({ module, subModule }))[0], 'diaper-wet-and-dirty');
  }
  assert.deepEqual(idsOf(await search({ module: FAQ_MODULE.MEMORIES, subModule: 'sleep' })), []);
});

test('a search finds all its words, wherever they stand', async () => {
  const found = idsOf(await search({ name: 'TIMER  forgot' }));
  assert.ok(found.includes('sleep-timer-forgotten') && found.includes('nursing-timer-forgotten'));
  assert.deepEqual(idsOf(await search({ name: '100%_' })), []);
  const photos = idsOf(await search({ name: 'फ़ोटो' }, 'hi'));
  assert.ok(photos.length);
  assert.deepEqual(idsOf(await search({ name: 'फोटो' }, 'hi')), photos);
  assert.deepEqual(idsOf(await search({ name: 'timer', category: 'Payment' })), []);
});

test('a long list comes in pages, the most useful first', async () => {
  const page = (number: string) =>
    search({ module: 'General Inquiry', subModule: 'General', page: number, size: '20' });
  const pages = [await page('1'), await page('2'), await page('3')];
  assert.deepEqual(
    pages.map(({ results }) => results.length),
    [20, 20, 6],
  );
  assert.equal(new Set(pages.flatMap(idsOf)).size, pages[0].pagination.totalCount);
});

test('one answer can be asked for by itself, and its steps are a list', async () => {
  const faq: Faq = await get('forgotten-password');
  assert.match(faq.content, /^<p>Set a new one.*<ol><li>On the page.*<\/ol><p>All other devices/s);
  assert.equal(faq.topic, 'General questions');
  assert.match((await get('forgotten-password', 'hi')).title, /पासवर्ड/);
  assert.equal((await t.call('GET /cms/faq/nothing', { as: ana })).status, 404);
});

test('nobody reads about signing in with Google where that cannot be done', async () => {
  const about = { name: 'signed up with Google' };
  assert.deepEqual(idsOf(await search(about)), ['google-and-email']);
  t.services.settings.standInProvider = false;
  assert.deepEqual(idsOf(await search(about)), []);
  t.services.settings.standInProvider = true;
});
