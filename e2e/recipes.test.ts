import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './support';

const app = startApp();
const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name });
const heart = (page: Page, name: string) => page.getByRole('switch', { name: `Favourite: ${name}` });
const title = (page: Page, name: string) => page.getByRole('heading', { name, level: 1 }).first();

test('a recipe is for as many as were chosen: its amounts, its figures, and while it is cooked', async () => {
  const page = await app.signIn('ana', '/more');
  await page.getByRole('button', { name: /^Food and diet plan/ }).click();
  await link(page, 'Recipes').click();
  await link(page, 'Breakfast').first().click();
  await page.getByRole('searchbox').fill('upma');
  await link(page, 'Vegetable upma').click();
  await link(page, /^Semolina/).waitFor();
  const rows = page.getByRole('link', { name: /\d (tbsp|tsp|cups?|pcs?)$/ });
  const amounts = async () =>
    (await rows.evaluateAll((all) => all.map((row) => Number(/([\d.]+) \w+$/.exec(row.ariaLabel!)![1])))) as number[];
  const forTwo = await amounts();
  const calories = Number.parseInt((await page.getByText(/^\d+ kcal each$/).textContent())!, 10);
  await page.getByRole('button', { name: 'Servings: more' }).click();
  await page.getByRole('button', { name: 'Servings: more' }).click();
  assert.deepEqual(
    await amounts(),
    forTwo.map((amount) => amount * 2),
  );
  await page.getByRole('tab', { name: 'Nutrition' }).click();
  await page.getByText('In 4 servings').waitFor();
  await page.getByText(`${calories * 4} kcal`, { exact: true }).waitFor();

  await page.getByRole('button', { name: 'Start cooking' }).click();
  await page.getByText(`${forTwo[0]! * 2} tbsp Semolina`).waitFor();
  await page.getByRole('button', { name: 'Next step' }).click();
  await page.getByRole('tab', { name: 'Step 3' }).click();
  await page.getByText('Step 3 of 3').waitFor();
  assert.ok(await page.getByRole('button', { name: 'Next step' }).isDisabled());
  await page.reload();
  await page.getByText('Step 3 of 3').waitFor();
  await page.getByRole('button', { name: 'Previous step' }).click();
  await page.getByText('Step 2 of 3').waitFor();
});

test('one recipe leads to the next, and back to where one was; its heart is the same everywhere', async () => {
  const page = await app.signIn('ana', '/recipe-details?uid=431');
  await title(page, 'Soft idli').waitFor();
  await page.getByRole('switch', { name: 'Favourite: Soft idli', checked: true }).first().click();
  await heart(page, 'Besan chilla strips').first().click();
  await link(page, 'Besan chilla strips').click();
  await title(page, 'Besan chilla strips').waitFor();
  await page.getByRole('switch', { name: 'Favourite: Besan chilla strips', checked: true }).first().waitFor();
  await page.goBack();
  await title(page, 'Soft idli').waitFor();

  const other = await app.signIn('ana', '/recipes');
  const favourites = other.getByRole('heading', { name: 'Your favourites' });
  await favourites.scrollIntoViewIfNeeded();
  await other.getByRole('switch', { name: 'Favourite: Besan chilla strips', checked: true }).first().waitFor();
  assert.equal(await other.getByRole('switch', { name: 'Favourite: Soft idli', checked: true }).count(), 0);
  await other.route('**/nutrition/graphql', (route) => route.abort());
  await heart(other, 'Besan chilla strips').first().click();
  await other.getByText('We could not reach the server').waitFor();
  await other.getByRole('switch', { name: 'Favourite: Besan chilla strips', checked: true }).first().waitFor();
});

test('a search finds any recipe, and goes on after a slip; filters narrow it to what has everything', async () => {
  const page = await app.signIn('ana', '/recipe-search-listing');
  const search = page.getByRole('searchbox');
  await search.fill('mangp');
  await page.getByText('Nothing like that here').waitFor();
  await search.fill('mang');
  await link(page, 'Mango curd').waitFor();
  await search.fill('');
  await page.getByRole('button', { name: 'Filters' }).click();
  await page.getByRole('radio', { name: 'Thai' }).click();
  await page.getByRole('button', { name: 'Show 2 recipes' }).waitFor();
  await page.getByRole('slider', { name: 'Calories, at most' }).press('ArrowDown');
  await page.getByRole('radio', { name: 'Vegetarian', exact: true }).click();
  await page.getByRole('button', { name: 'Show one recipe' }).click();
  await link(page, 'Thai pumpkin and coconut soup').click();
  await title(page, 'Thai pumpkin and coconut soup').waitFor();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByRole('heading', { name: 'One recipe' }).waitFor();
  await page.getByRole('button', { name: 'Clear all' }).click();
  await page.getByRole('heading', { name: 'Newest recipes' }).waitFor();
});

test('the banner leads to the recipes that it praises, and what was read stands among those looked at', async () => {
  const page = await app.signIn('ben', '/recipes');
  await page.getByRole('button', { name: /^Ready in 20 minutes/ }).click();
  await page.getByRole('heading', { name: 'Ready in 20 minutes', level: 1 }).waitFor();
  await link(page, /./).first().click();
  await page.getByRole('button', { name: 'Start cooking' }).waitFor();
  await page.goBack();
  await page.goBack();
  await page.getByRole('heading', { name: 'Looked at lately' }).waitFor();
});

test('whoever cooks for a child with an allergy reads it in the recipe and at the stove, also of what is only suggested', async () => {
  const page = await app.signIn('ana', '/recipe-details?uid=422');
  const warning = page
    .getByRole('alert')
    .getByText('Leave out what it suggests to add: Mia is allergic to this: Peanut');
  await warning.waitFor();
  await page.getByRole('button', { name: 'Start cooking' }).click();
  await page.getByText('Step 1 of').waitFor();
  await warning.last().waitFor();
  await page.goto('/recipe-details?uid=476');
  await page.getByRole('alert').getByText('Mia is allergic to this: Peanut', { exact: true }).waitFor();
});
