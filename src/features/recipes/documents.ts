import type { FoodItem, Nutrition, Recipe, RecipeCategory, RecipeSearch } from '@contract/recipes';
import type { Page } from '@contract/types';
import { gql, type Operation } from '@/foundation/graphql';

/** What lists show of a recipe. */
export type RecipeSummary = Pick<Recipe, 'id' | 'uid' | 'name' | 'slug' | 'prepTime' | 'cookTime' | 'image'> & {
  categories: Pick<RecipeCategory, 'id' | 'uid' | 'name' | 'slug' | 'type'>[];
  nutrition?: Pick<Nutrition, 'calories'> | null;
};
type Found = Page<RecipeSummary>;

const PICTURE = '{ name type original thumbnailSmall thumbnailMedium thumbnailLarge }';

const SUMMARY = `
  fragment RecipeSummaryFields on Recipe {
    id uid name slug prepTime cookTime
    image ${PICTURE}
    categories { id uid name slug type }
    nutrition { calories }
  }
`;

export const RECIPE_SEARCH: Operation<{ nutrition_recipe_search: Found }, { searchDTO: RecipeSearch }> = gql`
  query Nutrition_recipe_search($searchDTO: SearchRecipeDTO!) {
    nutrition_recipe_search(searchDTO: $searchDTO) {
      results { ...RecipeSummaryFields }
      pagination { totalCount currentPage size }
    }
  }
  ${SUMMARY}
`;

const NUTRIENT = '{ name value unit dv }';

export const RECIPE_GET_BY_UID: Operation<{ nutrition_recipe_getByUId: Recipe | null }, { uid: number }> = gql`
  query Nutrition_recipe_getByUId($uid: Float!) {
    nutrition_recipe_getByUId(uid: $uid) {
      ...RecipeSummaryFields
      description servesCount difficulty fromMonth allergens holds suggests
      ingredients {
        foodItemId quantity quantityUnit quantityUnits condition isOptional
        foodItem { id name slug image ${PICTURE} }
      }
      nutrition {
        servingAmount servingWeight calories glycemicIndex
        protein ${NUTRIENT}
        carbohydrates_total ${NUTRIENT}
        carbohydrates_fiber ${NUTRIENT}
        carbohydrates_sugars_total ${NUTRIENT}
        carbohydrates_sugars_added ${NUTRIENT}
        fats_total ${NUTRIENT}
        fats_saturated ${NUTRIENT}
        fats_trans ${NUTRIENT}
        fats_monounsaturated ${NUTRIENT}
        fats_polyunsaturated ${NUTRIENT}
        sodium ${NUTRIENT}
        cholesterol ${NUTRIENT}
        vitamins ${NUTRIENT}
        minerals ${NUTRIENT}
      }
      instructions {
        equipmentsNeeded variationsAndSubstitutes servingSuggestions storageTips visualPresentation
        directions { step title description ingredientIds utensils image ${PICTURE} }
      }
    }
  }
  ${SUMMARY}
`;

export const GET_FAVOURITE_RECIPES: Operation<
  { nutrition_favourite_recipe_search: Found },
  { searchDTO: RecipeSearch }
> = gql`
  query Nutrition_favourite_recipe_search($searchDTO: SearchRecipeDTO!) {
    nutrition_favourite_recipe_search(searchDTO: $searchDTO) {
      results { ...RecipeSummaryFields }
    }
  }
  ${SUMMARY}
`;

type Change = Operation<Record<string, boolean>, { id: string }>;
export const ADD_FAVOURITE_RECIPE: Change = gql`
  mutation Nutrition_favourite_recipe_add($id: String!) {
    nutrition_favourite_recipe_add(id: $id)
  }
`;
export const REMOVE_FAVOURITE_RECIPE: Change = gql`
  mutation Nutrition_favourite_recipe_remove($id: String!) {
    nutrition_favourite_recipe_remove(id: $id)
  }
`;

export const GET_ALL_CATEGORIES: Operation<{ nutrition_recipe_getCategories: RecipeCategory[] }> = gql`
  query Nutrition_recipe_getCategories {
    nutrition_recipe_getCategories { id uid name slug type order metaData image ${PICTURE} }
  }
`;

export const GET_HOME_PAGE_RECIPES: Operation<{
  nutrition_recipe_getHomePageRecipes: { results: RecipeSummary[] };
}> = gql`
  query Nutrition_recipe_getHomePageRecipes {
    nutrition_recipe_getHomePageRecipes {
      results { ...RecipeSummaryFields }
    }
  }
  ${SUMMARY}
`;

export const FOOD_ITEMS_GET_BY_ID: Operation<{ admin_nutrition_foodItem_getById: FoodItem | null }, { id: string }> =
  gql`
  query nutrition_admin_foodItem_getById($id: String!) {
    admin_nutrition_foodItem_getById(id: $id) {
      id name slug description isAllergen nutrition
      image ${PICTURE}
    }
  }
`;
