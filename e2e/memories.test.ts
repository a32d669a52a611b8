import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Memory } from '@contract/memories';
import type { Page as Found } from '@contract/types';
import type { Page } from 'playwright-core';
import { beginMemory, button, holdBack, startApp, ZONE } from './support';

const app = startApp();
const count = (page: Page, memories: string) => page.getByRole('heading', { name: memories, exact: true }).waitFor();

test('a memory outlives a bad connection and a closed app, and is saved by itself', async () => {
  const page = await app.signIn('ana', '/memories');
  await beginMemory(page, 'first snow');
  await button(page, 'Remove first snow').waitFor();

  await page.route('**/attachment/upload', (route) => route.abort());
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add photos or videos').click();
  await button(page, 'Choose from your photos').click();
  await (await chooser).setFiles('server/content/album/first-snow.jpg');
  await button(page, 'Remove photo 1').waitFor();
  await button(page, 'Save memory').click();
  await page.getByText('1 photo is still on its way.').waitFor();
  await page.getByRole('textbox', { name: 'What happened?' }).fill('She wanted to eat it.');

  await page.reload();
  await page.getByText('1 photo is still on its way.').waitFor();
  await page.unroute('**/attachment/upload');
  await page.getByRole('heading', { name: 'Mia: Memory saved' }).waitFor();
  await page.goto('/memories');
  await button(page, /^first snow, .*1 yr/).click();
  await page.getByRole('main').getByText('She wanted to eat it.').waitFor();
  await button(page, 'Look at the whole photo').waitFor();
});

test('the album is leafed through by month, and shows what is asked for', async () => {
  const { Mia } = await app.babiesOf('ana');
  const body = { patientId: Mia!.id, sortBy: 'date', sortOrder: 0, size: 1 };
  const found: Found<Memory> = await app.call('/memories/search', { as: await app.tokensOf('ana'), body });
  const first = new Date(found.results[0]!.date);
  const part = (options: Intl.DateTimeFormatOptions) => first.toLocaleString('en-GB', { timeZone: ZONE, ...options });

  const page = await app.signIn('ana', '/memories');
  await button(page, 'Calendar').click();
  const year = part({ year: 'numeric' });
  while (!(await button(page, year).count())) await button(page, 'Previous year').click();
  await page.getByRole('tab', { name: part({ month: 'short' }) }).click();
  await count(page, '1 memory');
  await button(page, /^Positive Pregnancy Test, /).waitFor();
  await button(page, 'Close the calendar').click();

  await page.getByRole('switch', { name: 'Favourite: Scribbles' }).click();
  await button(page, 'Filter').click();
  await page.getByRole('switch', { name: 'Favourites only' }).click();
  await page.getByRole('radio', { name: 'Routines' }).click();
  await button(page, 'Apply').click();
  await count(page, '1 memory');
  await button(page, /^Scribbles, /).waitFor();
  await button(page, 'Remove Favourites').click();
  await count(page, '3 memories');
});

test('a memory is shared as a picture, changed and deleted', async () => {
  const page = await app.signIn('ana', '/memories');
  await button(page, /^First Steps, /).click();
  await button(page, 'Share memory').click();
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Share', exact: true }).click();
  assert.match((await download).suggestedFilename(), /\.jpe?g$/);
  await button(page, 'Close').last().click();

  await button(page, 'More options').click();
  await button(page, 'Edit memory').click();
  await page.getByRole('textbox', { name: 'What happened?' }).fill('Six steps!');
  await button(page, 'Save changes').click();
  await page.getByRole('main', { name: 'First Steps' }).getByText('Six steps!').waitFor();

  await button(page, 'More options').click();
  await button(page, 'Delete memory').click();
  const letGo = await holdBack(page, '**/api/memories/*');
  await button(page, /^Delete$/).click();
  await page.goBack(); // the late answer closes no other page
  await page.waitForURL('**/memories');
  letGo();
  await button(page, /^First Steps, /).waitFor({ state: 'hidden' });
  await page.getByRole('tab', { name: 'Memories', selected: true }).waitFor();
});

test('whoever only helps may share a memory of others, and no more', async () => {
  const { Zoe } = await app.babiesOf('ana');
  const page = await app.signIn('ana', '/memories', { BABY_DETAILS: Zoe });
  await button(page, /^First Vacation, /).click();
  await button(page, 'More options').click();
  const options = page.getByRole('dialog').last().getByRole('button');
  await button(page, 'Share memory').last().waitFor();
  assert.deepEqual(await options.allInnerTexts(), ['Share memory', 'Cancel']);
});

test('what two people change of a memory at once is replaced only by choice', async () => {
  const as = await app.tokensOf('ben');
  const { id: patientId } = await app.babyOf('ben', 'Mia');
  const memory = { patientId, milestoneId: 'first-moments-first-vacation', date: new Date().toISOString() };
  const { id } = await app.call('/memories', { as, body: { ...memory, notes: 'At the lake' } });
  const page = await app.signIn('ana', '/memories');
  await button(page, /^First Vacation, /).click();
  async function changeWhile(theirs: string) {
    await button(page, 'More options').click();
    await button(page, 'Edit memory').click();
    await page.getByRole('textbox', { name: 'What happened?' }).fill('By the water');
    await app.call(`/memories/${id}`, { as, method: 'PUT', body: { ...memory, notes: theirs } });
    await button(page, 'Save changes').click();
  }
  await changeWhile('At the sea');
  await button(page, 'Keep those').click();
  await page.getByRole('main', { name: 'Memory' }).getByText('At the sea').waitFor();
  await changeWhile('At the river');
  await button(page, 'Save mine').click();
  await page.getByRole('main', { name: 'Memory' }).getByText('By the water').waitFor();
});

test('a film plays at the first press', async () => {
  await app.services.db.rows`
    update files set type = 'video/mp4' where id in (select file_id from file_uses where source = 'memory')`;
  const page = await app.signIn('ana', '/memories');
  await button(page, /^Scribbles, /).click();
  await button(page, 'Play the video').click();
  await page.locator('video[autoplay]').waitFor({ state: 'attached' });
});
