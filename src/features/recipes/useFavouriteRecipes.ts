import { isAmong, useMark } from '@/foundation/store/marks';
import { ask, useAsked, useChange } from '@/foundation/store/operations';
import { ADD_FAVOURITE_RECIPE, GET_FAVOURITE_RECIPES, REMOVE_FAVOURITE_RECIPE, type RecipeSummary } from './documents';

/** All of them, the last one at the end: one that isn't on the list could never be taken back. */
const ALL = { searchDTO: { page: 1, size: 500, sortBy: 'updatedDate', sortOrder: 0 } } as const;

/** The recipes that the user has marked: the same list behind every heart. */
export function useFavouriteRecipes() {
  const { data, hasFailed } = useAsked(GET_FAVOURITE_RECIPES, ALL, { marks: 'recipe', isKept: true });
  return { marked: data?.nutrition_favourite_recipe_search.results, hasFailed };
}

export function useRecipeMark({ id: recipeId }: RecipeSummary) {
  const change = useChange(GET_FAVOURITE_RECIPES);
  const isKnown = isAmong(useFavouriteRecipes(), ({ id }) => id === recipeId);
  return useMark(`recipe ${recipeId}`, isKnown, (isMarked) =>
    change(ask(isMarked ? ADD_FAVOURITE_RECIPE : REMOVE_FAVOURITE_RECIPE, { id: recipeId })),
  );
}
