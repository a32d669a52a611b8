/*
 * Reads the name tables once, while the module loads, and answers searches over them from memory.
 * The small tables come before the big list, because rows of names.csv are resolved against them
 * and then hold the entries themselves instead of slugs. The list is indexed by slug and sorted
 * once for each language, so a search is only a filter. Wordings stay in both languages until
 * allLookups or nameFrom hands them out through inWords.
 */
import type { BabyName, MetaItem, NameSearch } from '@contract/babyNames';
import { NAME_GENDER, NAME_GENDER_SLUG, NAME_LOOKUP } from '@contract/codes';
import { isMeant, plainLetters } from '@contract/rules/names';
import { type Language, spokenLanguage } from '../foundation/refusals';
import { inWords, readRows, type Wording } from './catalogue';
import { chaldean, pythagorean } from './nameNumbers';

type Slug = string;

// What names are looked for by

interface Entry {
  slug: Slug;
  words: Wording;
  isPopular: boolean;
  /** A glyph. */
  picture: string;
}

/**
 * The rows become pairs, which is what Map takes. A slug that occurs twice keeps the place of its
 * first row but the entry of its last.
 */
const lookup = (table: string) =>
  new Map(
    readRows(`names/${table}.csv`, (field): [Slug, Entry] => {
      const [slug, en, hi] = [field('slug'), field('en'), field('hi')];
      if (!slug || !en || !hi) throw new Error('"slug", "en" and "hi" have to be there');
      // Popular is only what says exactly "yes"; an empty field means no.
      return [slug, { slug, words: { en, hi }, isPopular: field('popular') === 'yes', picture: field('picture') }];
    }),
  );
const genders = lookup('genders');
const nakshatras = lookup('nakshatras');
const rashis = lookup('rashis');
const religions = lookup('religions');
const origins = lookup('origins');
const themes = lookup('themes');

/**
 * allLookups walks this from top to bottom, so the order here is the order of its result.
 */
const LISTS = [
  [NAME_LOOKUP.GENDERS, genders],
  [NAME_LOOKUP.NAKSHATRAS, nakshatras],
  [NAME_LOOKUP.RASHIS, rashis],
  [NAME_LOOKUP.RELIGIONS, religions],
  [NAME_LOOKUP.ORIGINS, origins],
  [NAME_LOOKUP.MEANINGS, themes],
] as const;

/**
 * Spreading false adds no key, so an entry that isn't popular has no "popular" at all instead of a
 * false one.
 */
export const allLookups = (): MetaItem[] =>
  LISTS.flatMap(([type, list]) =>
    [...list.values()].map(({ slug, words, isPopular }) => ({
      type,
      slug,
      name: inWords(words),
      ...(isPopular && { popular: true as const }),
    })),
  );

/** Icons are fetched by slug, with "religion-" before it, those of rashis too. */
export function lookupGlyph(icon: string) {
  const slug = icon.replace(/^religion-/, '');
  // Religions are asked first: a slug that is in both tables gets the picture of the religion. In
  // neither, the result is undefined.
  return (religions.get(slug) ?? rashis.get(slug))?.picture;
}

// Names

const GENDERS = new Map<Slug, number>([
  [NAME_GENDER_SLUG.UNISEX, NAME_GENDER.UNISEX],
  [NAME_GENDER_SLUG.GIRL, NAME_GENDER.GIRL],
  [NAME_GENDER_SLUG.BOY, NAME_GENDER.BOY],
]);

function known<Value>(list: Map<Slug, Value>, slug: Slug): Value {
  const found = list.get(slug);
  // Compared with undefined because GENDERS holds numbers, and a 0 would count as found.
  if (found === undefined) throw new Error(`there is no "${slug}" in the small tables`);
  return found;
}

