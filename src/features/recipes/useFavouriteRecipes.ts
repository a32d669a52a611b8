import { useQuery } from '@apollo/client/react';
import { marksOf } from '@/components/marks';
import { ADD_FAVOURITE_RECIPE, GET_FAVOURITE_RECIPES, REMOVE_FAVOURITE_RECIPE, type RecipeSummary } from './documents';

const LIST = {
  query: GET_FAVOURITE_RECIPES,
  variables: { searchDTO: { page: 1, size: 500, sortBy: 'updatedDate', sortOrder: 0 } },
} as const;

/** The recipes that the user has marked, the same list behind every heart. */
export function useFavouriteRecipes() {
  const { data } = useQuery(LIST.query, { variables: LIST.variables });
  return data?.nutrition_favourite_recipe_search.results;
}

export const { useFresh: useFreshHearts, mark: markRecipe } = marksOf<RecipeSummary>({
  list: LIST,
  field: 'nutrition_favourite_recipe_search',
  joined: (others, recipe) => [...others, recipe],
  change: ({ id }, isMarked) => ({
    mutation: isMarked ? ADD_FAVOURITE_RECIPE : REMOVE_FAVOURITE_RECIPE,
    variables: { id },
    optimisticResponse: { [isMarked ? 'nutrition_favourite_recipe_add' : 'nutrition_favourite_recipe_remove']: true },
  }),
  failure: 'recipes.notMarked',
});
