import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { atHome, startApp } from './support';

const app = startApp();

const ACCEPTED = { IS_SHOW_ASK_WFD_BANNER: true };
const field = (page: Page) => page.getByRole('textbox', { name: /^Ask about/ });
const send = (page: Page) => page.getByRole('button', { name: 'Send', exact: true }).click();

test('a parent asks at night, reads on, and finds the answer again', async () => {
  const page = await app.signIn('ana');
  await atHome(page);
  await page.getByRole('button', { name: 'Ask Kivo' }).click();
  await page.getByRole('button', { name: 'I understand' }).click();
  await page.getByRole('button', { name: 'How much sleep does my child need?' }).click();
  await page.getByRole('link', { name: 'The whole article' }).click();
  await page.getByRole('heading', { name: 'How much sleep does my child need?' }).waitFor();
  await page.goBack();

  // What is typed while an answer is awaited stays.
  await field(page).fill('When can she drink water?');
  await page.route('**/ask-wfd/ask', async (route) => {
    await field(page).fill('And how much of it?');
    await route.continue();
  });
  await send(page);
  await page.getByText('When can my baby drink water?').first().waitFor();
  assert.equal(await field(page).inputValue(), 'And how much of it?');

  await page.reload();
  await page.getByText('When can my baby drink water?').first().waitFor();
  assert.equal(await field(page).inputValue(), 'And how much of it?');
  await page.getByRole('button', { name: 'More options' }).click();
  await page.getByRole('button', { name: 'Earlier questions' }).click();
  await page.getByRole('button', { name: 'Copy this answer' }).nth(1).waitFor();
});

test('in an emergency the number stands there before any answer, without a connection too', async () => {
  const page = await app.signIn('ana', '/ask-kivo', ACCEPTED);
  await field(page).fill('She is not breathing');
  const ambulance = page.getByRole('button', { name: /^Call Ambulance/ });
  await ambulance.waitFor();
  await page.context().setOffline(true);
  await send(page);
  await page.getByText('Not sent').waitFor();
  await ambulance.waitFor();
  await page.context().setOffline(false);
  await page.getByText('If this is happening now, call the emergency number at once').waitFor();
  await ambulance.waitFor();
});
