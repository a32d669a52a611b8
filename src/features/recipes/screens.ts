import { screen } from '@/components/screen';
import type { RecipeSummary } from './documents';

export const screens = {
  Recipes: screen(() => import('./RecipesHomeScreen')),
  /** For the recipes of one category, which banners know by its slug, or for all. */
  RecipeSearchListing: screen<{ data?: RecipeSummary['categories'][number]; slug?: string }>(
    () => import('./RecipeSearchListing'),
    ['slug'],
  ),
  /** What is known of the recipe shows until the rest is there. */
  RecipeDetails: screen<{ uid: string; data?: RecipeSummary }>(() => import('./RecipeDetailsScreen'), ['uid']),
  RecipeSteps: screen<{ uid: string; servings?: string; step?: string }>(
    () => import('./RecipeStepsScreen'),
    ['uid', 'servings', 'step'],
  ),
  IngredientDetails: screen<{ id: string }>(() => import('./IngredientDetailsScreen'), ['id']),
};
