import { test } from 'node:test';
import { startApp } from './support';

const app = startApp();

test('the diet plan says that it is an example, keeps nothing, and leads to real recipes', async () => {
  const page = await app.signIn('ana', '/more');
  await page.getByRole('button', { name: /^Food and diet plan/ }).click();
  await page.getByText("for a grown-up, not Mia's").waitFor();

  await page.getByRole('button', { name: 'More options: Apple' }).first().click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByText('Nothing was changed').waitFor();
  await page.getByRole('button', { name: 'More options: Apple' }).first().waitFor();

  await page.getByRole('tab', { name: 'Breakfast' }).click();
  const heart = page.getByRole('switch', { name: /^Favourite: /, checked: false }).first();
  const name = await heart.getAttribute('aria-label');
  await heart.click();
  await page.getByRole('switch', { name: name!, checked: true }).waitFor();
  await page.getByRole('link', { name: name!.replace('Favourite: ', '') }).click();
  await page.getByRole('switch', { name: name!, checked: true }).last().waitFor();
});

test('a food or a recipe is found by its name, and the search is remembered', async () => {
  const page = await app.signIn('ana', '/search-food-item');
  const search = page.getByRole('searchbox');
  await search.fill('apple');
  await page.getByText('2 foods').waitFor();
  await search.fill('khichdi');
  await page.getByText('Nothing found').waitFor();
  await page.getByRole('tab', { name: 'Recipes' }).click();
  await page
    .getByRole('link', { name: /khichdi/i })
    .first()
    .click();
  await page.getByRole('heading', { name: /khichdi/i, level: 1 }).waitFor();
  await page.goto('/search-food-item');
  await page.getByRole('button', { name: 'apple', exact: true }).click();
  await page.getByText('2 foods').waitFor();
  await page.getByRole('searchbox').fill('');
  await page.getByRole('button', { name: 'khichdi', exact: true }).click();
  await page.getByRole('tab', { name: 'Recipes', selected: true }).waitFor();
  await page
    .getByRole('link', { name: /khichdi/i })
    .first()
    .waitFor();
});
