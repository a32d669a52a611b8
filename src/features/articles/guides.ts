import type { Article, ContentPage, PageSection } from './documents';

/** The category that all guides are children of; their pages lie below it. */
export const PAYLOAD_SLUG = 'parenting-guides';

interface Part {
  section: PageSection;
  articles: Article[];
}

interface GuideParts {
  /** What it is about, in a sentence or two. */
  intro?: string;
  /** What to read first. */
  featured?: Part;
  /** Its own sections, in their order. */
  own: Part[];
}

export function partsOf({ articles, sections }: ContentPage): GuideParts {
  const partOf = (section: PageSection): Part => ({
    section,
    articles: articles.filter(({ id }) => section.articleIds?.includes(id)),
  });
  const sectionOf = (name: string) => sections.find(({ slug }) => slug === name);
  const featured = sectionOf('featured_section');
  const own = sections
    .filter(({ slug }) => slug.startsWith('custom_'))
    .sort((one, other) => (one.order ?? Number.MAX_SAFE_INTEGER) - (other.order ?? Number.MAX_SAFE_INTEGER));
  return { intro: sectionOf('title_section')?.text, featured: featured && partOf(featured), own: own.map(partOf) };
}
