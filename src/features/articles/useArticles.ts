import { PAGE_SIZE } from '@/foundation/config';
import { useFound } from '@/foundation/useFound';
import { type ArticleSearch, GET_ALL_ARTICLES } from './documents';

/** The newest articles, unless the search says otherwise; `loadMore` adds the next page to them. */
export function useArticles(search: Partial<ArticleSearch> = {}) {
  const searchDTO: ArticleSearch = {
    page: 1,
    size: PAGE_SIZE,
    sortBy: 'updatedDate',
    sortOrder: 1,
    categories: [],
    ids: [],
    tags: [],
    ...search,
  };
  const { results: articles, ...rest } = useFound(GET_ALL_ARTICLES, 'cms_article_search', searchDTO);
  return { articles, ...rest };
}
