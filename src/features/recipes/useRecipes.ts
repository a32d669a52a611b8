import type { RecipeSearch } from '@contract/recipes';
import { PAGE_SIZE } from '@/foundation/config';
import { useFound } from '@/foundation/useFound';
import { RECIPE_SEARCH } from './documents';

/** The newest recipes, unless the search says otherwise; `loadMore` adds the next page to them. */
export function useRecipes(search: Partial<RecipeSearch> = {}, skip = false) {
  const searchDTO: RecipeSearch = { page: 1, size: PAGE_SIZE, sortBy: 'createdDate', sortOrder: 1, ...search };
  const { results: recipes, ...rest } = useFound(RECIPE_SEARCH, 'nutrition_recipe_search', searchDTO, skip);
  return { recipes, ...rest };
}
