import { useQuery } from '@apollo/client/react';
import { useInFront } from '@/components/navigation';
import { graphqlClient } from '@/foundation/graphql';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import {
  ADD_FAVOURITE_RECIPE,
  GET_FAVOURITE_RECIPES,
  REMOVE_FAVOURITE_RECIPE,
  type RecipePage,
  type RecipeSummary,
} from './documents';

/** All of them, the last one marked at the end: a heart that isn't on the list could never be taken back. */
const LIST = {
  query: GET_FAVOURITE_RECIPES,
  variables: { searchDTO: { page: 1, size: 500, sortBy: 'updatedDate', sortOrder: 0 } },
} as const;

const refresh = () => graphqlClient.query({ ...LIST, fetchPolicy: 'network-only' }).catch(() => {});

/** The recipes that the user has marked, the same list behind every heart. */
export function useFavouriteRecipes() {
  const { data } = useQuery(LIST.query, { variables: LIST.variables });
  return data?.nutrition_favourite_recipe_search.results;
}

/** For screens that show hearts: another phone may have changed them since. */
export const useFreshHearts = () =>
  useInFront(() => {
    refresh();
  });

/** Shows at once what was asked for, and takes it back where the server can't be reached. */
export async function markRecipe(recipe: RecipeSummary, isMarked: boolean) {
  const change = isMarked ? 'nutrition_favourite_recipe_add' : 'nutrition_favourite_recipe_remove';
  try {
    await graphqlClient.mutate({
      mutation: isMarked ? ADD_FAVOURITE_RECIPE : REMOVE_FAVOURITE_RECIPE,
      variables: { id: recipe.id },
      optimisticResponse: { [change]: true },
      update: (cache) =>
        cache.updateQuery(LIST, (before) => {
          if (!before) return undefined;
          const page = before.nutrition_favourite_recipe_search as RecipePage;
          const others = page.results.filter(({ id }) => id !== recipe.id);
          const results = isMarked ? [...others, recipe] : others;
          return { nutrition_favourite_recipe_search: { ...page, results } };
        }),
    });
    if (!graphqlClient.readQuery(LIST)) await refresh(); // it couldn't be read before: the heart would stay as it was
  } catch {
    showToast({ text1: localize('recipes.notMarked') });
  }
}
