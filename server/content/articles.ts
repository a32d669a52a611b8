import { createHash } from 'node:crypto';
import path from 'node:path';
import { parse } from 'yaml';
import { z } from 'zod';
import { checked, filesBelow, readCatalogue, readSound, type Wording, wording } from './catalogue';

type Slug = string;
export type Category = { slug: Slug; name: Wording; description?: Wording; parent?: Slug; children: Slug[] };

const slugs = z.array(z.string());

const head = z.object({
  title: z.string().min(1),
  titleHi: z.string().min(1),
  category: z.string(),
  subCategory: z.string(),
  tags: slugs,
  fromMonth: z.number(),
  toMonth: z.number(),
  reviewedAgainst: slugs,
  updated: z.iso.date(),
});

const guideFile = z.object({
  slug: z.string(),
  order: z.number(),
  name: wording,
  description: wording,
  sections: z.array(
    z.object({
      slug: z.string(),
      title: wording,
      text: wording.optional(),
      order: z.number().optional(),
      template: z.string().optional(),
      articles: slugs.default([]),
    }),
  ),
});
export type Guide = z.infer<typeof guideFile>;

// Categories

const GUIDES = 'parenting-guides';
type Shelf = { slug: Slug; name: Wording };
const shelves = readCatalogue<(Shelf & { children: Shelf[] })[]>('articles/categories.yaml');

/** Where articles may stand by themselves; guides only gather them. */
const categories = new Map<Slug, Category>(
  shelves.flatMap(({ children, ...shelf }) => [
    [shelf.slug, { ...shelf, children: children.map(({ slug }) => slug) }],
    ...children.map((child): [Slug, Category] => [child.slug, { ...child, parent: shelf.slug, children: [] }]),
  ]),
);

// Articles

/** What stands above the first heading is the first. */
export const sectionsOf = (text: string) => text.trim().split(/\n(?=## )/);

/** Stands behind a heading, whatever it says, below which are the signs that need a doctor or other help. */
const SIGNS = / *<!-- signs -->/;

export function readArticle(text: string, name: string) {
  const [, top = '', body = ''] = /^---\r?\n(.*?)\r?\n---\r?\n(.*)$/s.exec(text) ?? [];
  const { title, titleHi, updated, ...about } = checked(head, parse(top));
  const [en = '', hi = ''] = body.split('<!-- hi -->');
  if (!hi.trim()) throw new Error('there is no Hindi text below a line "<!-- hi -->"');
  if (categories.get(about.subCategory)?.parent !== about.category)
    throw new Error(`"${about.subCategory}" is no part of the category "${about.category}"`);
  const slug = path.parse(name).name;
  return {
    ...about,
    slug,
    title: { en: title, hi: titleHi },
    text: { en: en.replaceAll(new RegExp(SIGNS, 'g'), ''), hi },
    /** The numbers of the sections below such headings. */
    signs: sectionsOf(en).flatMap((section, at) => (SIGNS.test(section) ? [at] : [])),
    updatedDate: `${updated}T00:00:00.000Z`,
    /** Those of one day are mixed, so that the newest aren't all about one thing. */
    place: createHash('sha256').update(slug).digest('hex'),
    categories: [about.subCategory, about.category],
  };
}
export type Article = ReturnType<typeof readArticle>;

export const articles = new Map(
  readSound(filesBelow('articles', '.md'), readArticle).map((article) => [article.slug, article]),
);

// Guides

export function readGuide(text: string): Guide {
  const guide = checked(guideFile, parse(text));
  const unknown = guide.sections.flatMap((section) => section.articles).filter((slug) => !articles.has(slug));
  if (unknown.length) throw new Error(`there is no article "${unknown.join('", "')}"`);
  return guide;
}

const inOrder = readSound(filesBelow('guides', '.yaml'), readGuide).sort((one, other) => one.order - other.order);
export const guides = new Map(inOrder.map((guide) => [`${GUIDES}/${guide.slug}`, guide]));

for (const { slug, name, description, sections } of inOrder) {
  categories.set(slug, { slug, name, description, parent: GUIDES, children: [] });
  categories.get(GUIDES)!.children.push(slug);
  for (const article of sections.flatMap((section) => section.articles)) {
    articles.get(article)!.categories.push(slug, GUIDES);
  }
}

export const categoryOf = (slug: Slug) => categories.get(slug);
export const allCategories = [...categories.values()];
