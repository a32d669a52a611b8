import assert from 'node:assert/strict';
import { test } from 'node:test';
import { holdsAllergen } from '@contract/rules/allergies';
import { FOOD_NAMES } from '@contract/rules/foods';
import { readCookbook } from '../../content/recipes';

const isAllergyTo = (allergy: string) => (foods: string[]) => holdsAllergen(foods, allergy);

/** The ingredients that a child with this allergy can't have. */
const FORBIDDEN: [allergies: string, ingredients: string][] = [
  ['Milk, दूध, Dairy, Lactose, Paneer, दही, cheese, Ghee', 'milk curd paneer cheddar mozzarella butter ghee baby-milk'],
  ['Egg, अंडा, anda', 'egg'],
  ['Wheat, गेहूँ, Semolina, Bread, पास्ता', 'wheat-flour semolina broken-wheat pasta bread'],
  ['Gluten, ग्लूटेन', 'wheat-flour semolina broken-wheat pasta bread oats'],
  ['Peanut, मूंगफली, groundnuts', 'peanut-butter peanuts'],
  ['Tree nuts, मेवे, Cashew, बादाम, Walnut', 'almonds cashews'],
  ['Nuts', 'almonds cashews peanut-butter peanuts'],
  ['Soy, Soya, सोया, टोफू', 'tofu'],
  ['Sesame, तिल', 'sesame'],
  ['Mustard, सरसों', 'mustard-oil mustard-seeds'],
  ['Fish, मछली, Salmon, सैल्मन, Seafood', 'rohu salmon tilapia'],
  ['Chickpeas, छोले, besan, चना', 'chickpeas besan chana-dal'],
  ['Lentils, दाल, moong', 'moong-dal masoor-dal toor-dal urad-dal'],
  ['Lamb, मटन', 'lamb-mince goat-mince'],
  ['Coconut, नारियल', 'coconut coconut-milk coconut-oil'],
  ['Potato, आलू', 'potato'],
  ['Kidney beans, राजमा', 'kidney-beans black-beans'],
  ['रागी', 'ragi-flour'],
];

test('a recipe names each child who can’t have one of its ingredients, whatever the allergy is called', async () => {
  const recipes = [...(await readCookbook()).recipes.values()];
  for (const [allergies, ingredients] of FORBIDDEN) {
    const slugs = ingredients.split(' ');
    const expected = recipes.filter((recipe) => recipe.ingredients.some(({ food }) => slugs.includes(food.slug)));
    for (const allergy of allergies.split(', ')) {
      const warned = recipes.filter(({ holds }) => isAllergyTo(allergy)(holds));
      assert.deepEqual(
        warned.map(({ slug }) => slug),
        expected.map(({ slug }) => slug),
        allergy,
      );
    }
  }
});

test('every allergy that can be picked warns of the same recipes by each of its names', async () => {
  const recipes = [...(await readCookbook()).recipes.values()];
  assert.ok(recipes.length >= 60);
  for (const [english, ...others] of FOOD_NAMES) {
    const warnedOf = (allergy: string) =>
      recipes.map(({ slug, holds, suggests }) => [slug, ...[holds, suggests].map(isAllergyTo(allergy))]);
    for (const other of others) assert.deepEqual(warnedOf(other), warnedOf(english), `${other}, ${english}`);
  }
});

test('what an ingredient declares is known by its name, in both languages', async () => {
  for (const { slug, name, allergen } of (await readCookbook()).foods.values()) {
    if (!allergen || slug === 'oats') continue;
    for (const food of Object.values(name))
      for (const allergy of Object.values(allergen)) assert.ok(isAllergyTo(allergy)([food]), `${allergy} in ${food}`);
  }
});

test('what only the steps suggest is told too, and none of what they merely compare or shape', async () => {
  const { recipes } = await readCookbook();
  const warns = (uid: number, allergy: string) => isAllergyTo(allergy)(recipes.get(uid)!.suggests);
  for (const [uid, allergy] of [
    [422, 'मूँगफली'],
    [431, 'Curd'],
    [433, 'Soy'],
  ] as const)
    assert.ok(warns(uid, allergy), `${uid}: ${allergy}`);
  for (const [uid, allergies] of [
    [419, 'Gluten, Wheat'],
    [440, 'Milk, Egg'],
    [445, 'Milk'],
    [446, 'Gluten'],
    [453, 'Egg, Wheat'],
    [457, 'Lentils'],
    [458, 'Wheat'],
  ] as const) {
    for (const allergy of allergies.split(', ')) assert.ok(!warns(uid, allergy), `${uid}: ${allergy}`);
  }
});
