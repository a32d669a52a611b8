import type { MetaItem, NameSearch } from '@contract/babyNames';
import { NAME_GENDER, NAME_LOOKUP } from '@contract/codes';
import { getActiveFilters, sortByName } from '@/foundation/helpers';
import { currentLanguage, localize } from '@/foundation/texts';

/** What names are narrowed by. */
export type BabyNameFilterRecord = Omit<NameSearch, 'page' | 'size' | 'search_string'>;
type FilterKey = keyof BabyNameFilterRecord;

export const GENDERS = [
  { value: NAME_GENDER.GIRL, title: 'baby.genderList.girl' },
  { value: NAME_GENDER.BOY, title: 'baby.genderList.boy' },
  { value: NAME_GENDER.UNISEX, title: 'baby.genderList.unisex' },
];
export const POSITIONS = [
  { value: 'starting', title: 'baby.babyNames.starting' },
  { value: 'ending', title: 'baby.babyNames.ending' },
] as const;
const ALPHABETS: Record<string, string> = {
  en: 'ABCDEFGHIJKLMNOPQRSTUVWXYZ',
  hi: 'अआइईउऊऋएऐऑओकखगघचछजझटडणतथदधनपफबभमयरलवशषसह',
};
/** The letters that names begin and end with, in the order of their lists. */
export const alphabet = () => [...ALPHABETS[currentLanguage()]!];
export const SYLLABLES = [1, 2, 3, 4];
export const NUMBERS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 22];

/** Where the shown text of a filter comes from, if the server knows it. */
const LOOKUPS: Partial<Record<FilterKey, number>> = {
  origin: NAME_LOOKUP.ORIGINS,
  religion: NAME_LOOKUP.RELIGIONS,
  nakshatra: NAME_LOOKUP.NAKSHATRAS,
  rashi: NAME_LOOKUP.RASHIS,
  meaning: NAME_LOOKUP.MEANINGS,
};

/** The entries of one kind, by name. */
export const entriesOf = (meta: MetaItem[], key: FilterKey) =>
  sortByName(meta.filter(({ type }) => type === LOOKUPS[key]));

/** What is said of a filter on its chip; a filter without a line has none. */
const CHIPS: [FilterKey, (value: string, filters: BabyNameFilterRecord) => string][] = [
  ['gender', (value) => localize(GENDERS.find((gender) => String(gender.value) === value)?.title ?? '')],
  [
    'alpha',
    (value, { position }) =>
      localize(position === 'ending' ? 'baby.babyNames.endWithValue' : 'baby.babyNames.startWithValue', { value }),
  ],
  ['syllableCount', (value) => localize('baby.babyNames.valueSyllables', { count: Number(value) })],
  ['origin', (value) => localize('baby.babyNames.valueOrigin', { value })],
  ['religion', (value) => localize('baby.babyNames.valueReligion', { value })],
  ['nakshatra', (value) => localize('baby.babyNames.valueNakshatra', { value })],
  ['rashi', (value) => localize('baby.babyNames.valueRashi', { value })],
  ['meaning', (value) => localize('baby.babyNames.meansValue', { value })],
  ['indian_numerology', (value) => localize('baby.babyNames.valueNumber', { value })],
];

export function chipsOf(filters: BabyNameFilterRecord, meta: MetaItem[]) {
  const isSet = new Map(getActiveFilters(filters));
  return CHIPS.filter(([key]) => isSet.has(key)).map(([key, textOf]) => {
    const value = String(isSet.get(key));
    const entry = entriesOf(meta, key).find(({ slug }) => slug === value);
    return { key, title: textOf(entry?.name ?? value, filters) };
  });
}

/** With the choice. A letter and where it stands come and go together. */
export function withFilter(filters: BabyNameFilterRecord, choice: BabyNameFilterRecord): BabyNameFilterRecord {
  const { alpha, position, ...others } = { ...filters, ...choice };
  const hasLetter = 'alpha' in choice ? !!alpha : !!alpha || !!position;
  return hasLetter ? { ...others, alpha: alpha ?? alphabet()[0], position: position ?? 'starting' } : others;
}
