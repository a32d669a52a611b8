import { useQuery } from '@apollo/client/react';
import { useInFront } from '@/components/navigation';
import { graphqlClient } from '@/foundation/graphql';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import {
  ARTICLE_FAVOURITES_GETBYUSER,
  type Article,
  type ArticlePage,
  FAVVOURITES_ADD,
  FAVVOURITES_REMOVE,
} from './documents';

/** All of them: a mark that isn't on the list could never be taken back. */
const LIST = { query: ARTICLE_FAVOURITES_GETBYUSER, variables: { page: 1, size: 500 } };

const refresh = () => graphqlClient.query({ ...LIST, fetchPolicy: 'network-only' }).catch(() => {});

/** The articles that the user has marked, the same list wherever it is shown. */
export function useFavourites() {
  const { data, loading } = useQuery(LIST.query, { variables: LIST.variables });
  const favourites = data?.cms_article_favourites_getByUser.results;
  return { favourites, isLoading: loading };
}

/** For screens that show marks: another phone may have changed them since. */
export const useFreshFavourites = () =>
  useInFront(() => {
    refresh();
  });

const without = (list: Article[], { id }: Article) => list.filter((article) => article.id !== id);

/** Shows at once what was asked for, and takes it back where the server can't be reached. */
export async function markArticle(article: Article, isMarked: boolean) {
  const change = isMarked ? 'cms_article_favourites_add' : 'cms_article_favourites_remove';
  try {
    await graphqlClient.mutate({
      mutation: isMarked ? FAVVOURITES_ADD : FAVVOURITES_REMOVE,
      variables: { articleId: article.id },
      optimisticResponse: { [change]: { __typename: 'Done', success: true } },
      update: (cache) =>
        cache.updateQuery(LIST, (before) => {
          if (!before) return undefined;
          const page = before.cms_article_favourites_getByUser as ArticlePage;
          const others = without(page.results, article);
          const results = isMarked ? [article, ...others] : others;
          return { cms_article_favourites_getByUser: { ...page, results } };
        }),
    });
  } catch {
    showToast({ text1: localize('articles.notMarked') });
  }
}
