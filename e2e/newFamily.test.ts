import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';
import type { Tokens } from '@contract/account';
import type { Baby } from '@contract/babies';
import { json } from '../server/db/connection';
import { PASSWORD, UNITS } from '../server/demo';
import { atHome, exactly, startApp } from './support';

/** As a real family finds it: nobody is there, and Google isn't set up. */
const app = startApp(undefined, { demo: false, standInProvider: false });
const { button, heading } = exactly;

const DAY_MS = 86_400_000;

/** Priya, whose child is four months old. */
async function signIn(path: string) {
  const email = `${randomUUID()}@example.org`;
  const as: Tokens = await app.call('/user/signup', { body: { firstName: 'Priya', email, password: PASSWORD } });
  await app.services.db.rows`
    update users set email_verified = true, on_boarded = true, phone_number = '+91-9876543210', default_units = ${json(UNITS)}
    where email = ${email}`;
  const dob = new Date(Date.now() - 130 * DAY_MS).toISOString();
  const child: Baby = await app.call('/patient-tracking/patient', {
    as,
    body: { firstName: 'Aarav', gender: 'male', dob },
  });
  const area = `/patient-tracking/activity/vaccination/${child.id}`;
  await app.call(`${area}/resetVaccinations`, { as, body: { region: 'india' } });
  const page = await app.open('/', { JWT_TOKEN: as.accessToken, REFRESH_TOKEN: as.refreshToken });
  await atHome(page);
  await page.goto(path);
  return page;
}

test('no page offers a way in that leads nowhere', async () => {
  const page = await app.open();
  await button(page, 'Continue with e-mail').waitFor();
  assert.equal(await button(page, /Google/).count(), 0);
});

test('pages have no row for what the host has not set up, and say of nothing that it was not found', async () => {
  const page = await signIn('/profile');
  await button(page, 'Share the app').waitFor();
  assert.equal(await button(page, 'Rate the app').count(), 0);
  await page.goto('/help-and-support');
  await button(page, 'Send message').waitFor();
  assert.equal(await page.getByText(/wrenfold\.example|Garden Lane/).count(), 0);
  await page.goto('/search-post');
  await page.getByText('Nobody has written here yet').waitFor();
  await page.getByRole('searchbox').fill('colic');
  await page.getByText('Nothing found').waitFor();
  await page.goto('/tracking');
  await button(page, 'Add your own activity').click();
  await heading(page, 'Your own activity').waitFor();
});

test('where no doctor answers, the menu names none, and the page says who helps', async () => {
  const page = await signIn('/more');
  await button(page, /^Parenting guides/).waitFor();
  await button(page, /^Ask an expert/).waitFor({ state: 'detached' });
  await page.goto('/ask-questions');
  await page.getByText('No doctor answers here yet').waitFor();
  await button(page, /112/).waitFor();
  await button(page, 'Ask Kivo').waitFor();
  await button(page, 'Add a doctor').click();
  await heading(page, 'Our doctors').waitFor();
  await button(page, 'Add a doctor').click();
  await heading(page, 'New doctor').waitFor();
});

test('whoever joins with an older baby copies its card, and nothing is late before that', async () => {
  const page = await signIn('/');
  await button(page, /^Given already/).waitFor();
  assert.equal(await page.getByText('Overdue').count(), 0);
  await page.goto('/vaccination');
  await button(page, /^Given already.*vaccines/).waitFor();
  assert.equal(await page.getByText('Overdue').count(), 0);
  await button(page, /^Given already/).click();
  await page.getByRole('group', { name: 'At birth' }).getByRole('checkbox', { name: 'All' }).click();
  await page.getByRole('checkbox', { name: 'Pentavalent, dose 1' }).click();
  await button(page, 'Save 4 vaccines').click();
  await button(page, /^Overdue for Aarav/).waitFor();
  await page.getByRole('tab', { name: 'At birth' }).click();
  await page.getByText('3 of 3 taken').waitFor();
});

test('the emergency card of a new family has the number of the mother', async () => {
  const page = await signIn('/');
  await button(page, 'Open the card').click();
  await heading(page, 'Identification cards').waitFor();
  await button(page, /Priya.*98765 43210/).waitFor();
});

test('a family that gives bottles alone opens its feeds there, and the form for the next one', async () => {
  const page = await signIn('/');
  const isShown = (name: string) => page.getByRole('tab', { name, selected: true }).waitFor();
  await button(page, 'Log: Feeding').click();
  await isShown('Nursing');
  await page.getByRole('tab', { name: 'Bottle' }).click();
  await button(page, 'Amount: more').click();
  await page.getByRole('radio', { name: 'Formula' }).click();
  await button(page, 'Save feeding').click();
  await button(page, 'Done').click();
  await button(page, 'Log: Feeding').click();
  await isShown('Bottle');
  await page.goto('/more-feeding-detail');
  await isShown('Bottle');
});
