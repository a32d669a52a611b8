import type { Nutrient, Nutrition, SingleNutrient } from '@contract/recipes';
import { readCatalogue, readTable } from './catalogue';

/** Amounts by the name of their column, which ends in the unit: `protein_g`. */
type Amounts = Record<string, number>;

const SINGLE: Record<SingleNutrient, string> = {
  protein: 'protein_g',
  carbohydrates_total: 'total_carbohydrate_g',
  carbohydrates_fiber: 'fiber_g',
  carbohydrates_sugars_total: 'sugars_g',
  carbohydrates_sugars_added: 'added_sugars_g',
  fats_total: 'fat_g',
  fats_saturated: 'saturated_g',
  fats_trans: 'trans_g',
  fats_monounsaturated: 'monounsaturated_g',
  fats_polyunsaturated: 'polyunsaturated_g',
  sodium: 'sodium_mg',
  cholesterol: 'cholesterol_mg',
};
const VITAMINS = [
  'vitamin_a_rae_ug',
  'vitamin_b1_mg',
  'vitamin_b2_mg',
  'vitamin_b3_mg',
  'vitamin_b6_mg',
  'vitamin_b9_ug',
  'vitamin_b12_ug',
  'vitamin_c_mg',
  'vitamin_d_ug',
  'vitamin_e_mg',
  'vitamin_k_ug',
];
const MINERALS = ['calcium_mg', 'iron_mg', 'zinc_mg', 'magnesium_mg', 'phosphorus_mg', 'potassium_mg'];

type Extra = { foods: ({ code: string } & Amounts)[]; vitamin_b12_ug: Amounts };

/** What every food of our tables holds in 100 g, by its code. */
export function readComposition() {
  const { foods, vitamin_b12_ug: b12 } = readCatalogue<Extra>('recipes/extra-composition.yaml');
  const measured = readTable('recipes/food-composition.csv').map(({ code = '', ...columns }): [string, Amounts] => [
    code,
    Object.fromEntries(Object.entries(columns).map(([column, amount]) => [column, Number(amount)])),
  ]);
  const added = foods.map(({ code, ...columns }): [string, Amounts] => [code, columns]);
  return new Map(
    [...measured, ...added].map(([code, amounts]): [string, Amounts] => {
      const total = (amounts.carbohydrate_g ?? 0) + (amounts.fiber_g ?? 0);
      return [code, { vitamin_b12_ug: b12[code] ?? 0, ...amounts, total_carbohydrate_g: total }];
    }),
  );
}

let dailyValues: Amounts | undefined;
function neededInADay(column: string): number | undefined {
  dailyValues ??= readCatalogue<{ values: Amounts }>('recipes/daily-values.yaml').values;
  return dailyValues[column];
}

const rounded = (amount: number) => Math.round(amount * 1000) / 1000;

/** What so many grams of these foods hold together. */
export function nutritionOf(parts: { grams: number; holds: Amounts }[]): Omit<Nutrition, 'servingAmount'> {
  const sum = (column: string) =>
    parts.reduce((total, { grams, holds }) => total + ((holds[column] ?? 0) * grams) / 100, 0);
  function nutrient(column: string): Nutrient {
    const [, name = '', unit] = /^(.+?)(?:_rae)?_(g|mg|ug)$/.exec(column) ?? [];
    const amount = sum(column);
    const needed = neededInADay(column);
    return {
      name,
      value: rounded(amount),
      unit: unit === 'ug' ? 'µg' : unit!,
      dv: needed ? rounded((100 * amount) / needed) : undefined,
    };
  }
  const single = Object.fromEntries(
    Object.entries(SINGLE).map(([field, column]) => [field, nutrient(column)]),
  ) as Record<SingleNutrient, Nutrient>;
  return {
    ...single,
    servingWeight: `${Math.round(parts.reduce((total, { grams }) => total + grams, 0))} g`,
    calories: Math.round(sum('energy_kcal')),
    vitamins: VITAMINS.map(nutrient),
    minerals: MINERALS.map(nutrient),
  };
}
