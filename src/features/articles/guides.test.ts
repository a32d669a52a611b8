import type { Article, PageSection } from './documents';
import { partsOf } from './guides';

const article = (id: string): Article => ({ id, slug: id, title: id, updatedDate: '' });
const section = (slug: string, more: Partial<PageSection> = {}): PageSection => ({
  slug,
  articleIds: ['b', 'a'],
  ...more,
});

test('a guide shows its own sections by their order, with the articles as the page lists them', () => {
  const { intro, featured, own } = partsOf({
    articles: ['a', 'b', 'c'].map(article),
    sections: [
      section('title_section', { text: 'It begins at night.' }),
      section('custom_last'),
      section('custom_second', { order: 2 }),
      section('custom_first', { order: 1, articleIds: ['c', 'gone'] }),
      section('something_else', { order: 0 }),
      section('featured_section'),
    ],
  });
  const told = own.map((part) => [part.section.slug, part.articles.map(({ id }) => id).join()]);
  expect(told).toEqual([
    ['custom_first', 'c'],
    ['custom_second', 'a,b'],
    ['custom_last', 'a,b'],
  ]);
  expect([intro, featured?.articles.length]).toEqual(['It begins at night.', 2]);
  expect(partsOf({ articles: [], sections: [] })).toEqual({ own: [] });
});
