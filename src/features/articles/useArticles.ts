import { useQuery } from '@apollo/client/react';
import { PAGE_SIZE } from '@/foundation/config';
import { type ArticlePage, type ArticleSearch, GET_ALL_ARTICLES } from './documents';

/** The articles that are known already, and those of the next page: what was published meanwhile shifts the pages. */
function joined(known: ArticlePage, next: ArticlePage): ArticlePage {
  const ids = new Set(known.results.map(({ id }) => id));
  return { ...next, results: [...known.results, ...next.results.filter(({ id }) => !ids.has(id))] };
}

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
  const { data, loading, error, refetch, fetchMore } = useQuery(GET_ALL_ARTICLES, { variables: { searchDTO } });
  const found = data?.cms_article_search;
  const articles = found?.results;
  const hasMore = !!found && found.pagination.totalCount > found.results.length;

  function loadMore() {
    if (loading || !hasMore) return;
    fetchMore({
      variables: { searchDTO: { ...searchDTO, page: found.pagination.currentPage + 1 } },
      updateQuery: (before, { fetchMoreResult: next }) => ({
        cms_article_search: joined(before.cms_article_search as ArticlePage, next.cms_article_search),
      }),
    }).catch(() => {}); // the end of the list is still there to be reached again
  }
  return {
    articles,
    isLoading: loading,
    hasFailed: !!error,
    hasMore,
    loadMore,
    reload: () => refetch().catch(() => {}),
  };
}
