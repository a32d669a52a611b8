import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './support';

const app = startApp();
const heart = (page: Page, name: string, checked: boolean) =>
  page.getByRole('switch', { name: `Favourite: ${name}`, exact: true, checked });
const hearts = (page: Page) => page.getByRole('switch', { name: /^Favourite: / });

test('a name is found by what it is like, and its heart is the same on every screen and phone', async () => {
  const page = await app.signIn('ben', '/baby-names');
  await page.getByText('No favourites yet').waitFor();
  await page.getByRole('button', { name: "Girls' names" }).click();
  await page.getByRole('button', { name: "Girls' names that start with M" }).click();
  await page.getByRole('button', { name: 'Filter' }).click();
  const sheet = page.getByRole('dialog', { name: 'Filter' });
  await sheet.getByRole('radio', { name: '3', exact: true }).click();
  await sheet.getByRole('button', { name: 'Origin' }).click();
  await page.getByRole('searchbox', { name: 'Search', exact: true }).fill('lat');
  await page.getByRole('button', { name: 'Latin' }).click();
  await page.getByRole('button', { name: 'Show names' }).click();
  for (const filter of ['Girl', 'Starts with M', '3 syllables', 'Latin origin']) {
    await page.getByRole('button', { name: `Remove ${filter}` }).waitFor();
  }
  await page.getByRole('link', { name: /^Miranda, / }).click();
  await page.getByRole('heading', { name: 'Miranda', level: 1 }).waitFor();
  await heart(page, 'Miranda', false).last().click();
  await page.goBack();
  await heart(page, 'Miranda', true).waitFor();

  const other = await app.signIn('ben', '/baby-names');
  await heart(other, 'Miranda', true).click();
  await other.getByText('No favourites yet').waitFor();
});

test('the list grows while one scrolls, and typing narrows it', async () => {
  const page = await app.signIn('ana', '/baby-names-list');
  await page.getByRole('heading', { name: '970 names' }).waitFor();
  while ((await hearts(page).count()) < 21) await hearts(page).last().scrollIntoViewIfNeeded();
  await page.getByRole('searchbox').fill('आरव');
  await page.getByRole('heading', { name: '1 name' }).waitFor();
  await heart(page, 'Aarav', true).waitFor();
  await page.getByRole('searchbox').fill('xyzzy');
  await page.getByText('Nothing found').waitFor();
});

test('one press on the search box, and one can type; what finds nothing can be taken back at once', async () => {
  const page = await app.signIn('ana', '/baby-names');
  await page.getByRole('tab', { name: 'X', exact: true }).click();
  await page.getByRole('searchbox').fill('qqq');
  await page.getByText('Nothing found').waitFor();
  await page.getByRole('button', { name: 'Clear all' }).click();
  await page.goBack();
  await page.getByRole('button', { name: 'Search baby names' }).click();
  await page.getByRole('searchbox').and(page.locator(':focus')).waitFor();
  await page.keyboard.type('zoe');
  await page.getByRole('link', { name: /^Zoe/ }).first().waitFor();
});

test('without a connection a heart goes back to what it was, and says so', async () => {
  const page = await app.signIn('ana', '/baby-names-favourite');
  await heart(page, 'Kiara', true).waitFor();
  await page.route('**/baby-name/favourite', (route) => route.abort());
  await heart(page, 'Kiara', true).click();
  await page.getByText('We could not reach the server').waitFor();
  assert.equal(await hearts(page).count(), 3);
});
