import { isAmong, useMark } from '@/foundation/store/marks';
import { ask, useAsked, useChange } from '@/foundation/store/operations';
import { ARTICLE_FAVOURITES_GETBYUSER, type Article, FAVVOURITES_ADD, FAVVOURITES_REMOVE } from './documents';

/** All of them: one that isn't on the list could never be taken back. */
const ALL = { page: 1, size: 500 };

/** The articles that the user has marked, the last one first: the same list behind every bookmark. */
export function useFavourites() {
  const { data, hasFailed } = useAsked(ARTICLE_FAVOURITES_GETBYUSER, ALL, { marks: 'article', isKept: true });
  return { marked: data?.cms_article_favourites_getByUser.results, hasFailed };
}

export function useBookmark({ id: articleId }: Article) {
  const change = useChange(ARTICLE_FAVOURITES_GETBYUSER);
  const isKnown = isAmong(useFavourites(), ({ id }) => id === articleId);
  return useMark(`article ${articleId}`, isKnown, (isMarked) =>
    change(ask(isMarked ? FAVVOURITES_ADD : FAVVOURITES_REMOVE, { articleId })),
  );
}
