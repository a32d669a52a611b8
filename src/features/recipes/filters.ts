import { RECIPE_CATEGORY } from '@contract/codes';
import type { RecipeCategoryType } from '@contract/recipes';
import { isMeant } from '@/foundation/helpers';
import type { RecipeSummary } from './documents';

/** What a list of recipes is narrowed to: one category of a kind, and how much energy a serving has. */
export interface Filters {
  chosen: Partial<Record<RecipeCategoryType, number>>;
  calories: readonly [least: number, most: number];
}

export const MOST_CALORIES = 1000;
export const NO_FILTERS: Filters = { chosen: {}, calories: [0, MOST_CALORIES] };

export const GROUPS: [type: RecipeCategoryType, title: string][] = [
  [RECIPE_CATEGORY.MEAL_TYPE, 'recipes.mealType'],
  [RECIPE_CATEGORY.DIETARY_PREFERENCE, 'recipes.dietaryPreferences'],
  [RECIPE_CATEGORY.CUISINE, 'recipes.cuisine'],
  [RECIPE_CATEGORY.MAIN_INGREDIENT, 'recipes.mainIngredients'],
  [RECIPE_CATEGORY.COOKING_METHOD, 'recipes.cookingMethods'],
  [RECIPE_CATEGORY.OCCASION, 'recipes.occasionAndTheme'],
  [RECIPE_CATEGORY.SPECIAL_FEATURE, 'recipes.specialFeatures'],
];

/** A second press on what is chosen takes it back. */
export const toggled = ({ chosen, calories }: Filters, type: RecipeCategoryType, uid: number): Filters => ({
  calories,
  chosen: { ...chosen, [type]: chosen[type] === uid ? undefined : uid },
});

export const uidsOf = ({ chosen }: Filters) => Object.values(chosen).filter((uid) => uid !== undefined);

const isBounded = ([least, most]: Filters['calories']) => least > 0 || most < MOST_CALORIES;

export const countOf = (filters: Filters) => uidsOf(filters).length + Number(isBounded(filters.calories));

/** Whoever reads Hindi may still type "upma": the slug has the name in Latin letters. */
const isCalled = ({ name, slug }: RecipeSummary, text: string) => isMeant(text, name, slug.replaceAll('-', ' '));

/** The end of the scale has no end. */
const isWithin = ([least, most]: Filters['calories'], calories = 0) =>
  calories >= least && (calories <= most || most === MOST_CALORIES);

/** What fits everything: who asks for a breakfast without nuts wants neither other breakfasts nor other meals. */
export const matching = (recipes: RecipeSummary[], text: string, filters = NO_FILTERS) =>
  recipes.filter(
    (recipe) =>
      uidsOf(filters).every((uid) => recipe.categories.some((category) => category.uid === uid)) &&
      isWithin(filters.calories, recipe.nutrition?.calories) &&
      isCalled(recipe, text),
  );
