import { useSelector } from 'react-redux';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { PAGE_SIZE } from '@/foundation/config';
import { birthOf, differenceInMonth } from '@/foundation/dates';
import { useFound } from '@/foundation/store/operations';
import { type ArticleSearch, GET_ALL_ARTICLES } from './documents';

/** Of the current baby, in months, for lists that begin with what is meant for it. */
export function useAge() {
  const baby = useSelector(babyDetailSelector);
  return baby.id ? differenceInMonth(birthOf(baby)) : undefined;
}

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
