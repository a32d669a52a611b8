import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './support';

const app = startApp();
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const MINUTE = 60_000;

test('what is timed may turn out to be something else, and keeps its time', async () => {
  const mia = await app.babyOf('ben', 'Mia');
  const page = await app.signIn('ben');
  await page.clock.install();
  await button(page, 'Log: Others').click();
  await page.getByRole('radio', { name: 'Bath time' }).click();
  await button(page, 'Start').click();
  await page.clock.fastForward(25 * MINUTE);
  await button(page, 'Activity, Bath time').click();
  await page.getByRole('radio', { name: 'Crawling' }).click();
  await page.reload();
  await page
    .getByRole('timer')
    .filter({ hasText: /^00.*25/ })
    .waitFor();
  await button(page, 'Change times or add a note').click();
  await page.getByRole('radio', { name: 'Loved it' }).click();
  await button(page, 'Save crawling').click();
  await page.getByRole('heading', { name: 'Crawling saved' }).waitFor();
  const { otherActivityType, other, details } = await mia.latest('other');
  assert.deepEqual([otherActivityType, Math.floor(other!.duration / 60)], ['crawling', 25]);
  assert.equal((details as { reaction: string }).reaction, 'loved-it');
});

test('water is drunk in a moment, whatever the timer counts, and stays as it was entered', async () => {
  const mia = await app.babyOf('ana', 'Mia');
  const page = await app.signIn('ana');
  const log = async (name: string) => {
    await button(page, 'Log an activity').click();
    await page.getByRole('dialog').getByRole('button', { name }).click();
  };
  await log('Indoor play');
  await button(page, 'Start').click();
  await page.goBack();
  await log('Drink water');
  await button(page, 'Save drink water').click();
  await page.getByText('Please enter an amount above 0.').waitFor();
  await button(page, 'OK').click();
  await button(page, 'Amount: more').click();
  await button(page, 'Save drink water').click();
  await page.getByRole('heading', { name: 'Water saved' }).waitFor();
  const { other, startDate, endDate } = await mia.latest('other');
  assert.deepEqual(other, { duration: 0, amount: 10, amountUnit: 'ml' });
  assert.equal(startDate, endDate);
  await button(page, 'Continue').click();
  await page.getByText('Mia: Indoor play').waitFor();
});
