import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { atHome, holdBack, loseConnection, startApp } from './support';

const app = startApp();

const card = (page: Page, title: string) => page.getByRole('article', { name: title });
const likeOf = (page: Page) => page.getByRole('switch', { name: /^Like, / }).first();
const countOf = async (page: Page) => Number((await likeOf(page).getAttribute('aria-label'))!.split(', ')[1]);

async function find(page: Page, title: string) {
  await page.getByRole('searchbox', { name: 'Search posts' }).fill(title);
  await page.getByText('1 post found').waitFor();
}

test('a post is found, liked, voted on and discussed; another phone sees the same', async () => {
  const title = 'Be honest: what is the best toy in your house?';
  const page = await app.signIn('ana', '/search-post');
  await find(page, title);
  const before = await countOf(page);
  await likeOf(page).click();
  assert.equal(await countOf(page), before + 1);
  await page.getByRole('radio', { name: /^An empty box/ }).click();
  await page.getByText('21 votes').waitFor();

  await page.getByRole('link', { name: title }).click();
  await page.getByRole('heading', { name: title, level: 1 }).waitFor();
  assert.equal(await countOf(page), before + 1);
  await page.getByRole('button', { name: 'Write a comment' }).click();
  await page.getByRole('textbox', { name: 'Write a comment' }).fill('The box. <b>Always</b> the box.');
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByText('The box. <b>Always</b> the box.').waitFor();

  const other = await app.signIn('ben', new URL(page.url()).pathname + new URL(page.url()).search);
  await other.getByText('The box. <b>Always</b> the box.').waitFor();
  await other.getByRole('link', { name: 'Ana Roy' }).waitFor(); // where she could be blocked
  assert.equal(await countOf(other), before + 1);
  await other.getByText('21 votes').waitFor();
});

test('without a connection a like goes back, and a comment waits on the phone', async () => {
  const page = await app.signIn('ana', '/search-post');
  const title = '"One more bite." Yes or no?';
  await find(page, title);
  await page.getByRole('link', { name: title }).click();
  await page.getByRole('heading', { name: title, level: 1 }).waitFor();
  const before = await countOf(page);
  await loseConnection(page);
  await likeOf(page).click();
  await page.getByText('We could not reach the server').waitFor();
  assert.equal(await countOf(page), before);

  const field = page.getByRole('textbox', { name: 'Write a comment' });
  const write = page.getByRole('button', { name: 'Write a comment' });
  await write.click();
  await field.fill('One more bite of what?');
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByRole('button', { name: 'Not now' }).click();
  await page.context().setOffline(false);
  await page.reload();
  await write.click();
  assert.equal(await field.inputValue(), 'One more bite of what?');
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByText('One more bite of what?').waitFor(); // fails where there are two
});

test('a post without a name is written in two goes, and tells nobody who wrote it', async () => {
  const title = 'I forgot his birthday';
  const page = await app.signIn('ana', '/new-post');
  await page.getByRole('textbox', { name: 'Title' }).fill(title);
  await page.reload(); // the phone was needed for something else
  assert.equal(await page.getByRole('textbox', { name: 'Title' }).inputValue(), title);
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByText('Write a little more').waitFor();
  await page.getByRole('textbox', { name: /would you like to share/ }).fill('My husband is still laughing. I am not.');
  await page.getByRole('button', { name: /^Group/ }).click();
  await page.getByRole('radio', { name: 'Breastfeeding and pumping' }).click();
  await page.getByRole('button', { name: /^Post as/ }).click();
  await page.getByRole('radio', { name: 'Anonymous' }).click();
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByText('Posted').waitFor();

  const other = await app.signIn('ben', '/search-post');
  await card(other, title).getByText('Anonymous').waitFor();
  assert.doesNotMatch(await card(other, title).innerText(), /Ana/);

  await page.goto('/search-post');
  await card(page, title)
    .getByRole('button', { name: `More: ${title}` })
    .click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByText('Delete this post with all its comments?').waitFor();
  await page.getByRole('button', { name: 'Delete' }).click();
  await card(page, title).waitFor({ state: 'detached' });
});

