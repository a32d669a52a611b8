import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens } from '@contract/account';
import type { BabyName, MetaItem, NameSearch } from '@contract/babyNames';
import { NAME_GENDER, NAME_LOOKUP } from '@contract/codes';
import { namePage } from '../../content/namesPage';
import { startTest, type TestServer } from '../../testing';

let t: TestServer;
let ana: Tokens;
let ben: Tokens;
before(async () => {
  t = await startTest();
  [ana, ben] = [await t.signUp('Ana'), await t.signUp('Ben')];
});
after(() => t.close());

const IN_HINDI = { 'accept-language': 'hi' };
async function search(criteria: Partial<NameSearch> | object, headers = {}) {
  const { status, body } = await t.call('POST /baby-name/search', { as: ana, body: criteria, headers });
  assert.equal(status, 201);
  return { names: body.results as BabyName[], count: body.pagination.totalCount as number };
}
const lookups = async (headers = {}): Promise<MetaItem[]> =>
  (await t.call('GET /baby-name/metaInfo', { as: ana, headers })).body;

test('every entry to look by finds names, in both languages', async () => {
  const fields: Record<number, string> = {
    [NAME_LOOKUP.NAKSHATRAS]: 'nakshatra',
    [NAME_LOOKUP.RASHIS]: 'rashi',
    [NAME_LOOKUP.RELIGIONS]: 'religion',
    [NAME_LOOKUP.ORIGINS]: 'origin',
  };
  for (const headers of [{}, IN_HINDI]) {
    const items = await lookups(headers);
    assert.equal(items.filter(({ type }) => type === NAME_LOOKUP.NAKSHATRAS).length, 27);
    for (const { type, slug, name } of items) {
      if (type === NAME_LOOKUP.GENDERS) continue;
      const criteria = type === NAME_LOOKUP.MEANINGS ? { meaning: name } : { [fields[type]!]: slug };
      assert.ok((await search({ ...criteria, size: 1 }, headers)).count, `${name} finds nothing`);
    }
  }
});

test('conditions hold together; what is empty is not given, unisex is', async () => {
  const all = await search({ page: 1, size: 10 });
  assert.equal(all.names.length, 10);
  assert.equal((await search({ alpha: '', gender: '', origin: '', position: 'ending', meaning: '' })).count, all.count);
  const { names, count } = await search({
    alpha: 'A',
    position: 'ending',
    gender: NAME_GENDER.GIRL,
    syllableCount: 3,
    size: 500,
  });
  assert.equal(names.length, count);
  assert.ok(
    names.every(({ name, genderValue, syllable }) => /a$/.test(name) && genderValue === 1 && syllable.length === 3),
  );
  const unisex = await search({ gender: NAME_GENDER.UNISEX, size: 500 });
  assert.ok(unisex.count > 0 && unisex.names.every(({ genderValue }) => genderValue === NAME_GENDER.UNISEX));
  assert.equal(
    (await search({ indian_numerology: 22, size: 500 })).names.every((name) => name.indianNumerology === 22),
    true,
  );
  assert.deepEqual(await search({ search_string: 'xyzzy' }), { names: [], count: 0 });
});

test('a name is found in any case and in both scripts', async () => {
  const found = async (text: string) =>
    (await search({ search: true, search_string: text, size: 50 })).names.map(({ slug }) => slug);
  for (const text of ['AARAV', 'aara', 'आरव']) assert.ok((await found(text)).includes('aarav'), text);
  const { names: hindi } = await search({ alpha: 'आ', size: 500 }, IN_HINDI);
  assert.ok(hindi.length > 0 && hindi.every((one) => one.name.startsWith('आ')));
  assert.ok(
    (await search({ alpha: 'र', position: 'ending', size: 500 }, IN_HINDI)).names.some((one) => one.name === 'मीरा'),
  );
  const { body } = await t.call('GET /baby-name/aarav?checkName=false', { as: ana, headers: IN_HINDI });
  const { name, spell, syllable, characterCount, pythagoreanNumerology, indianNumerology } = body.babyName as BabyName;
  assert.deepEqual([name, spell, syllable], ['आरव', 'Aarav', ['Aa', 'rav']]);
  // A 1, A 1, R 9, A 1, V 4 are 16, which is 7; A 1, A 1, R 2, A 1, V 6 are 11.
  assert.deepEqual([characterCount, pythagoreanNumerology, indianNumerology], [5, 7, 11]);
  assert.equal((await t.call('GET /baby-name/nobody', { as: ana })).status, 404);
});

test('a favourite is there once, for its owner, in the order of adding', async () => {
  const favourites = async (as: Tokens) =>
    (await t.call('GET /baby-name/favourite', { as })).body.results.map(({ slug }: BabyName) => slug);
  for (const babyName of ['mira', 'aarav', 'mira']) {
    const { status, body } = await t.call('POST /baby-name/favourite', { as: ana, body: { babyName } });
    assert.deepEqual([status, body.slug], [201, babyName]);
    t.pass(1);
  }
  assert.deepEqual(await favourites(ana), ['mira', 'aarav']);
  assert.deepEqual(await favourites(ben), []);
  for (const babyName of ['mira', 'mira']) {
    const { status, body } = await t.call('DELETE /baby-name/favourite', { as: ana, body: { babyName } });
    assert.deepEqual([status, body.slug], [200, 'mira']);
  }
  assert.deepEqual(await favourites(ana), ['aarav']);
  assert.equal((await t.call('POST /baby-name/favourite', { as: ana, body: { babyName: 'nobody' } })).status, 404);
});

test('religions and rashis have icons, and a name has a page that leads to others', async () => {
  const items = (await lookups()).filter(({ type }) => type === NAME_LOOKUP.RELIGIONS || type === NAME_LOOKUP.RASHIS);
  for (const { slug } of items) {
    const icon = await t.server.inject(`/media/icons/babynames/religion-${slug}.png`);
    assert.equal(icon.headers['content-type'], 'image/png', slug);
  }
  assert.equal((await t.server.inject('/media/icons/%2e%2e/index.png')).statusCode, 404);
  assert.match(namePage('aarav', 'hi')!, /lang="hi".*<h1>आरव.*<a href="om">/s);
  assert.equal(namePage('nobody', 'en'), undefined);
});
