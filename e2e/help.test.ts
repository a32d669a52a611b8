import { test } from 'node:test';
import { atHome, startApp } from './support';

const app = startApp();

test('help on a screen opens the answers about that screen', async () => {
  const page = await app.signIn('ana');
  await atHome(page);
  for (const [address, module, topic, question] of [
    ['/diaper-change-details', 'Logging the day', 'Diapers', 'The diaper was wet and dirty. Do I log two?'],
    ['/vaccination', 'Health', 'Vaccinations', 'Where do the dates of the vaccinations come from?'],
  ] as const) {
    await page.goto(address);
    await page.getByRole('button', { name: 'More options' }).click();
    await page.getByRole('button', { name: 'Get help' }).click();
    await page.getByRole('heading', { name: module, exact: true, level: 1 }).waitFor();
    await page.getByRole('tab', { name: topic, selected: true }).waitFor();
    await page.getByRole('button', { name: question }).click();
    await page.getByRole('heading', { name: question }).waitFor();
  }
});

test('an answer is found by topic and by words', async () => {
  const page = await app.signIn('ana', '/help-center-home');
  await page.getByRole('button', { name: 'Health', exact: true }).click();
  await page.getByRole('tab', { name: 'Medicines' }).click();
  await page.getByRole('button', { name: 'How do we avoid giving a dose twice?' }).waitFor();
  await page.goBack();

  await page.getByRole('button', { name: 'What do you need help with?' }).click();
  const search = page.getByRole('searchbox');
  await search.fill('timer forgot');
  await page.getByRole('button', { name: /^I forgot to stop the sleep timer/ }).waitFor();
  await search.fill('zzz');
  await page.getByText('No answer found for “zzz”.').waitFor();
  await page.getByRole('button', { name: 'Ask our support team' }).waitFor();
});