test('who goes back while their post is being deleted stays on the page before', async () => {
  const page = await app.signIn('ana', '/community');
  const mine = card(page, 'He smiled. At the lamp');
  await mine.getByText('He smiled. At the lamp').click();
  await page.waitForURL('**/post-details?*');
  await page
    .getByRole('button', { name: /^More: He smiled/ })
    .last()
    .click();
  await page.getByRole('button', { name: 'Delete' }).click();
  const letGo = await holdBack(page, '**/graphql');
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' }); // the way back would close it
  await page.goBack();
  await page.waitForURL('**/community');
  letGo();
  await mine.waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Feed', selected: true }).waitFor();
  assert.equal(new URL(page.url()).pathname, '/community');
});

test('a poll that would be over is not posted, and its votes are not lost unasked', async () => {
  const title = 'Nap or walk first?';
  const page = await app.signIn('ana', '/new-post');
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  await page.getByRole('textbox', { name: 'Title' }).fill(title);
  await page.getByRole('textbox', { name: /would you like to share/ }).fill('Ours cannot decide. #naps');
  await press(/^Group/);
  await page.getByRole('radio', { name: 'Breastfeeding and pumping' }).click();
  await press('Add a poll');
  await page.getByRole('textbox', { name: 'Answer 1' }).fill('Npa');
  await page.getByRole('textbox', { name: 'Answer 2' }).fill('Walk');
  await press(/^Ends/);
  await press('Now');
  await press('Done');
  await press(/^Post$/);
  await page.getByText('It would be over already. Choose a later end.').waitFor();
  await press('Remove the poll');
  await press('Delete');
  await press('Add a poll');
  await page.getByRole('textbox', { name: 'Answer 1' }).fill('Npa');
  await page.getByRole('textbox', { name: 'Answer 2' }).fill('Walk');
  await press(/^Post$/);
  await page.getByText('Posted').waitFor();

  await page.goto('/search-post');
  await find(page, title);
  await card(page, title).getByText('#Naps', { exact: true }).waitFor();
  await page.getByRole('radio', { name: /^Npa/ }).click();
  await press(`More: ${title}`);
  await press('Edit');
  await page.getByRole('textbox', { name: 'Answer 1' }).fill('Nap');
  await press('Update');
  await page.getByText(/All votes given so far will be deleted/).waitFor();
  await press('Stay');
  await press('Back');
  await press('Go on later');
  await page.getByText('1 vote,').waitFor();
  await page.goto('/');
  await press(/^Edit post/);
  assert.equal(await page.getByRole('textbox', { name: 'Answer 1' }).inputValue(), 'Nap');
});

test('whoever is in no group can still choose one for a post', async () => {
  const page = await app.signIn('lila', '/new-post');
  await page.getByRole('button', { name: /^Group/ }).click();
  await page.getByRole('radio', { name: 'The 3 a.m. club' }).click();
  await page.getByRole('button', { name: 'Group, The 3 a.m. club' }).waitFor();
});

test('who writes that they can’t go on reads where help is, and posts it all the same', async () => {
  const page = await app.signIn('ana', '/new-post');
  const help = page.getByRole('alert').filter({ hasText: 'Please call somebody now' });
  await page.getByRole('textbox', { name: 'Title' }).fill('Nights');
  const text = page.getByRole('textbox', { name: /would you like to share/ });
  await text.fill('Everybody would be better off without me.');
  await help.getByRole('button', { name: /112/ }).waitFor();
  await page.getByRole('button', { name: /^Group/ }).click();
  await page.getByRole('radio', { name: 'Breastfeeding and pumping' }).click();
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByRole('heading', { name: 'Nights', level: 1 }).waitFor();
  await help.waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await atHome(page);

  const other = await app.signIn('ben', '/community');
  await card(other, 'Nights').waitFor();
  assert.equal(await other.getByRole('alert').count(), 0);
});
