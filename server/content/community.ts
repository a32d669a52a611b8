import type { Term } from '@contract/content';
import type { Attachment } from '@contract/files';
import { escaped } from '@contract/rules/markdown';
import { picture } from '../files/pictures';
import { type Language, spokenLanguage } from '../foundation/refusals';
import { inWords, readCatalogue, readCatalogues, type Wording } from './catalogue';

type Lines = Record<Language, string[]>;
interface WrittenGroup {
  slug: string;
  emoji: string;
  color: string;
  name: Wording;
  description?: Wording;
  rules: Lines;
  anonymousPosts?: boolean;
  recommended?: boolean;
}
interface Category {
  slug: string;
  name: Wording;
}
export interface Group extends WrittenGroup {
  category: Category;
  image: Attachment;
}

const written = readCatalogue<{
  rulesForAll: Lines;
  reportReasons: Wording[];
  categories: (Category & { groups: WrittenGroup[] })[];
}>('community/groups.yaml');

export const { reportReasons } = written;
export const groups = new Map<string, Group>(
  written.categories.flatMap(({ groups: members, ...category }) =>
    members.map((group) => {
      const image = picture({ glyph: group.emoji, colors: [group.color, group.color] });
      return [group.slug, { ...group, category, image }] as const;
    }),
  ),
);

/** The categories as a look-up list. */
export const categoryTerms = (): Term[] =>
  written.categories.map(({ slug, name }, index) => ({
    id: slug,
    slug,
    name: inWords(name),
    order: index + 1,
    createdDate: '2026-01-01T00:00:00.000Z',
  }));

export const rulesInHtml = ({ rules }: Group) => {
  const lines = [written.rulesForAll, rules].flatMap((some) => some[spokenLanguage()]);
  return `<ul>${lines.map((line) => `<li>${escaped(line)}</li>`).join('')}</ul>`;
};

// The demonstration

interface DemoMember {
  key: string;
  name: string;
  language: Language;
  avatar?: string;
  bio?: string;
  groups: string[];
  follows: string[];
}
type Reactions = Record<string, number>;
export interface DemoComment {
  by: string;
  text: string;
  reactions?: Reactions;
  replies?: DemoComment[];
}
export interface DemoPost {
  slug: string;
  group: string;
  by: string;
  language: Language;
  daysAgo: number;
  time: string;
  views: number;
  anonymous?: boolean;
  title: string;
  text: string;
  reactions?: Reactions;
  poll?: { title: string; allowMultiple?: boolean; endsInDays: number; votes: Record<string, number> };
  comments?: DemoComment[];
}

/** Read when the demonstration is made: no other server has them. */
export const demoMembers = () => readCatalogue<DemoMember[]>('community/members.yaml');
export const demoPosts = () => readCatalogues<DemoPost[]>('community/posts').flat();
