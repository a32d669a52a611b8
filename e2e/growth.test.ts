import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './support';

const app = startApp();
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a tooth is found on the chart, doubted, logged, seen at its age and deleted', async () => {
  const leo = await app.babyOf('ben', 'Leo');
  const page = await app.signIn('ben');
  await button(page, 'Switch baby').click();
  await button(page, /^Leo/).last().click();
  await button(page, 'Log: Teething').click();
  await page.getByText('Tap a tooth on the chart as soon as you see it.').waitFor();

  await button(page, 'Central incisor, lower left, Later').click();
  await button(page, 'When teeth come').click();
  await button(page, 'Canine, upper right, Through').click();
  await page.getByText('Canine, upper right').waitFor();
  await page.getByRole('heading', { name: 'What eases the gums' }).waitFor();
  await page.goBack();
  await button(page, /^Symptoms/).click();
  await page.getByRole('checkbox', { name: 'Increased drooling' }).click();
  await button(page, 'Done').click();
  await button(page, 'Save teething').click();
  await page.getByText('That is early. This tooth usually comes at 6 to 10 months.').waitFor();
  await button(page, 'It is right').click();
  await page.getByRole('heading', { name: 'Leo: Tooth saved' }).waitFor();
  await button(page, 'Continue').click();
  const { tooth, position, direction, symptoms } = (await leo.latest('teething')).teething!;
  assert.deepEqual(
    [tooth, position, direction, symptoms],
    ['central_incisor', 'lower', 'left', ['increased-drooling']],
  );

  await page.getByRole('radio', { name: 'Month 1', exact: true }).click();
  await page.getByText('No tooth was logged by then.').waitFor();
  await page.getByRole('radio', { name: 'All' }).click();
  await button(page, 'Central incisor, lower left, Through').click();
  await button(page, 'Delete entry').click();
  await button(page, 'Yes').click();
  await button(page, 'Central incisor, lower left, Later').waitFor();
});

test('symptoms are logged with what was measured, which then shows among the measurements', async () => {
  const mia = await app.babyOf('ana', 'Mia');
  const page = await app.signIn('ana', '/add-symptoms');
  await button(page, /^Symptoms/).click();
  await page.getByRole('checkbox', { name: 'Ear pain' }).click();
  await button(page, 'Done').click();
  await button(page, /^Temperature/).click();
  await page.getByRole('slider', { name: 'Temperature' }).press('PageUp');
  await button(page, /^Set 38/).click();
  await button(page, 'Save symptoms').click();
  await page.getByText('Where was the temperature taken?').waitFor();
  await button(page, 'OK').click();
  await button(page, /^Taken/).click();
  await page.getByRole('radio', { name: 'Ear' }).click();
  await button(page, 'Save symptoms').click();
  await page.getByRole('heading', { name: 'Mia: Symptoms saved' }).waitFor();
  assert.deepEqual((await mia.latest('temperature')).temperature, {
    temperature: 38,
    unit: 'c',
    mode: 'ear',
    symptoms: [],
  });
});