const all = readRows('names/names.csv', (field) => {
  // "a|b" gives two slugs. Splitting an empty field gives one empty string, which the filter
  // drops, so nothing is looked up for it.
  const several = (name: string) => field(name).split('|').filter(Boolean);
  const from = (list: Map<Slug, Entry>, name: string) => several(name).map((slug) => known(list, slug));
  const [slug, name] = [field('slug'), { en: field('name'), hi: field('name_hi') }];
  const meaning = { en: field('meaning_en'), hi: field('meaning_hi') };
  if (!slug || !name.en || !name.hi || !meaning.en || !meaning.hi) throw new Error('a name or a meaning is missing');
  // Nakshatra and rashi are the first of their field, or undefined if it is empty. Characters are
  // letters only: "Anna-Lia" has 7.
  return {
    slug,
    name,
    meaning,
    gender: known(GENDERS, field('gender')),
    themes: from(themes, 'themes'),
    origins: from(origins, 'origins'),
    religions: from(religions, 'religions'),
    nakshatra: from(nakshatras, 'nakshatra')[0],
    rashi: from(rashis, 'rashi')[0],
    syllables: several('syllables'),
    phonetic: field('phonetic'),
    characters: name.en.match(/\p{L}/gu)?.length ?? 0,
    pythagorean: pythagorean(name.en),
    chaldean: chaldean(name.en),
  };
});
export type Name = (typeof all)[number];

const bySlug = new Map(all.map((name) => [name.slug, name]));
export const nameBySlug = (slug: Slug) => bySlug.get(slug);

function inOrderOf(language: Language) {
  const { compare } = new Intl.Collator(language);
  // Sorted as a copy, since sort works in place. The slug decides between names that compare as
  // equal.
  return [...all].sort(
    (one, other) => compare(one.name[language], other.name[language]) || compare(one.slug, other.slug),
  );
}
const inOrder = { en: inOrderOf('en'), hi: inOrderOf('hi') };

/**
 * Without a slug nothing was asked for, so every name passes.
 */
const has = (entries: (Entry | undefined)[], slug: Slug | undefined) =>
  !slug || entries.some((entry) => entry?.slug === slug);

/** The letters that a name begins or ends with, in both scripts. Signs for vowels belong to the letter that bears them. */
const edges = ({ name }: Name, position: NameSearch['position']) =>
  Object.values(name).map((letters) =>
    plainLetters(letters)
      .replace(/\p{M}/gu, '')
      .at(position === 'ending' ? -1 : 0),
  );

/** Names are found in either script, and meanings in either language: the list may be of the one used before. */
export function searchNames(search: NameSearch): Name[] {
  // All criteria have to hold together. Zero or an empty string switches most of them off, but
  // gender is compared with undefined, so 0 is a choice there.
  const { alpha, position, gender, syllableCount, indian_numerology: number, meaning } = search;
  return inOrder[spokenLanguage()].filter(
    (name) =>
      isMeant(search.search_string ?? '', name.name.en, name.name.hi) &&
      (!alpha || edges(name, position).includes(alpha.toLowerCase())) &&
      (gender === undefined || name.gender === gender) &&
      (!syllableCount || name.syllables.length === syllableCount) &&
      (!number || name.chaldean === number) &&
      (!meaning || name.themes.some(({ words }) => words.en === meaning || words.hi === meaning)) &&
      has(name.origins, search.origin) &&
      has(name.religions, search.religion) &&
      has([name.nakshatra], search.nakshatra) &&
      has([name.rashi], search.rashi),
  );
}

const OTHER: Record<Language, Language> = { en: 'hi', hi: 'en' };

/**
 * "spell" is the name in the other script: the Hindi one while English is spoken.
 */
export const nameFrom = (name: Name): BabyName => ({
  id: name.slug,
  slug: name.slug,
  name: inWords(name.name),
  meaning: inWords(name.meaning),
  genderValue: name.gender,
  origins: name.origins.map(({ words }) => ({ name: inWords(words) })),
  religions: name.religions.map(({ words }) => ({ name: inWords(words) })),
  syllable: name.syllables,
  syllableCount: name.syllables.length,
  characterCount: name.characters,
  spell: name.name[OTHER[spokenLanguage()]],
  phonetic: name.phonetic,
  pythagoreanNumerology: name.pythagorean,
  indianNumerology: name.chaldean,
  nakshatra: name.nakshatra && { name: inWords(name.nakshatra.words) },
  rashi: name.rashi && inWords(name.rashi.words),
});
