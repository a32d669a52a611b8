import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, pickPhoto, runningTimer, signInByHand, startApp, switchTo } from './support';

const app = startApp();
const note = (page: Page) => page.getByPlaceholder('Add a note');
const MINUTE = 60_000;

test('two presses log a wet diaper', async () => {
  const mia = await app.babyOf('ben', 'Mia');
  const page = await app.signIn('ben');
  await button(page, 'Log: Diaper').click();
  await button(page, 'Save').click();
  await page.getByRole('heading', { name: 'Diaper change saved' }).waitFor();
  const { diaper, startDate } = await mia.latest('diaper');
  assert.equal(diaper?.type, 'wet');
  assert.ok(Date.now() - Date.parse(startDate) < MINUTE);
  await button(page, /^Done$/).click();
  await button(page, /^Diaper Changed Just now Type Wet/).waitFor();
});

test('a sleep is timed through a reload, and kept with its note while the connection is lost', async () => {
  const mia = await app.babyOf('ben', 'Mia');
  const page = await app.signIn('ben');
  await page.clock.install();
  await button(page, 'Log: Sleep').click();
  await button(page, 'Start').click();
  await page.clock.fastForward(25 * MINUTE);
  const time = page.getByRole('timer').filter({ hasText: /^25/ });
  await time.waitFor();
  await page.reload();
  await time.waitFor();

  await button(page, 'Change times or add a note').click();
  await note(page).fill('In the pram');
  await page.reload();
  await page
    .getByRole('main', { name: 'Log sleep' })
    .getByText(/^Entered at .* not saved yet/)
    .waitFor();
  await page.context().setOffline(true);
  await button(page, 'Go on without a connection').click();
  await button(page, 'Save').click();
  await page.getByText('Everything you entered is still here').waitFor();
  await button(page, 'OK').click();
  assert.equal(await note(page).inputValue(), 'In the pram');

  await page.context().setOffline(false);
  await button(page, 'Save').click();
  await page.getByRole('heading', { name: 'Sleep saved' }).waitFor();
  const { sleep, notes } = await mia.latest('sleep');
  assert.equal(notes, 'In the pram');
  assert.ok([25, 26].includes(Math.floor(sleep.duration / 60))); // the steps above take their time, too
  await button(page, /^Done$/).click();
  await button(page, 'Log: Sleep').click();
  await button(page, 'Start').waitFor(); // the next one starts from nothing
});

test('a sleep that was stopped at home keeps its photo until its times fit', async () => {
  const leo = await app.babyOf('ben', 'Leo');
  const at = (minutesAgo: number) => new Date(Date.now() - minutesAgo * MINUTE).toISOString();
  const sleep = { duration: 1500, timeTakenToSleep: 0, place: '' };
  // Whether he has slept in the last hour depends on the time of day.
  await app.services.db.rows`delete from activities where baby_id = ${leo.id} and type = 'sleep'`;
  await leo.log({ activityType: 'sleep', startDate: at(30), endDate: at(5), sleep });
  const page = await app.signIn('ben', '/', { TIMER_DATA: [runningTimer(leo.id, Date.now() - 40 * MINUTE)] });
  await switchTo(page, 'Leo');
  await button(page, 'Stop').click();

  const timer = button(page, 'Back to the timer');
  await timer.waitFor();
  await button(page, 'Add a photo').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Choose from your photos').click();
  await page.route('**/attachment/upload', (route) => route.abort());
  await (await chooser).setFiles('src/assets/icon.png');
  const photo = button(page, 'Remove photo 1');
  const again = button(page, 'Try again');
  await again.waitFor();
  assert.equal(await timer.count(), 0); // there it would be lost
  await button(page, 'Save').click();
  await page.getByText('A photo is not uploaded yet').waitFor();
  await page.unroute('**/attachment/upload');
  await page.context().setOffline(true);
  await page.getByText('Internet Connection Lost').waitFor();
  await page.context().setOffline(false);
  await again.waitFor({ state: 'hidden' }); // it goes by itself
  await photo.waitFor();
  await button(page, 'Save').click();
  await page.getByText('there is already an entry at this time').waitFor();
  await button(page, 'OK').click();
  await photo.waitFor();

  await button(page, /^Total time/).click();
  await page.getByRole('slider', { name: 'min' }).press('9');
  await button(page, 'Save').last().click();
  await button(page, 'Total time, 9 m').waitFor();
  await button(page, 'Save').click();
  await page.getByRole('heading', { name: 'Sleep saved' }).waitFor();
  const saved = await leo.lastButOne('sleep'); // it began with the timer, before the other one
  assert.deepEqual([saved.sleep?.duration, saved.images.length], [540, 1]);
  await button(page, /^Done$/).click();
  await button(page, /^Sleep Awoke \d m ago Duration 25 m/).waitFor();
  assert.equal(await page.getByRole('timer').count(), 0);
});

