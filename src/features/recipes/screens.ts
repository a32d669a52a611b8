import { screen } from '@/components/screen';
import type { RecipeSummary } from './documents';

export const screens = {
  Recipes: screen(() => import('./RecipesHomeScreen')),
  /** For the recipes of one category, or for all. */
  RecipeSearchListing: screen<{ data?: RecipeSummary['categories'][number] }>(() => import('./RecipeSearchListing')),
  /** What is known of the recipe shows until the rest is there. */
  RecipeDetails: screen<{ uid: string; data?: RecipeSummary }>(() => import('./RecipeDetailsScreen'), ['uid']),
  RecipeSteps: screen<{ uid: string; servings?: string; step?: string }>(
    () => import('./RecipeStepsScreen'),
    ['uid', 'servings', 'step'],
  ),
  IngredientDetails: screen<{ id: string }>(() => import('./IngredientDetailsScreen'), ['id']),
};
