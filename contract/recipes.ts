import type { Code, RECIPE_CATEGORY, RECIPE_DIFFICULTY } from './codes';
import type { Upload } from './files';
import type { Id, Iso } from './types';

export type RecipeCategoryType = Code<typeof RECIPE_CATEGORY>;

export type RecipeCategory = {
  id: Id;
  /** Searches name categories by it. */
  uid: number;
  name: string;
  slug: string;
  type: RecipeCategoryType;
  order: number;
  image?: Upload | null;
  metaData: { showOnHomePage?: boolean };
};

export type Nutrient = {
  name: string;
  value: number;
  unit: string;
  /** Percent of what a child needs in a day; some have no such value. */
  dv?: number | null;
};

export type SingleNutrient =
  | 'protein'
  | 'carbohydrates_total'
  | 'carbohydrates_fiber'
  | 'carbohydrates_sugars_total'
  | 'carbohydrates_sugars_added'
  | 'fats_total'
  | 'fats_saturated'
  | 'fats_trans'
  | 'fats_monounsaturated'
  | 'fats_polyunsaturated'
  | 'sodium'
  | 'cholesterol';

/** Of one serving of a recipe, or of as much of a food as `servingWeight` says. */
export type Nutrition = Record<SingleNutrient, Nutrient> & {
  servingAmount?: string | null;
  servingWeight?: string | null;
  calories: number;
  glycemicIndex?: number | null;
  vitamins: Nutrient[];
  minerals: Nutrient[];
};

type Named = { id: Id; name: string; slug: string };

export type RecipeIngredient = {
  foodItemId: Id;
  /** For one serving. */
  quantity: number;
  quantityUnit: string;
  /** Of more than one. */
  quantityUnits: string;
  condition?: string | null;
  isOptional: boolean;
  foodItem: Named & { image?: Upload | null };
  substitutes: Named[];
};

export type Direction = {
  step: number;
  title?: string | null;
  description: string;
  /** The foods that it needs. */
  ingredientIds: Id[];
  utensils: string[];
  image?: Upload | null;
};

/** Texts are HTML. */
export type Instructions = {
  equipmentsNeeded?: string | null;
  variationsAndSubstitutes?: string | null;
  servingSuggestions?: string | null;
  storageTips?: string | null;
  visualPresentation?: string | null;
  directions: Direction[];
};

export type Recipe = {
  id: Id;
  /** Recipes are opened by it, and links to them end in it. */
  uid: number;
  name: string;
  slug: string;
  /** HTML. */
  description?: string | null;
  createdDate: Iso;
  image?: Upload | null;
  viewCount: number;
  prepTime: number;
  cookTime?: number | null;
  servesCount: number;
  /** The age in months from which it suits a child. */
  fromMonth: number;
  /** In words: "Milk". */
  allergens: string[];
  /** Every ingredient by its names in all languages: allergies are looked for in these, whatever the page is written in. */
  holds: string[];
  /** What its texts offer to add, or to take in place of something. */
  suggests: string[];
  difficulty: Code<typeof RECIPE_DIFFICULTY>;
  categories: RecipeCategory[];
  ingredients: RecipeIngredient[];
  nutrition?: Nutrition | null;
  instructions?: Instructions | null;
};

export type FoodItem = Named & {
  description: string | null;
  image?: Upload | null;
  isAllergen: boolean;
  nutrition: Nutrition;
};

export type RecipeSearch = {
  page: number;
  size: number;
  sortBy?: 'id' | 'viewCount' | 'createdDate' | 'updatedDate';
  /** 1 begins with the newest or most read. */
  sortOrder?: 0 | 1;
  /** Uids: recipes that carry at least one of them. */
  categoryUIds?: string[];
  minCalories?: number;
  maxCalories?: number;
  ids?: string[];
};
