import { RECIPE_CATEGORY } from '@contract/codes';
import type { FoodItem, Instructions, Nutrition, Recipe, RecipeCategory, RecipeIngredient } from '@contract/recipes';
import { escaped } from '@contract/rules/markdown';
import { inWords, type Wording } from '../../content/catalogue';
import { photoAbout, photoFile, photoFor } from '../../content/photos';
import type { Category, Food, RecipeEntry } from '../../content/recipes';
import { spokenLanguage } from '../../foundation/refusals';

// What lies in the files, in the language of the call

const recipePhoto = ({ slug, picture: hasPicture }: RecipeEntry) => {
  const photo = hasPicture && photoFor('recipes', slug);
  return photo ? photoFile(photo) : undefined;
};

const named = ({ slug, name }: { slug: string; name: Wording }) => ({
  id: slug,
  slug,
  name: inWords(name),
  language: spokenLanguage(),
});

const translationsOf = ({ slug, name }: { slug: string; name: Wording }) => {
  const language = spokenLanguage() === 'hi' ? 'en' : 'hi';
  return [{ language, id: slug, slug, title: name[language] }];
};

/** A cuisine shows a dish of its own. */
export function categoryFrom(category: Category): RecipeCategory {
  const { uid, type, slug, order, show_on_home_page, drawing } = category;
  const dish = type === RECIPE_CATEGORY.CUISINE ? photoAbout(slug) : undefined;
  const image = dish ? photoFile(dish) : drawing;
  return { ...named(category), uid, type, order, image, metaData: { showOnHomePage: show_on_home_page } };
}

const paragraph = (text: Wording | undefined) => text && `<p>${escaped(inWords(text))}</p>`;
const listOf = (texts: string[]) => `<ul>${texts.map((text) => `<li>${escaped(text)}</li>`).join('')}</ul>`;

const nutritionFrom = (nutrition: Omit<Nutrition, 'servingAmount'>, amount?: Wording): Nutrition => ({
  ...nutrition,
  servingAmount: amount && inWords(amount),
});

export const ingredientFrom = (ingredient: RecipeEntry['ingredients'][number]): RecipeIngredient => {
  const { food, quantity, unit, preparation, optional, substitutes } = ingredient;
  return {
    foodItemId: food.slug,
    quantity,
    quantityUnit: inWords(unit.name),
    quantityUnits: inWords(unit.many ?? unit.name),
    condition: preparation && inWords(preparation),
    isOptional: optional,
    foodItem: { ...named(food), image: food.drawing },
    substitutes: substitutes.map(named),
  };
};

export function instructionsFrom({ steps, variations, serving_ideas, storage }: RecipeEntry): Instructions {
  const equipment = [...new Set(steps.flatMap(({ tools }) => tools.map(inWords)))];
  return {
    equipmentsNeeded: equipment.length ? listOf(equipment) : undefined,
    variationsAndSubstitutes: paragraph(variations),
    servingSuggestions: paragraph(serving_ideas),
    storageTips: paragraph(storage),
    directions: steps.map(({ step, title, text, ingredients, tools }) => ({
      step,
      title: title && inWords(title),
      description: inWords(text),
      ingredientIds: ingredients,
      utensils: tools.map(inWords),
    })),
  };
}

type Told<Entry> = { [Field in keyof Entry]: Entry[Field] | (() => Entry[Field]) } & Record<string, unknown>;

/** Lists ask for a few fields: what costs more is told when it is asked for. */
export function recipeFrom(recipe: RecipeEntry, viewCount: number) {
  const { uid, added, description, prep_minutes, cook_minutes, servings, from_month, difficulty } = recipe;
  const { allergens, holds, suggests, categories, ingredients } = recipe;
  const createdDate = `${added}T00:00:00.000Z`;
  const image = recipePhoto(recipe);
  return {
    ...named(recipe),
    uid,
    deleted: false,
    active: true,
    isFeatured: false,
    createdDate,
    updatedDate: createdDate,
    image,
    viewCount,
    prepTime: prep_minutes,
    cookTime: cook_minutes,
    servesCount: servings,
    fromMonth: from_month,
    allergens: allergens.map(inWords),
    holds,
    suggests,
    difficulty,
    seo: { title: inWords(recipe.name), ogImage: image },
    description: () => paragraph(description),
    translations: () => translationsOf(recipe),
    categories: () => categories.map(categoryFrom),
    ingredients: () =>
      ingredients.map((one) => ({ ...ingredientFrom(one), recipeId: recipe.slug, recipe: named(recipe) })),
    nutrition: () => nutritionFrom(recipe.nutrition, recipe.serving_amount),
    instructions: () => instructionsFrom(recipe),
  } satisfies Told<Recipe>;
}

export function foodFrom(food: Food): FoodItem & Record<string, unknown> {
  const { description, drawing, allergen, nutrition, type } = food;
  return {
    ...named(food),
    active: true,
    description: inWords(description),
    image: drawing,
    isAllergen: !!allergen,
    nutrition: nutritionFrom(nutrition),
    substitutes: [],
    translations: translationsOf(food),
    typeId: type.slug,
    type: { ...named(type), active: true, deleted: false },
  };
}
