import { useAsked, WRITTEN_BY_EDITORS } from '@/foundation/store/operations';
import { GET_ALL_CATEGORIES, RECIPE_GET_BY_UID } from './documents';

/** One recipe, whole: null where there is none of that number. */
export function useRecipe(uid: number) {
  const { data, ...query } = useAsked(RECIPE_GET_BY_UID, { uid }, WRITTEN_BY_EDITORS);
  return { recipe: data?.nutrition_recipe_getByUId, ...query };
}

export function useCategories() {
  const { data, ...query } = useAsked(GET_ALL_CATEGORIES, {}, WRITTEN_BY_EDITORS);
  return { categories: data?.nutrition_recipe_getCategories, ...query };
}
