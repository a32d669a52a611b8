import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { UserId } from '@contract/types';
import { startApp } from './support';

const app = startApp(async ({ services: { db }, push }) => {
  const ben = await db.row<{ id: UserId }>`select id from users where email = 'ben@example.org'`;
  await db.rows`delete from notifications where user_id = ${ben!.id}`;
  for (let number = 1; number <= 42; number++) await push('ben', `Reminder ${number}`, 'open_app', {});
  await push('ben', 'Your papers are in order', 'open_module_details', { module: 'documents' });
  await push('ben', 'A word about naps', 'show_message_html', {
    content: '&lt;h1&gt;Naps&lt;/h1&gt;&lt;script&gt;parent.document.title = "gone"&lt;/script&gt;',
  });
});

test('the inbox grows while it is scrolled, and a pressed row is read and opened', async () => {
  const page = await app.signIn('ben', '/notification-list');
  await page.getByRole('heading', { name: 'Today' }).waitFor();
  assert.equal(await page.getByText('Reminder 1', { exact: true }).count(), 0);
  // The second page may have come before anybody scrolls.
  await page.route('**/notification?*page=3*', (route) => route.abort(), { times: 1 });
  await page.getByText('Reminder 25', { exact: true }).scrollIntoViewIfNeeded();
  await page.getByText('Reminder 5', { exact: true }).scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByText('Reminder 1', { exact: true }).waitFor();

  const row = page.getByRole('button', { name: 'Your papers are in order' });
  await row.getByRole('img', { name: 'New' }).waitFor();
  await row.click();
  await page.waitForURL('**/documents');
  await page.goBack();
  await row.getByRole('img', { name: 'New' }).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Mark all read' }).click();
  await page.getByRole('button', { name: 'Mark all read' }).waitFor({ state: 'detached' });
  await page.reload();
  await row.waitFor();
  for (const read of [row, page.getByRole('button', { name: 'A word about naps' })]) {
    assert.equal(await read.getByRole('img', { name: 'New' }).count(), 0);
  }
});

test('a page that comes with a message is read, and runs nothing', async () => {
  const page = await app.signIn('ben', '/notification-list');
  await page.getByRole('button', { name: 'A word about naps' }).click();
  const frame = page.frameLocator('iframe');
  await frame.getByRole('heading', { name: 'Naps' }).waitFor();
  assert.equal(await page.title(), 'Wrenfold');
  assert.match(app.errors.splice(0).join(), /^Blocked script execution/);
});
