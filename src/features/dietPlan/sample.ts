import type { PictureKey } from '@/assets/images';

// A day as somebody might plan it, the same for everybody: whatever shows it says that it is an example.

export interface MealEntryRecord {
  /** "06:30" */
  time: string;
  /** Names and amounts are keys of texts. */
  food: string;
  quantity: string;
  calories: number;
  grams: Record<'carbs' | 'protein' | 'fat' | 'fiber', number>;
}
export interface MealSlotRecord {
  slug: 'breakfast' | 'morningSnacks' | 'lunch' | 'eveningSnacks' | 'dinner';
  image: PictureKey;
  /** Calories. */
  planned: number;
  entries: MealEntryRecord[];
}

const apple = {
  food: 'dietPlan.food.apple',
  quantity: 'dietPlan.amount.oneSliced',
  calories: 340,
  grams: { carbs: 81, protein: 2, fat: 1, fiber: 14 },
};
const parathas = {
  food: 'dietPlan.food.parathas',
  quantity: 'dietPlan.amount.two',
  calories: 340,
  grams: { carbs: 46, protein: 8, fat: 14, fiber: 6 },
};
const eggs = {
  food: 'dietPlan.food.eggs',
  quantity: 'dietPlan.amount.one',
  calories: 30,
  grams: { carbs: 0, protein: 3, fat: 2, fiber: 0 },
};
const toast = {
  food: 'dietPlan.food.toast',
  quantity: 'dietPlan.amount.three',
  calories: 50,
  grams: { carbs: 7, protein: 1, fat: 2, fiber: 1 },
};

export const mealPlanData: MealSlotRecord[] = [
  { slug: 'breakfast', image: 'cup', planned: 850, entries: [{ time: '06:30', ...apple }] },
  { slug: 'morningSnacks', image: 'ic_morning_snacks', planned: 800, entries: [] },
  { slug: 'lunch', image: 'ic_lunch', planned: 850, entries: [{ time: '13:00', ...apple }] },
  {
    slug: 'eveningSnacks',
    image: 'ic_morning_snacks',
    planned: 800,
    entries: [{ time: '16:00', ...parathas }],
  },
  { slug: 'dinner', image: 'ic_dinner', planned: 840, entries: [{ time: '20:00', ...parathas }] },
];

/** Meals kept to be planned again: those of the day, with a larger breakfast. */
export const mealData = mealPlanData
  .filter(({ entries }) => entries.length > 0)
  .map(
    (slot): MealSlotRecord =>
      slot.slug === 'breakfast'
        ? {
            ...slot,
            entries: [...slot.entries, { time: '06:30', ...eggs }, { time: '06:30', ...toast }],
          }
        : slot,
  );

export const caloriesOf = (entries: MealEntryRecord[]) => entries.reduce((sum, { calories }) => sum + calories, 0);

const eaten = mealPlanData.flatMap(({ entries }) => entries);
export const DAY = { eaten: caloriesOf(eaten), planned: 2239 };

/** In grams. */
export const NUTRIENTS = (
  [
    { name: 'carbs', color: 'skyBurst', planned: 287 },
    { name: 'protein', color: 'mintAqua2', planned: 115 },
    { name: 'fat', color: 'coralRed', planned: 76 },
    { name: 'fiber', color: 'warmApricot', planned: 115 },
  ] as const
).map((nutrient) => ({
  ...nutrient,
  title: `dietPlan.${nutrient.name}`,
  eaten: eaten.reduce((sum, { grams }) => sum + grams[nutrient.name], 0),
}));

export const goalData: { slug: string; image: PictureKey; goal: string }[] = [
  { slug: 'dietPlan.water', image: 'icon_water', goal: 'dietPlan.sevenGlasses' },
  { slug: 'dietPlan.calories', image: 'icon_calories', goal: 'dietPlan.someCalories' },
];

/** Calories of the last seven days. */
export const WEEK = [700, 1800, 1500, 1200, 1600, 800, DAY.eaten];

/** Meals to choose from, one for each list that there would be. */
export const itemData = [
  { list: 'dietPlan.myMeals', title: 'dietPlan.meal.american', foods: 'dietPlan.meal.americanFoods', calories: 340 },
  { list: 'dietPlan.frequent', title: 'dietPlan.meal.indian', foods: 'dietPlan.meal.indianFoods', calories: 20 },
  { list: 'dietPlan.recent', title: 'dietPlan.meal.israeli', foods: 'dietPlan.meal.israeliFoods', calories: 30 },
];

export const foodItemSearchData = [
  { title: 'dietPlan.food.apple', quantity: 'dietPlan.amount.apple', calories: 94 },
  { title: 'dietPlan.food.juice', quantity: 'dietPlan.amount.glass', calories: 112 },
  { title: 'dietPlan.food.grapes', quantity: 'dietPlan.amount.cup', calories: 12 },
  { title: 'dietPlan.food.silverApple', quantity: 'dietPlan.amount.cups', calories: 155 },
];

/** What one portion may be. */
export const SERVINGS = ['regular', 'cup', 'spoon', 'large', 'small'].map((size) => `dietPlan.serving.${size}`);
