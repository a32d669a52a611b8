import type { RecipeIngredient } from '../recipes';

type Measured = Pick<RecipeIngredient, 'quantity' | 'quantityUnit' | 'quantityUnits'>;

/** "1.5 cups": what goes in for so many servings, as a cook reads it. */
export function amountFor(servings: number, { quantity, quantityUnit, quantityUnits }: Measured) {
  const amount = Number((quantity * servings).toFixed(2));
  return `${amount} ${amount > 1 ? quantityUnits : quantityUnit}`;
}
