import { PAGE_SIZE } from '@/foundation/config';
import { useFound } from '@/foundation/store/operations';
import { type ArticleSearch, GET_ALL_ARTICLES } from './documents';

/** The newest articles, unless the search says otherwise, page after page. */
export function useArticles(search: Partial<ArticleSearch> = {}) {
  const { results: articles, ...list } = useFound(GET_ALL_ARTICLES, {
    page: 1,
    size: PAGE_SIZE,
    sortBy: 'updatedDate',
    sortOrder: 1,
    categories: [],
    ids: [],
    tags: [],
    ...search,
  });
  return { articles, ...list };
}
