import { useQuery } from '@apollo/client/react';
import { marksOf } from '@/components/marks';
import { ARTICLE_FAVOURITES_GETBYUSER, type Article, FAVVOURITES_ADD, FAVVOURITES_REMOVE } from './documents';

const LIST = { query: ARTICLE_FAVOURITES_GETBYUSER, variables: { page: 1, size: 500 } };

/** The articles that the user has marked, the same list wherever it is shown. */
export function useFavourites() {
  const { data, loading } = useQuery(LIST.query, { variables: LIST.variables });
  const favourites = data?.cms_article_favourites_getByUser.results;
  return { favourites, isLoading: loading };
}

export const { useFresh: useFreshFavourites, mark: markArticle } = marksOf<Article>({
  list: LIST,
  field: 'cms_article_favourites_getByUser',
  joined: (others, article) => [article, ...others],
  change: ({ id }, isMarked) => ({
    mutation: isMarked ? FAVVOURITES_ADD : FAVVOURITES_REMOVE,
    variables: { articleId: id },
    optimisticResponse: {
      [isMarked ? 'cms_article_favourites_add' : 'cms_article_favourites_remove']: {
        __typename: 'Done',
        success: true,
      },
    },
  }),
  failure: 'articles.notMarked',
});
