import assert from 'node:assert/strict';
import { test } from 'node:test';
import { askDesk } from '../server/desk/desk';
import { exactly, loseConnection, startApp } from './support';

const app = startApp();
const { button, field } = exactly;

test('a request is written without a connection, sent once, answered, and followed to its end', async () => {
  const page = await app.signIn('ben', '/profile');
  await button(page, 'Help and support').click();
  await button(page, 'Ask our support team').click();
  await field(page, 'What is it about?').fill('Night reminders');
  await field(page, 'What happened?').fill('They came twice.');
  await loseConnection(page);
  await button(page, 'Send request').click();
  await button(page, 'Not now').click();
  await page.context().setOffline(false);
  await page.reload();
  assert.equal(await field(page, 'What happened?').inputValue(), 'They came twice.');
  await button(page, 'Send request').click();
  await button(page, 'See the request').click();
  await page.getByText('They came twice.').filter({ visible: true }).waitFor();

  const found = [...(await askDesk(app.services, [])).matchAll(/reply (\d+) .*"Night reminders"/g)];
  assert.equal(found.length, 1);
  const [, number = ''] = found[0]!;
  await askDesk(app.services, ['reply', number, 'We have mended that.']);
  await page.getByText('We have mended that.').filter({ visible: true }).last().waitFor();
  await field(page, 'Your reply').fill('Thank you!');
  await button(page, 'Send reply').click();
  await field(page, 'Your reply').filter({ hasText: 'Thank you!' }).waitFor({ state: 'detached' });
  await page.getByText('Thank you!', { exact: true }).filter({ visible: true }).waitFor();

  await field(page, 'Your reply').fill('One of them still comes.');
  await askDesk(app.services, ['done', number]);
  await page.getByText('This request is closed.').waitFor();
  assert.equal(await field(page, 'What happened?').inputValue(), 'One of them still comes.');
  await button(page, 'Send request').click();
  await page.getByText('In progress').filter({ visible: true }).waitFor();
  await page.getByText('One of them still comes.', { exact: true }).filter({ visible: true }).waitFor();
  await button(page, 'Back').click();
});

test('whoever hides the own address proves another one before the support writes to it', async () => {
  await app.services.db.rows`
    update users set email = 'x7@privaterelay.appleid.com' where email = 'zara@example.org'`;
  const tokens = await app.call('/user/login', {
    body: { email: 'x7@privaterelay.appleid.com', password: 'Abcdef1!' },
  });
  const page = await app.open('/raise-request', {
    JWT_TOKEN: tokens.accessToken,
    REFRESH_TOKEN: tokens.refreshToken,
  });
  await field(page, 'What is it about?').fill('Hello');
  await field(page, 'E-mail').fill('zara.home@example.org');
  await button(page, 'Confirm address').click();
  await page.getByRole('dialog').getByText('zara.home@example.org').waitFor();
  await page.keyboard.type(await app.codeFor('zara.home@example.org'));
  await page.getByText('We answer here and to zara.home@example.org').waitFor();
  await button(page, 'Send request').click();
  await button(page, 'See the request').click();
  await page.getByRole('heading', { name: 'Your request' }).waitFor();
});
