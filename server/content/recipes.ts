/*
 * Reads the cookbook from its files and checks that they agree with each other. The schemas check
 * the shape of an entry; references by slug are resolved afterwards, and an unknown one throws.
 * That fixes the order: words and composition first, then categories, then foods, which need all
 * of these, and recipes last. A broken category or food is reported and left out, and whatever
 * refers to it then fails in its turn. readCookbook starts all this at the first call and shares
 * the result.
 */
import { RECIPE_CATEGORY, RECIPE_DIFFICULTY } from '@contract/codes';
import { foodsIn, holdsAllergen } from '@contract/rules/allergies';
import { parse } from 'yaml';
import { z } from 'zod';
import { picture, picturePath } from '../files/pictures';
import { letOthersGoFirst } from '../foundation/heavyWork';
import { checked, filesBelow, readCatalogue, readSound, type Wording, wording } from './catalogue';
import { nutritionOf, readComposition } from './recipesNutrition';

/**
 * Only the shape is checked here; whether a slug exists is found out by entryOf.
 */
const slugs = z.array(z.string());
const positive = z.number().positive();

const categoryEntry = z.object({
  uid: z.int(),
  type: z.enum(RECIPE_CATEGORY),
  slug: z.string(),
  name: wording,
  order: z.number(),
  show_on_home_page: z.boolean(),
  emoji: z.string(),
  without: slugs.default([]),
});

/**
 * The two weights are optional because a food needs them only if a recipe measures it by volume or
 * by piece.
 */
const foodEntry = z.object({
  slug: z.string(),
  name: wording,
  composition_code: z.string(),
  type: z.string(),
  allergen: z.string().optional(),
  emoji: z.string(),
  grams_per_ml: positive.optional(),
  grams_per_piece: positive.optional(),
  description: wording,
});

const recipeFile = z.object({
  uid: z.int(),
  slug: z.string(),
  added: z.iso.date(),
  name: wording,
  description: wording,
  from_month: z.int(),
  servings: z.int().min(1).max(10),
  serving_amount: wording,
  prep_minutes: z.int(),
  cook_minutes: z.int(),
  difficulty: z.enum(RECIPE_DIFFICULTY),
  categories: slugs,
  ingredients: z.array(
    z.object({
      food: z.string(),
      grams: positive,
      quantity: positive,
      unit: z.string(),
      preparation: wording.optional(),
      substitutes: slugs.default([]),
      optional: z.boolean().default(false),
    }),
  ),
  steps: z.array(
    z.object({ step: z.int(), title: wording.optional(), text: wording, ingredients: slugs, tools: slugs }),
  ),
  variations: wording.optional(),
  serving_ideas: wording.optional(),
  storage: wording.optional(),
  picture: z.boolean().default(true),
});

/**
 * A unit with "ml" measures volume. One without it, other than "g", counts pieces.
 */
type Unit = { name: Wording; many?: Wording; ml?: number };
type Words = { units: Record<string, Unit>; tools: Record<string, Wording>; allergens: Record<string, Wording> };

/** The entry of that name. Whoever mends a file reads what is wrong with it. */
function entryOf<Entry>(entries: ReadonlyMap<string, Entry>, what: string, slug: string): Entry {
  const entry = entries.get(slug);
  if (!entry) throw new Error(`there is no ${what} "${slug}"`);
  return entry;
}

const bySlug = <Entry extends { slug: string }>(entries: Entry[]) =>
  new Map(entries.map((entry) => [entry.slug, entry]));

/** A file that holds many entries: one that is broken takes no other with it. */
const readEntries = <Entry>(name: string, read: (entry: unknown) => Entry): Entry[] =>
  readSound([name], (text) =>
    (parse(text) as { slug?: string }[]).flatMap((entry, at) => {
      try {
        return [read(entry)];
      } catch (error) {
        // An entry without a slug is named by its place in the file, counted from 1.
        console.error(`server/content/${name}: "${entry?.slug ?? at + 1}" is left out: ${(error as Error).message}`);
        return [];
      }
    }),
  ).flat();

const GROUND: [from: string, to: string] = ['#FFF3DF', '#FFD9B0'];

/** Small in a row, and large on a ground of its own over a page. */
function drawingOf(emoji: string) {
  const large = picture({ glyph: emoji, width: 960, height: 720, colors: GROUND });
  const { original } = large;
  return {
    ...large,
    thumbnailLarge: original,
    thumbnailMedium: original,
    thumbnailSmall: picturePath({ glyph: emoji }),
  };
}

/** What recipes are made of. */
export function readLarder() {
  const { units, tools, allergens } = readCatalogue<Words>('recipes/words.yaml');
  const words = {
    units: new Map(Object.entries(units)),
    tools: new Map(Object.entries(tools)),
    allergens: new Map(Object.entries(allergens)),
  };
  const composition = readComposition();
  const categories = readEntries('recipes/categories.yaml', (entry) => {
    const category = checked(categoryEntry, entry);
    // The slugs give way to the wordings in the map. Foods get the very same objects, which is
    // what lets checkPromise compare them.
    const without = category.without.map((slug) => entryOf(words.allergens, 'allergen', slug));
    return { ...category, without, drawing: picture({ glyph: category.emoji }) };
  });
  const categoriesBySlug = bySlug(categories);
  const foods = readEntries('recipes/food-items.yaml', (entry) => {
    const food = checked(foodEntry, entry);
    const holds = entryOf(composition, 'food with the code', food.composition_code);
    // The figures are for 100 g of the food. If its category was left out, the food is left out
    // too.
    return {
      ...food,
      drawing: drawingOf(food.emoji),
      holds,
      type: entryOf(categoriesBySlug, 'category', food.type),
      allergen: food.allergen ? entryOf(words.allergens, 'allergen', food.allergen) : undefined,
      nutrition: nutritionOf([{ grams: 100, holds }]),
    };
  });
  // Allergens are not passed on: categories and foods already hold their wordings.
  return { units: words.units, tools: words.tools, categories: categoriesBySlug, foods: bySlug(foods) };
}
type Larder = ReturnType<typeof readLarder>;
type Entries<Of> = Of extends Map<string, infer Entry> ? Entry : never;
export type Category = Entries<Larder['categories']>;
export type Food = Entries<Larder['foods']>;

