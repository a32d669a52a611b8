import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import type { Tokens } from '@contract/account';
import { feverFrom } from '@contract/rules/temperature';
import { readArticle, readGuide } from '../../content/articles';
import { startTest, type TestServer } from '../../testing';

let t: TestServer;
let ana: Tokens;
let ben: Tokens;
before(async () => {
  t = await startTest();
  [ana, ben] = [await t.signUp('Ana'), await t.signUp('Ben')];
});
after(() => t.close());

const ask = (query: string, variables = {}, as = ana, language?: string) =>
  t.graphql('/cms', as, query, variables, language);
const search = (searchDTO: object) =>
  ask(
    `query Cms_getAllArticles($searchDTO: ArticleSearchDTO!) { cms_article_search(searchDTO: $searchDTO) {
      results { id slug title viewCount image { name thumbnailSmall } primaryCategory { slug } } pagination { totalCount currentPage } } }`,
    {
      searchDTO: {
        page: 1,
        size: 20,
        sortBy: 'updatedDate',
        sortOrder: 1,
        categories: [],
        ids: [],
        tags: [],
        ...searchDTO,
      },
    },
  );
const favourites = async (as: Tokens) =>
  (await ask('{ cms_article_favourites_getByUser(page: 1, size: 100) { results { slug } } }', {}, as)).results.map(
    ({ slug }: { slug: string }) => slug,
  );

test('what is meant for the age of a child comes first', async () => {
  const first = async (month: number) => (await search({ month, size: 10 })).results.map(({ slug }: any) => slug);
  const newborn = await first(0);
  assert.ok(newborn.includes('umbilical-cord-care') && !newborn.includes('cows-milk'), newborn.join());
  assert.ok((await first(5)).includes('starting-solid-food'));
  assert.equal((await first(200)).includes('umbilical-cord-care'), false);
});

test('every article and guide of ours can be read, and has a picture that opens', async () => {
  const { results, pagination } = await search({ size: 500 });
  assert.ok(pagination.totalCount >= 99);
  const pictures = new Set<string>(results.map((article: any) => article.image.thumbnailSmall));
  for (const picture of pictures) assert.equal((await t.call(`GET /files/${picture}`)).status, 200, picture);
  const { children } = await ask(
    '{ cms_articleCategory_getBySlug(slug: "parenting-guides") { children { slug name image { thumbnailLarge } } } }',
  );
  assert.equal(children.length, 6);
  for (const { slug } of children) {
    const page = await ask('query ($slug: String!) { cms_page_getBySlug(slug: $slug) { articles { id } sections } }', {
      slug: `parenting-guides/${slug}`,
    });
    const ids = page.articles.map(({ id }: { id: string }) => id);
    assert.ok(page.sections.every((section: any) => section.articleIds.every((id: string) => ids.includes(id))));
  }
});

test('a search joins categories, ids and tags, and its pages never repeat an article', async () => {
  const whole = await search({ categories: ['child-development'], size: 500 });
  const pages = await Promise.all([1, 2, 3].map((page) => search({ categories: ['child-development'], page })));
  assert.deepEqual(
    pages.flatMap((page) => page.results.map(({ id }: { id: string }) => id)),
    whole.results.map(({ id }: { id: string }) => id),
  );
  const cases: [object, string[]][] = [
    [{ ids: ['colic', 'fever'] }, ['colic', 'fever']],
    [{ ids: ['colic', 'fever'], categories: ['health-nutrition'] }, ['fever']],
    [{ ids: ['colic', 'fever'], tags: ['colic'] }, ['colic']],
    [{ ids: ['colic'], categories: ['parenting-guides'] }, ['colic']],
    [{ ids: ['constructor'] }, []],
  ];
  for (const [wanted, slugs] of cases) {
    const found = (await search(wanted)).results.map(({ slug }: { slug: string }) => slug);
    assert.deepEqual(found.sort(), slugs, JSON.stringify(wanted));
  }
});

test('an article is told in the language of its reader, and who reads it is counted', async () => {
  const query = '{ cms_article_getBySlug(slug: "colic") { title content viewCount } }';
  assert.match((await ask(query)).content, /^<p>If your baby.*<h2>What it looks like<\/h2>.*<ul><li>/s);
  const inHindi = await ask(query, {}, ben, 'hi');
  assert.match(inHindi.title, /कॉलिक/);
  assert.equal(inHindi.viewCount, 2);
  assert.equal((await search({ sortBy: 'viewCount', size: 1 })).results[0].slug, 'colic');
  assert.equal(await ask('{ cms_article_getBySlug(slug: "nothing") { title } }'), null);
});

test('everybody has favourites of their own, the last one first', async () => {
  const mark = (articleId: string, action = 'add') =>
    ask(`mutation ($articleId: String!) { cms_article_favourites_${action}(articleId: $articleId) { success } }`, {
      articleId,
    });
  for (const article of ['colic', 'fever', 'colic', 'choking']) {
    await mark(article);
    t.pass(1);
  }
  assert.deepEqual(await favourites(ana), ['choking', 'fever', 'colic']);
  await mark('fever', 'remove');
  assert.deepEqual(await favourites(ana), ['choking', 'colic']);
  assert.deepEqual(await favourites(ben), []);
});

test('a broken file says what is wrong with it', () => {
  const head = `title: A\ntitleHi: अ\ncategory: parenting\nsubCategory: family\ntags: []
fromMonth: 0\ntoMonth: 3\nreviewedAgainst: []\nupdated: 2026-01-01`;
  const article = (top: string, body = 'Text\n<!-- hi -->\nपाठ') => readArticle(`---\n${top}\n---\n${body}`, 'a.md');
  assert.equal(article(head).slug, 'a');
  assert.throws(() => article(head.replace('title: A\n', '')), /"title"/);
  assert.throws(() => article(head.replace('family', 'sleep')), /"sleep" is no part of the category "parenting"/);
  assert.throws(() => article(head, 'Text'), /no Hindi text/);
  const guide = `slug: a\norder: 1\nname: {en: A, hi: अ}\ndescription: {en: A, hi: अ}
sections: [{slug: custom_a, title: {en: A, hi: अ}, articles: [colic, kolic]}]`;
  assert.throws(() => readGuide(guide), /there is no article "kolic"/);
});

test('a shared link opens for everybody, in the language of their browser', async () => {
  const open = (url: string, language: string) =>
    t.server
      .inject({ url, headers: { 'accept-language': language } })
      .then(({ statusCode, body }) => [statusCode, body]);
  const [status, page] = await open('/crying-and-comfort/colic', 'hi-IN');
  assert.equal(status, 200);
  assert.match(String(page), /<html lang="hi">.*<h1>.*कॉलिक.*\/article-detail\?slug=colic/s);
});

test('whatever names the fever of a baby under three months names that of a newborn too, as the app warns', () => {
  const inText = (ageInMonths: number) => `${feverFrom({ ageInMonths })} °C`;
  const folder = join(import.meta.dirname, '../../content');
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /\.(md|yaml|ts)$/.test(file),
  );
  const sentences = files.flatMap((file) => readFileSync(join(folder, file), 'utf8').split(/\n|[.।] /));
  const limits = sentences.filter((one) => /\b3 (months|महीने)/i.test(one) && one.includes(inText(2)));
  assert.ok(limits.length > 20);
  assert.deepEqual(
    limits.filter((one) => !one.includes(inText(0))),
    [],
  );
});
