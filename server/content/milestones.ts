import { BIRTH_MILESTONE } from '@contract/codes';
import type { Milestone } from '@contract/milestones';
import { FESTIVAL_AHEAD } from '@contract/rules/festivals';
import type { Day, Id } from '@contract/types';
import { storedPicture } from '../files/pictures';
import { addDays } from '../foundation/time';
import type { Services } from '../services';
import { inWords, readCatalogue, readCatalogues, type Wording } from './catalogue';

type Category = { slug: string; name: Wording; order: number };
type Group = {
  months: number;
  name: Wording;
  milestones: ({ slug: string; category: string; title: Wording } & Record<keyof typeof ADVICE, Wording>)[];
};
type MemoryCategory = Category & {
  milestones: (Wording & { slug: string; dates?: Day[]; not_in_india?: true })[];
};
type General = { categories: Category[]; birth: { slug: string; title: Wording }; about: Wording };

const general = readCatalogue<General>('milestones/general.yaml');
const groups = readCatalogues<Group>('milestones/development').sort((one, other) => one.months - other.months);
const memoryCategories = readCatalogue<MemoryCategory[]>('milestones/memories.yaml');

const ADVICE = {
  looks_like: { en: 'What it looks like', hi: 'यह कैसा दिखता है' },
  play_along: { en: 'Play along', hi: 'साथ खेलें' },
  tell_the_doctor: { en: 'When to tell the doctor', hi: 'डॉक्टर को कब बताएँ' },
};

/** What stands beside each milestone of development. */
export const milestoneAdvice = groups.flatMap(({ months, name, milestones }) =>
  milestones.map(({ slug, title, ...texts }) => ({
    slug,
    months,
    title: { en: `${title.en} (${name.en})`, hi: `${title.hi} (${name.hi})` },
    parts: (Object.keys(ADVICE) as (keyof typeof ADVICE)[]).map((part) => ({
      heading: ADVICE[part],
      text: texts[part],
    })),
  })),
);

/** A milestone that everybody finds, told in the language of the call. */
export type Listed = {
  id: Id;
  isDevelopmentMilestone: boolean;
  /** Of the categories that memories are sorted by. */
  categoryId?: Id;
  /** Telling the sex of a child before its birth is against the law there. */
  notInIndia?: true;
  tell: (services: Services, today: Day) => Milestone;
  /** What parents may want to know about it, as HTML. */
  content?: () => string;
};

const categoryOf = ({ slug, name, order }: Category) => ({ id: `category-${slug}`, name: inWords(name), slug, order });

/** The app knows these categories by their English names. */
function developmentalCategory(name: string) {
  const category = general.categories.find((one) => one.name.en === name)!;
  return { ...categoryOf(category), name };
}

export const BIRTH_ID: Id = `milestone-${BIRTH_MILESTONE}`;
const birth: Listed = {
  id: BIRTH_ID,
  isDevelopmentMilestone: true,
  tell: () => ({
    id: BIRTH_ID,
    slug: BIRTH_MILESTONE,
    title: inWords(general.birth.title),
    isDevelopmentMilestone: true,
    bornMilestone: true,
  }),
};

/** By age, then by category. */
const development = groups.flatMap(({ months, name, milestones }) =>
  milestones
    .map(({ slug, category, title, ...texts }): Listed & { order: number } => {
      const picture = storedPicture(`milestones/${slug}`).original;
      return {
        id: `milestone-${slug}`,
        isDevelopmentMilestone: true,
        order: developmentalCategory(category).order,
        tell: ({ files }) => ({
          id: `milestone-${slug}`,
          slug,
          title: inWords(title),
          isDevelopmentMilestone: true,
          category: developmentalCategory(category),
          ageGroup: { name: inWords(name), metaData: { value: months } },
          images: [{ type: 'banner', url: files.address(picture) }],
        }),
        content: () =>
          (Object.keys(ADVICE) as (keyof typeof ADVICE)[])
            .map((part) => `<h3>${inWords(ADVICE[part])}</h3><p>${inWords(texts[part])}</p>`)
            .join(''),
      };
    })
    .sort((one, other) => one.order - other.order),
);

const ofMemories = memoryCategories.flatMap((category) =>
  category.milestones.map(
    ({ slug, dates, not_in_india: notInIndia, ...title }): Listed => ({
      // Two categories may know the same slug.
      id: `${category.slug}-${slug}`,
      isDevelopmentMilestone: false,
      categoryId: categoryOf(category).id,
      notInIndia,
      tell(_, today) {
        const date = dates?.findLast((day) => addDays(day, -FESTIVAL_AHEAD) <= today);
        return {
          id: `${category.slug}-${slug}`,
          slug,
          title: inWords(title),
          isDevelopmentMilestone: false,
          category: categoryOf(category),
          ...(date && { details: { date } }),
        };
      },
    }),
  ),
);

export const catalogue: readonly Listed[] = [birth, ...development, ...ofMemories];
const byId = new Map(catalogue.map((milestone) => [milestone.id, milestone]));
export const listedMilestone = (id: Id) => byId.get(id);

/** The stages in months, youngest first. */
export const ageGroups = groups.map(({ months }) => months);
export const namedAgeGroups = () =>
  groups.map(({ months, name }) => ({ id: `age-${months}`, name: inWords(name), meta_data: { value: months } }));
export const aboutAges = () => inWords(general.about);
