import { screen } from '@/components/screen';

export const screens = {
  Diet_Plan: screen(() => import('./DietPlanHomeScreen')),
  Diet_Insights: screen<{ day: string }>(() => import('./DietInsights'), ['day']),
  Configuration: screen(() => import('./ConfigurationScreen')),
  Food_Item_Screen: screen<{ slot: string }>(() => import('./FoodItemScreen'), ['slot']),
  Search_Food_Item: screen(() => import('./SearchFoodItem')),
  Saved_Meals: screen(() => import('./SavedMeals')),
  Diet_Ingredient_Details: screen<{ food: string }>(() => import('./DietIngredientDetails')),
};
