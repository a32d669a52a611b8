import { useQuery } from '@apollo/client/react';
import type { RecipeSearch } from '@contract/recipes';
import { PAGE_SIZE } from '@/foundation/config';
import { RECIPE_SEARCH, type RecipePage } from './documents';

/** The recipes that are known already, and those of the next page: what was added meanwhile shifts the pages. */
function joined(known: RecipePage, next: RecipePage): RecipePage {
  const ids = new Set(known.results.map(({ id }) => id));
  return { ...next, results: [...known.results, ...next.results.filter(({ id }) => !ids.has(id))] };
}

/** The newest recipes, unless the search says otherwise; `loadMore` adds the next page to them. */
export function useRecipes(search: Partial<RecipeSearch> = {}, skip = false) {
  const searchDTO: RecipeSearch = { page: 1, size: PAGE_SIZE, sortBy: 'createdDate', sortOrder: 1, ...search };
  const answer = useQuery(RECIPE_SEARCH, { variables: { searchDTO }, skip });
  const { loading, error, refetch, fetchMore } = answer;
  const found = (answer.data ?? answer.previousData)?.nutrition_recipe_search; // a changed search leaves no gap
  const hasMore = !!found && found.pagination.totalCount > found.results.length;

  function loadMore() {
    if (loading || !hasMore) return;
    fetchMore({
      variables: { searchDTO: { ...searchDTO, page: found.pagination.currentPage + 1 } },
      updateQuery: (before, { fetchMoreResult: next }) => ({
        nutrition_recipe_search: joined(before.nutrition_recipe_search as RecipePage, next.nutrition_recipe_search),
      }),
    }).catch(() => {}); // the button is still there
  }
  return {
    recipes: found?.results,
    isLoading: loading,
    hasFailed: !!error,
    hasMore,
    loadMore,
    reload: () => refetch().catch(() => {}),
  };
}