test('a photo that was on its way when the page was closed goes on when the form is opened again', async () => {
  const page = await app.signIn('ana', '/diaper-change');
  await page.route('**/attachment/upload', (route) => route.abort());
  await button(page, 'Add a photo').click();
  await pickPhoto(page);
  await button(page, 'Try again').waitFor();
  await page.unroute('**/attachment/upload');
  const stored = page.waitForResponse((reply) => reply.url().endsWith('/attachment/upload') && reply.ok());
  await page.reload();
  await stored;
  await button(page, 'Remove photo 1').waitFor();
});

test('a record that is changed shows at once where it was opened', async () => {
  const page = await app.signIn('ana', '/more-diaper-change-details');
  await button(page, /^Diaper change Wet/)
    .first()
    .click();
  await button(page, 'Edit').click();
  await page.getByRole('radio', { name: 'Dirty' }).click();
  await button(page, /^Colour/).click();
  await page.getByRole('radio', { name: 'Green' }).click();
  await button(page, /^Consistency/).click();
  await page.getByRole('radio', { name: 'Soft' }).click();
  await note(page).fill('After the carrots');
  await page.goBack();
  await button(page, 'Stay').click();
  await button(page, 'Save changes').click();
  await button(page, /^Done$/).click();
  await button(page, /^Diaper change Dirty.*Soft.*After the carrots/).waitFor();
});

/** Elsewhere, while a form is open here. */
async function endSession(page: Page, save: string) {
  await app.services.db.rows`delete from sessions`;
  // Something else that asks the server may learn of it before.
  await button(page, save)
    .click({ timeout: 2000 })
    .catch(() => {});
  await page.getByText('Session Expired').waitFor();
  await button(page, 'Okay').click();
}

test('what was typed when a session ended elsewhere waits for its user, and for nobody else', async () => {
  const page = await app.signIn('ben', '/diaper-change');
  await note(page).fill('Cream');
  await endSession(page, 'Save');
  await signInByHand(page, 'ben@example.org');
  await page
    .getByRole('main', { name: 'Log diaper change' })
    .getByText(/^Entered at .* not saved yet/)
    .waitFor();
  assert.equal(await note(page).inputValue(), 'Cream');

  await endSession(page, 'Save');
  await signInByHand(page, 'ana@example.org');
  await note(page).waitFor();
  assert.equal(await note(page).inputValue(), '');
});

test('a record that was being changed when the session ended is changed after the sign-in, for its baby', async () => {
  const leo = () => app.babyOf('ana', 'Leo');
  const diaper = { type: 'wet', color: '', consistency: '', texture: '' };
  // At some hours the last one isn't among the newest five entries, which the home screen shows.
  const { id, babyId } = await (await leo()).log({
    activityType: 'diaper',
    startDate: new Date().toISOString(),
    diaper,
  });
  const page = await app.signIn('ana', '/', { BABY_DETAILS: { id: babyId } });
  await button(page, /^Diaper change .*by/)
    .first()
    .click();
  await button(page, 'Edit').click();
  await note(page).fill('Cream');
  await endSession(page, 'Save changes');
  await signInByHand(page, 'ana@example.org');
  await button(page, 'Save changes').click();
  await page.getByRole('heading', { name: 'Leo: ' }).waitFor();
  const changed = await (await leo()).latest('diaper');
  assert.deepEqual([changed.id, changed.notes], [id, 'Cream']);
});
