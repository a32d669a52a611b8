import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens } from '@contract/account';
import { ACTIVITY_TYPE, BANNER_SCREEN, BANNER_SLUG } from '@contract/codes';
import type { Banner, CmsSection, Term } from '@contract/content';
import type { Attachment } from '@contract/files';
import { hindiCondition } from '@contract/rules/conditions';
import { startTest, type TestServer } from '../../testing';

let t: TestServer;
let ana: Tokens;
before(async () => {
  t = await startTest();
  ana = await t.signUp('Ana');
});
after(() => t.close());

const get = async (url: string) => (await t.call(`GET ${url}`, { as: ana })).body;
const isDrawn = async ({ original }: Attachment) =>
  assert.equal((await t.call(`GET /files/${original}`)).headers['content-type'], 'image/png');

test('one page holds every banner that the app looks for', async () => {
  const { results, pagination } = await get('/common/appBanner/search?page=1&size=50&sortBy=id&sortOrder=0');
  assert.equal(results.length, pagination.totalCount);
  const slugs = results.map((banner: Banner) => banner.slug);
  assert.deepEqual(
    Object.values(BANNER_SLUG).filter((slug) => !slugs.includes(slug)),
    [],
  );
  for (const banner of results) await isDrawn(banner.image);
  assert.equal((await t.call('GET /files/art/%2e%2e/banners.ts')).status, 404);
});

test('banners and slides speak the reader’s language, in their pictures as well', async () => {
  const inHindi = async (url: string) =>
    (await t.call(`GET ${url}`, { as: ana, headers: { 'accept-language': 'hi' } })).body.results;
  const isHindi = (text: string) => assert.match(text, /\p{Script=Devanagari}/u);
  for (const { image } of await inHindi('/common/appBanner/search?page=1&size=50')) {
    if (image.name) isHindi(image.name);
    await isDrawn(image);
  }
  const [page] = await inHindi('/cms/page/search?slug=intro-screens-sleep');
  for (const { title, metadata } of page.sections) [title, metadata.ctaText].forEach(isHindi);
});

test('every introduction has slides with pictures', async () => {
  for (const name of [...Object.values(ACTIVITY_TYPE), 'routine', 'ask-an-expert']) {
    const { results } = await get(`/cms/page/search?page=1&size=10&sortBy=id&sortOrder=1&slug=intro-screens-${name}`);
    assert.equal(results.length, 1, name);
    assert.ok(results[0].sections.length >= 2, name);
    for (const { image } of results[0].sections) await isDrawn(image);
  }
  assert.deepEqual((await get('/cms/page/search?slug=nothing')).results, []);
});

test('pages that offer more have their sections, and pictures on all that can be pressed', async () => {
  const { sections } = await get('/cms/page/app-dashboard-get-more');
  const [offers, tiles, closing] = sections;
  assert.deepEqual(
    sections.map(({ slug }: { slug: string }) => slug),
    ['custom_section_1', 'custom_section_2', 'custom_section_3'],
  );
  const expert = await get('/cms/page/ask-an-expert-get-more');
  for (const { image } of [...offers.listItems, ...tiles.listItems, closing, ...expert.sections[0].listItems]) {
    await isDrawn(image);
  }
  assert.equal((await t.call('GET /cms/page/nothing', { as: ana })).status, 404);
});

test('the home screen offers each thing once', async () => {
  const { results: banners } = await get('/common/appBanner/search?page=1&size=50');
  const { sections } = await get('/cms/page/app-dashboard-get-more');
  const offered = [
    ...banners.filter(({ screen }: Banner) => screen === BANNER_SCREEN.BABY_DASHBOARD),
    ...sections.flatMap(({ listItems = [] }: CmsSection) => listItems.map(({ metadata }) => metadata)),
  ].flatMap(({ payload }) => (payload?.module ? [JSON.stringify(payload)] : []));
  assert.ok(offered.length > 5);
  assert.deepEqual(offered, [...new Set(offered)]);
});

test('look-up lists are searched, sorted and paged', async () => {
  const list = async (query: string) => {
    const { results, pagination } = await get(`/common/taxonomy/medical_symptom${query}`);
    return [results.map((term: { slug: string }) => term.slug).join(' '), pagination.totalCount];
  };
  const [all, count] = await list('');
  assert.equal(all.split(' ').length, count);
  assert.deepEqual(await list('?name=NOSE'), ['runny-nose', 1]);
  assert.deepEqual(await list('?page=1&size=2&sortBy=name&sortOrder=0'), ['abnormal-breathing blurry-eyes', count]);
  assert.deepEqual(await list('?page=99&size=10'), ['', count]);
  assert.equal((await t.call('GET /common/taxonomy/nothing', { as: ana })).status, 404);
});

test('symptoms and avatars have pictures, pages of the site open without a key', async () => {
  const terms = async (name: string) => (await get(`/common/taxonomy/${name}`)).results;
  const icons = [
    ...(await terms('medical_symptom')).map(({ slug }: { slug: string }) => `icons/symptoms/${slug}`),
    ...(await terms('teething_symptom')).map(({ slug }: { slug: string }) => `icons/symptoms/teething-${slug}`),
    'avatars/male_001',
    'avatars/female_010',
  ];
  for (const icon of icons) {
    assert.equal((await t.server.inject(`/media/${icon}.png`)).statusCode, 200, icon);
  }
  for (const page of ['/about', '/privacy-policy', '/terms-of-use']) {
    const headers = { 'accept-language': 'hi-IN' };
    assert.match((await t.server.inject(page)).body, /lang="en".*<h1>[A-Z]/s, page);
    assert.match((await t.server.inject({ url: page, headers })).body, /lang="hi".*<h1>.*[ऀ-ॿ]/s, page);
    assert.match((await t.server.inject({ url: `${page}?language=en`, headers })).body, /lang="en"/, page);
  }
});

test('each medical condition has a name in Hindi too, and is found by either', async () => {
  for (const kind of ['medical_condition_children', 'medical_condition_adult']) {
    const { results } = await get(`/common/taxonomy/${kind}`);
    assert.deepEqual(
      results.filter(({ name }: Term) => !hindiCondition(name)),
      [],
    );
    for (const name of ['asth', 'दमा']) {
      const found = await get(`/common/taxonomy/${kind}?name=${encodeURIComponent(name)}&page=1&size=20&sortBy=name`);
      assert.deepEqual(
        found.results.map((term: Term) => term.name),
        ['Asthma'],
      );
    }
  }
});
