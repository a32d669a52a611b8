import { RECIPE_CATEGORY, RECIPE_LINK_MARKER } from '@contract/codes';
import type { Direction, Recipe, RecipeCategoryType } from '@contract/recipes';
import { CONFIG } from '@/foundation/config';
import { secondsToMinutes } from '@/foundation/dates';
import { shareMessage } from '@/foundation/share';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import type { RecipeSummary } from './documents';

/** "1 h 15 m", of what takes so many minutes together. */
export const cookingTime = (...minutes: (number | null | undefined)[]) =>
  secondsToMinutes(60 * minutes.reduce<number>((sum, part) => sum + (part ?? 0), 0));

/** What a card says about a recipe, in this order. */
const ON_CARD: RecipeCategoryType[] = [
  RECIPE_CATEGORY.CUISINE,
  RECIPE_CATEGORY.DIETARY_PREFERENCE,
  RECIPE_CATEGORY.MEAL_TYPE,
];

/** The first category of each of these kinds; what stands over the card already is left out. */
export const categoryLine = ({ categories }: Pick<RecipeSummary, 'categories'>, above?: string) =>
  ON_CARD.flatMap((type) => categories.find((category) => category.type === type) ?? [])
    .filter(({ uid }) => String(uid) !== above)
    .map(({ name }) => name)
    .join('\u00a0· '); // the dot stays on its line

/** How many there are to try after one that was read. */
const MORE = 10;

/**
 * The most alike first. What few recipes share says most: that both are Thai rather than that both are without nuts.
 */
export function alike({ id, categories }: RecipeSummary, all: RecipeSummary[]) {
  const has = (recipe: RecipeSummary, uid: number) => recipe.categories.some((category) => category.uid === uid);
  const weights = categories.map(({ uid }) => ({ uid, weight: 1 / all.filter((one) => has(one, uid)).length }));
  const likeness = (recipe: RecipeSummary) =>
    weights.reduce((sum, { uid, weight }) => (has(recipe, uid) ? sum + weight : sum), 0);
  return all
    .filter((recipe) => recipe.id !== id)
    .map((recipe) => ({ recipe, likeness: likeness(recipe) }))
    .filter(({ likeness }) => likeness > 0)
    .sort((one, other) => other.likeness - one.likeness)
    .slice(0, MORE)
    .map(({ recipe }) => recipe);
}

/** The ids of the last ten that were opened, the newest first. */
export const viewedRecipes = () =>
  (getFromStorage(LOCAL_STORAGE_DATA_KEY.RECIPES_DATA) ?? []).map(({ id }) => id).toReversed();

export const shareRecipe = ({ slug, uid, name }: Pick<Recipe, 'slug' | 'uid' | 'name'>) =>
  shareMessage({
    title: localize('constantMessages.foundInterestingRecipeMessage'),
    message: `${name}\n${CONFIG.BASE_WEB_URL}/recipes/${slug}${RECIPE_LINK_MARKER}${uid}`,
  });

export const inOrder = (directions: readonly Direction[] = []) =>
  [...directions].sort((one, other) => one.step - other.step);