/** Grams are what figures are reckoned from, the quantity is what people cook by: they say the same. */
function checkAmount(
  food: Food,
  { ml }: Unit,
  { grams, quantity, unit }: Record<'grams' | 'quantity', number> & { unit: string },
) {
  // With a unit of 15 ml and a food of 0.9 g per ml, each is 13.5 g, so a quantity of 2 weighs 27
  // g. A missing density counts as 0 and is refused on the next line.
  const each = unit === 'g' ? 1 : ml ? ml * (food.grams_per_ml ?? 0) : food.grams_per_piece;
  if (!each) throw new Error(`nobody knows what "${unit}" of "${food.slug}" weighs`);
  const weight = quantity * each;
  // A tenth of the reckoned weight is allowed, but at least 0.3 g: for 27 g, 25 g passes and 24 g
  // doesn't. The minimum matters below 3 g, where a tenth would be finer than people can measure.
  if (Math.abs(weight - grams) > Math.max(0.3, weight * 0.1)) {
    throw new Error(`${quantity} ${unit} of "${food.slug}" weighs ${Number(weight.toPrecision(3))} g, not ${grams} g`);
  }
}

/** Parents of a child with an allergy trust these categories. */
function checkPromise({ slug, without }: Category, foods: Food[]) {
  // Compares objects, not texts, so both sides must come from the same map of allergens.
  const broken = foods.find(({ allergen }) => allergen && without.includes(allergen));
  if (broken) throw new Error(`"${broken.slug}" holds what the category "${slug}" is without`);
}

export function readRecipe(text: string, larder: Larder) {
  const recipe = checked(recipeFile, parse(text));
  const food = (slug: string) => entryOf(larder.foods, 'food', slug);
  // From here on an ingredient holds the food and unit themselves, while "recipe.ingredients"
  // still has the slugs.
  const ingredients = recipe.ingredients.map((ingredient) => {
    const [used, unit] = [food(ingredient.food), entryOf(larder.units, 'unit', ingredient.unit)];
    checkAmount(used, unit, ingredient);
    return { ...ingredient, food: used, unit, substitutes: ingredient.substitutes.map(food) };
  });
  const foods = ingredients.map((ingredient) => ingredient.food);
  const categories = recipe.categories.map((slug) => entryOf(larder.categories, 'category', slug));
  for (const category of categories) checkPromise(category, foods);
  const steps = recipe.steps.map((step, at) => {
    // Steps have to be numbered 1, 2, 3 in the order of the file, without gaps.
    if (step.step !== at + 1) throw new Error(`step ${at + 1} has the number ${step.step}`);
    // Looks in the recipe as it was read, because there "food" is still a slug to compare with.
    const foreign = step.ingredients.find((slug) => !recipe.ingredients.some((one) => one.food === slug));
    if (foreign) throw new Error(`step ${step.step} takes "${foreign}", which is not among the ingredients`);
    return { ...step, tools: step.tools.map((slug) => entryOf(larder.tools, 'tool', slug)) };
  });
  const holds = foods.flatMap(({ name }) => Object.values(name));
  const substitutes = ingredients.flatMap((ingredient) => ingredient.substitutes.map(({ name }) => name));
  // Texts that a recipe lacks are undefined here and become empty when joined. "suggests" is drawn
  // from the English ones, less what the ingredients hold already.
  const said = [...steps.map(({ text }) => text), recipe.variations, recipe.serving_ideas, ...substitutes];
  return {
    ...recipe,
    ingredients,
    steps,
    categories,
    holds,
    suggests: foodsIn(said.map((text) => text?.en).join('. ')).filter((food) => !holdsAllergen(holds, food)),
    allergens: [...new Set(foods.flatMap(({ allergen }) => allergen ?? []))],
    nutrition: nutritionOf(ingredients.map(({ grams, food: { holds } }) => ({ grams, holds }))),
  };
}
export type RecipeEntry = ReturnType<typeof readRecipe>;

async function readAll() {
  const larder = readLarder();
  const recipes = new Map<number, RecipeEntry>();
  for (const name of filesBelow('recipes/recipes', '.yaml')) {
    // Awaited before each file, so the work is cut into pieces of one recipe file.
    await letOthersGoFirst();
    for (const recipe of readSound([name], (text) => readRecipe(text, larder))) {
      // The first file with a uid keeps it, so the order of filesBelow decides.
      if (recipes.has(recipe.uid)) console.error(`server/content/${name} is left out: another recipe has its uid`);
      else recipes.set(recipe.uid, recipe);
    }
  }
  return { ...larder, recipes };
}

/**
 * Holds the promise and not the result, so callers who come while the first reading is under way
 * wait for that one and start no other.
 */
let cookbook: ReturnType<typeof readAll> | undefined;
/** Recipes, their categories and foods. Reading them takes a while, which nobody waits for who asks for something else. */
export const readCookbook = () => (cookbook ??= readAll());
