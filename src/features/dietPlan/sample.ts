import type { PictureKey } from '@/assets/images';

// A day as somebody might plan it, the same for everybody: whatever shows it says that it is an example.

export interface MealEntryRecord {
  /** "06:30" */
  time: string;
  /** Names and amounts are keys of texts. */
  food: string;
  quantity: string;
  calories: number;
}
export interface MealSlotRecord {
  slug: 'breakfast' | 'morningSnacks' | 'lunch' | 'eveningSnacks' | 'dinner';
  image: PictureKey;
  /** Calories. */
  planned: number;
  entries: MealEntryRecord[];
}

const apple = { food: 'dietPlan.food.apple', quantity: 'dietPlan.amount.oneSliced', calories: 340 };
const parathas = { food: 'dietPlan.food.parathas', quantity: 'dietPlan.amount.two', calories: 340 };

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
            entries: [
              ...slot.entries,
              { time: '06:30', food: 'dietPlan.food.eggs', quantity: 'dietPlan.amount.one', calories: 30 },
              { time: '06:30', food: 'dietPlan.food.toast', quantity: 'dietPlan.amount.three', calories: 50 },
            ],
          }
        : slot,
  );

export const caloriesOf = (entries: MealEntryRecord[]) => entries.reduce((sum, { calories }) => sum + calories, 0);

export const DAY = { eaten: caloriesOf(mealPlanData.flatMap(({ entries }) => entries)), planned: 2239 };

interface Nutrient {
  title: string;
  color: 'skyBurst' | 'mintAqua2' | 'coralRed' | 'warmApricot';
  /** Grams, of so many that are planned. */
  grams: [eaten: number, planned: number];
}
export const NUTRIENTS: Nutrient[] = [
  { title: 'dietPlan.carbs', color: 'skyBurst', grams: [24, 287] },
  { title: 'dietPlan.protein', color: 'mintAqua2', grams: [7, 115] },
  { title: 'dietPlan.fat', color: 'coralRed', grams: [7, 76] },
  { title: 'dietPlan.fiber', color: 'warmApricot', grams: [7, 115] },
];

export const goalData: { slug: string; image: PictureKey; goal: string }[] = [
  { slug: 'dietPlan.water', image: 'icon_water', goal: 'dietPlan.sevenGlasses' },
  { slug: 'dietPlan.calories', image: 'icon_calories', goal: 'dietPlan.someCalories' },
];

/** Calories of the last seven days, from Monday on. */
export const WEEK = [700, 1800, 1500, 1200, 1600, 800, 900];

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
