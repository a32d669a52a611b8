import { amountFor } from '@contract/rules/ingredients';
import type { RecipeSummary } from './documents';
import { countOf, type Filters, matching, NO_FILTERS, toggled, uidsOf } from './filters';
import { figure, percentOf } from './nutrition';
import { alike, categoryLine, cookingTime } from './recipes';

const category = (uid: number, name: string, type: string) => ({ id: name, slug: name, uid, name, type });
const [thai, vegan, nutFree, lunch] = [
  category(1, 'Thai', 'recipe_cuisine'),
  category(2, 'Vegan', 'recipe_dietary_preference'),
  category(3, 'Nut-free', 'recipe_dietary_preference'),
  category(4, 'Lunch', 'recipe_meal_type'),
];
const recipe = (name: string, ...categories: object[]) => ({ id: name, name, slug: name, categories }) as RecipeSummary;

test('a card names the first category of each kind, without the one that it is shown for', () => {
  const soup = recipe('Soup', lunch!, nutFree!, thai!, vegan!);
  expect(categoryLine(soup)).toBe('Thai\u00a0· Nut-free\u00a0· Lunch');
  expect(categoryLine(soup, '4')).toBe('Thai\u00a0· Nut-free');
  expect(categoryLine(recipe('Rice'))).toBe('');
});

test('a list keeps what has all that was chosen, and finds again what a slip of the finger has hidden', () => {
  const all = [
    recipe('Pad Thai', thai!, lunch!),
    recipe('Thai soup', thai!, nutFree!, lunch!),
    recipe('Dal', nutFree!),
  ];
  const found = (text: string, filters?: Filters) => matching(all, text, filters).map(({ name }) => name);
  const thaiWithoutNuts = { ...NO_FILTERS, chosen: { recipe_cuisine: 1, recipe_dietary_preference: 3 } };
  expect(found('')).toHaveLength(3);
  expect(found('', thaiWithoutNuts)).toEqual(['Thai soup']);
  expect(found('thaj')).toEqual([]);
  expect(found('THAI')).toEqual(['Pad Thai', 'Thai soup']);
  const upma = { ...recipe('सब्ज़ी उपमा'), slug: 'vegetable-upma' };
  expect(matching([...all, upma], 'Upma ')).toEqual([upma]);
});

test('one of a kind is chosen; bounds that were never moved are none', () => {
  const vegetarian = toggled(NO_FILTERS, 'recipe_dietary_preference', 2);
  const both = toggled(toggled(vegetarian, 'recipe_dietary_preference', 3), 'recipe_cuisine', 1);
  expect(uidsOf(both)).toEqual([3, 1]);
  expect(countOf(toggled(both, 'recipe_cuisine', 1))).toBe(1);
});

test('energy is bounded by both ends of the scale, of which the upper one means any amount', () => {
  const all = [200, 300, 1200].map((calories) => ({ ...recipe(`${calories}`), nutrition: { calories } }));
  const found = (...calories: [number, number]) =>
    matching(all, '', { chosen: {}, calories }).map(({ name }) => Number(name));
  expect(found(0, 1000)).toEqual([200, 300, 1200]);
  expect(found(0, 200)).toEqual([200]);
  expect(found(300, 1000)).toEqual([300, 1200]);
});

test('after a recipe come others of its kind before those that only suit the same people', () => {
  const soup = recipe('Soup', thai!, nutFree!, lunch!);
  const all = [recipe('Porridge', nutFree!, lunch!), recipe('Dal', nutFree!), soup, recipe('Pad Thai', thai!)];
  const others = [...all, recipe('Peanut bars', vegan!), recipe('Toast', nutFree!, lunch!)];
  expect(alike(soup, others).map(({ name }) => name)).toEqual(['Porridge', 'Toast', 'Pad Thai', 'Dal']);
});

test.each([
  [0.125, 4, '0.5 cup'],
  [0.1, 3, '0.3 cup'],
  [0.25, 4, '1 cup'],
  [0.5, 3, '1.5 cups'],
])('%p for one is for %p servings %p', (quantity, servings, amount) => {
  expect(amountFor(servings, { quantity, quantityUnit: 'cup', quantityUnits: 'cups' })).toBe(amount);
});

test('figures are as exact as somebody reads them', () => {
  expect([461.4, 12.54, 12.96, 0.2934, 0].map(figure)).toEqual(['461', '12.5', '13', '0.29', '0']);
  expect(percentOf({ name: 'iron', unit: 'mg', value: 1, dv: 12.5 }, 4)).toBe('50%');
  expect(percentOf({ name: 'sugars', unit: 'g', value: 1 }, 4)).toBe('');
  expect(cookingTime(15, 60)).toBe('1 h 15 m');
});
