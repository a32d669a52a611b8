import type { Article, ContentPage, PageSection } from './documents';

/** The category that all guides are children of; their pages lie below it. */
export const PAYLOAD_SLUG = 'parenting-guides';

interface Part {
  section: PageSection;
  articles: Article[];
}

/** What a guide's page shows, in its order: what to read first, then its own sections. */
export function partsOf({ articles, sections }: ContentPage): { featured?: Part; own: Part[] } {
  const partOf = (section: PageSection): Part => ({
    section,
    articles: articles.filter(({ id }) => section.articleIds?.includes(id)),
  });
  const featured = sections.find(({ slug }) => slug === 'featured_section');
  const own = sections
    .filter(({ slug }) => slug.startsWith('custom_'))
    .sort((one, other) => (one.order ?? Number.MAX_SAFE_INTEGER) - (other.order ?? Number.MAX_SAFE_INTEGER));
  return { featured: featured && partOf(featured), own: own.map(partOf) };
}
