import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './support';

const app = startApp();
const bookmark = (page: Page, title: string) => page.getByRole('switch', { name: `Bookmark: ${title}` });

test('a guide leads to an article, and its bookmark is the same wherever it shows', async () => {
  const page = await app.signIn('ana', '/parenting-guides');
  await page.getByRole('link', { name: 'The first six weeks' }).click();
  await page.getByRole('heading', { name: 'When it cries and cries' }).waitFor();
  await page.getByRole('link', { name: 'Why is my baby crying?' }).first().click();
  await page.getByRole('heading', { name: 'Why is my baby crying?', level: 1 }).waitFor();
  await bookmark(page, 'Why is my baby crying?').last().click();
  await page.goBack();
  await page.getByRole('switch', { name: 'Bookmark: Why is my baby crying?', checked: true }).first().waitFor();

  const other = await app.signIn('ana', '/article-home-screen');
  await bookmark(other, 'Why is my baby crying?').click();
  await bookmark(other, 'Why is my baby crying?').waitFor({ state: 'detached' });
});

test('a long list grows, and keeps its place while an article is read', async () => {
  const page = await app.signIn('ana', '/article-home-screen');
  await page.getByRole('link', { name: 'Child development' }).click();
  const links = page.getByRole('main').getByRole('link');
  await page.getByRole('tab', { name: 'Newborn' }).waitFor();
  const marks = page.getByRole('switch', { name: /^Bookmark/ });
  while ((await marks.count()) < 51) await marks.last().scrollIntoViewIfNeeded();
  const link = links.last();
  await link.scrollIntoViewIfNeeded();
  const name = await link.getAttribute('aria-label');
  const before = await link.boundingBox();
  await link.click();
  await page.getByRole('heading', { name: name!, level: 1 }).waitFor();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByRole('tab', { name: 'Newborn' }).waitFor();
  assert.deepEqual(await page.getByRole('link', { name: name!, exact: true }).boundingBox(), before);
});

test('without a connection a bookmark goes back to what it was, and says so', async () => {
  const page = await app.signIn('ana', '/article-detail?slug=colic');
  const mark = page.getByRole('switch', { name: /Is it colic/ });
  await mark.waitFor();
  await page.route('**/cms/graphql', (route) => route.abort());
  await mark.click();
  await page.getByText('We could not reach the server').waitFor();
  assert.equal(await mark.getAttribute('aria-checked'), 'false');
});
