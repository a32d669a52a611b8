import type { RecipeSearch } from '@contract/recipes';
import { PAGE_SIZE } from '@/foundation/config';
import { useFound } from '@/foundation/store/operations';
import { RECIPE_SEARCH } from './documents';

/** The newest recipes, unless the search says otherwise, page after page. */
export function useRecipes(search: Partial<RecipeSearch> = {}, skip = false) {
  const whole: RecipeSearch = { page: 1, size: PAGE_SIZE, sortBy: 'createdDate', sortOrder: 1, ...search };
  const { results: recipes, ...list } = useFound(RECIPE_SEARCH, skip ? undefined : whole);
  return { recipes, ...list };
}

/** All at once: the device searches in them itself, without a wait at each letter or filter. */
export const useAllRecipes = (skip = false) => useRecipes({ size: 500 }, skip);
