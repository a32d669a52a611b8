import type { Nutrient } from '@contract/recipes';
import { localize } from '@/foundation/texts';

/** As exact as somebody reads it: 461, 12.5, 0.29. */
export function figure(amount: number) {
  if (amount >= 100) return String(Math.round(amount));
  return String(amount < 1 ? Number(amount.toPrecision(2)) : Number(amount.toFixed(1)));
}

/** Some nutrients have no daily value. */
export const percentOf = (nutrient: Nutrient | undefined, servings: number) =>
  typeof nutrient?.dv === 'number' ? `${Number((nutrient.dv * servings).toFixed(nutrient.dv < 1 ? 1 : 0))}%` : '';

/** As on packs. Foods are weighed in other units too. */
const UNITS = /(?<=\d ?)(g|mg|µg)$/;
export const withUnit = (amount?: string | null) => amount?.replace(UNITS, (unit) => localize(`recipes.unit.${unit}`));

/** "vitamin_b12" is "Vitamin B12". What has no name here is shown by its own. */
export function nutrientName(name: string) {
  const key = `recipes.nutrient.${name}`;
  const known = localize(key);
  if (known !== key) return known;
  return name.replaceAll('_', ' ').replace(/(^|\s)\S/g, (letter) => letter.toUpperCase());
}

/** What somebody of 60 kg uses up in a minute, in kcal: the metabolic equivalents of these. */
const A_MINUTE = { walking: 3.5, running: 8.3, cycling: 6.8 };
export type Motion = keyof typeof A_MINUTE;

/** For how many minutes so much energy lasts a grown-up. */
export const lastsFor = (calories: number, motion: Motion) => Math.round(calories / A_MINUTE[motion]);
