import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './support';

const app = startApp();

const joining = (page: Page, group: string) => page.getByRole('switch', { name: `Join ${group}` }).first();
const isOn = (page: Page, name: string) => page.getByRole('switch', { name, checked: true }).first().waitFor();

test('a newcomer finds the community, and begins with five groups', async () => {
  const page = await app.signIn('zara');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('button', { name: /Community/ }).click();
  await page.getByRole('heading', { name: 'What would you like to talk about?' }).waitFor();
  const groups = ['The 3 a.m. club', 'Laughing corner', 'Toddlers: 1 to 3 years', 'Small victories', 'Baby on the way'];
  for (const [index, group] of groups.entries()) {
    assert.ok(await page.getByRole('button', { name: `${index} of 5 groups chosen` }).isDisabled());
    await joining(page, group).click();
  }
  await page.getByRole('button', { name: 'Open my feed' }).click();
  await page.getByRole('article').first().waitFor();
  await page.getByRole('tab', { name: 'Groups' }).click();
  await isOn(page, 'Join The 3 a.m. club');
});

test('a blocked member is gone from feed, groups and search until they are unblocked', async () => {
  const page = await app.signIn('ana', '/community');
  const post = page.getByRole('article', {
    name: 'What is the silliest thing you have done because you were so tired?',
  });
  await post.getByRole('link', { name: 'Joseph' }).click();
  await page.getByRole('button', { name: 'More: Joseph' }).click();
  await page.getByRole('button', { name: 'Block Joseph' }).click();
  await page.getByRole('textbox', { name: /What happened/ }).fill('He posts too much bread.');
  await page.getByRole('button', { name: 'Block', exact: true }).click();
  await page.getByRole('article').first().waitFor();
  await post.waitFor({ state: 'detached' });
  await page.waitForURL('**/community'); // the way back from the member's page, which is gone
  await page.goto('/group-member-search');
  await page.getByRole('searchbox').fill('Joseph');
  await page.getByText('Nothing found.').waitFor();

  await page.goto('/community');
  await page.getByRole('tab', { name: 'My profile' }).click();
  await page.getByRole('tab', { name: 'Blocked' }).click();
  await page.getByRole('button', { name: 'Unblock Joseph' }).click();
  await page.getByText('You have blocked nobody.').waitFor();
  await page.getByRole('tab', { name: 'Feed' }).click();
  await post.waitFor();
});

test('a keyboard comes to a new post before the feed, which has no end', async () => {
  const page = await app.signIn('ana', '/community');
  await page.getByRole('article').first().waitFor();
  const focused = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label'));
  for (let presses = 0; presses < 10 && (await focused()) !== 'New post'; presses++) await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByRole('heading', { name: 'New post' }).waitFor();
});

test('a group is joined at once, agrees everywhere, and goes back without a connection', async () => {
  const page = await app.signIn('ben', '/group-profile?groupId=grandparents');
  const join = joining(page, 'Grandparents');
  const members = async () => page.getByRole('link', { name: /^Members: / }).getAttribute('aria-label');
  const before = await members();
  await page.context().setOffline(true);
  await join.click();
  await page.getByText('We could not reach the server').waitFor();
  await page.getByRole('switch', { name: 'Join Grandparents', checked: false }).waitFor();
  assert.equal(await members(), before);
  await page.context().setOffline(false);
  await page.waitForFunction(async () => (await fetch('/healthz').catch(() => undefined))?.ok);
  await join.click();
  await isOn(page, 'Join Grandparents');
  assert.notEqual(await members(), before);
  await page.goto('/recommend-groups');
  await isOn(page, 'Join Grandparents');
});
