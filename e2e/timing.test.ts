import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, startApp, switchTo } from './support';

const app = startApp();
const MINUTE = 60_000;

test('water is drunk in a moment, whatever the timer counts, and stays as it was entered', async () => {
  const mia = await app.babyOf('ana', 'Mia');
  const page = await app.signIn('ana');
  const log = async (name: string) => {
    await button(page, 'Log an activity').click();
    await page.getByRole('dialog').getByRole('button', { name }).click();
  };
  await log('Indoor play');
  await button(page, 'Start').click();
  await page.goBack();
  await log('Drink water');
  await button(page, 'Save the water').click();
  await page.getByText('Please enter an amount above 0.').waitFor();
  await button(page, 'Amount: more').click();
  await button(page, 'Save the water').click();
  await page.getByRole('heading', { name: 'Drink water saved' }).waitFor();
  const { other, startDate, endDate } = await mia.latest('other');
  assert.deepEqual(other, { duration: 0, amount: 10, amountUnit: 'ml' });
  assert.equal(startDate, endDate);
  await button(page, /^Done$/).click();
  await page.getByText('Mia: Indoor play').waitFor();
});

test('what is timed may turn out to be something else, and keeps its time', async () => {
  const mia = await app.babyOf('ben', 'Mia');
  // What was logged in this very minute could be the latest as well.
  await app.services.db.rows`delete from activities where baby_id = ${mia.id} and type = 'other'`;
  const page = await app.signIn('ben');
  await page.clock.install();
  await button(page, 'Log: Others').click();
  await page.getByRole('radio', { name: 'Bath time' }).click();
  await button(page, 'Start').click();
  await page.clock.fastForward(25 * MINUTE);
  await button(page, 'Activity, Bath time').click();
  await page.getByRole('radio', { name: 'Crawling' }).click();
  await page.reload();
  await page.getByRole('timer').filter({ hasText: /^25/ }).waitFor();
  await button(page, 'Change times or add a note').click();
  await page.getByRole('radio', { name: 'Loved it' }).click();
  await button(page, 'Save crawling').click();
  await page.getByRole('heading', { name: 'Crawling saved' }).waitFor();
  const { otherActivityType, other, details } = await mia.latest('other');
  assert.deepEqual([otherActivityType, Math.floor(other.duration / 60)], ['crawling', 25]);
  assert.equal((details as { reaction: string }).reaction, 'loved-it');
});

test('an hour of pumping outlasts the background, another baby and a refusal', async () => {
  const leo = await app.babyOf('ben', 'Leo');
  const now = Date.now();
  const at = (minutes: number) => new Date(now + minutes * MINUTE).toISOString();
  const pumping = { duration: 600, amount: 50, amountUnit: 'ml', bottleLabel: '' };
  const sides = { leftBreastDuration: 600, rightBreastDuration: 0, leftBreastAmount: 50, rightBreastAmount: 0 };
  await leo.log({ activityType: 'pumping', startDate: at(20), endDate: at(30), pumping: { ...pumping, ...sides } });

  const page = await app.signIn('ben');
  await page.clock.install();
  await switchTo(page, 'Leo');
  await button(page, 'Log: Pumping').click();
  await page.getByRole('switch', { name: 'Both sides at once' }).click();
  await button(page, 'Left: Start').click();
  await page.clock.fastForward(60 * MINUTE);
  await page.goBack();
  await page.getByText('Pumping for Leo').waitFor();

  await switchTo(page, 'Mia');
  await page.getByText('Pumping for Leo').waitFor({ state: 'hidden' });
  await button(page, 'Log: Pumping').click();
  await button(page, 'Right: Start').click();
  await page.reload();
  await page.getByRole('timer').filter({ hasText: /^00/ }).waitFor();
  await page.goBack();
  await switchTo(page, 'Leo');
  await page
    .getByRole('timer')
    .filter({ hasText: /^01 : 00/ })
    .waitFor();

  await button(page, 'Stop').click();
  await button(page, 'Left breast: more').click();
  await button(page, 'Right breast: more').click();
  await button(page, 'Save pumping').click();
  await page.getByText('there is already an entry at this time').waitFor();
  await button(page, 'OK').click();
  await button(page, /^Left breast, 1 h/).waitFor();
  for (const side of ['Left', 'Right']) {
    await button(page, new RegExp(`^${side} breast, 1 h`)).click();
    await page.getByRole('slider', { name: 'min' }).press('9');
    await button(page, 'Save').last().click();
  }
  await button(page, 'Save pumping').click();
  await page.getByRole('heading', { name: 'Pumping saved' }).waitFor();
  const saved = await leo.lastButOne('pumping'); // it began with the timer, before the other one
  assert.equal(Date.parse(saved.endDate) - Date.parse(saved.startDate), 9 * MINUTE);
  assert.deepEqual([saved.pumping?.duration, saved.pumping?.amount], [1080, 20]);
  await button(page, /^Done$/).click();
  await page.getByText('Pumping for Leo').waitFor({ state: 'hidden' });
});

test('a phone that lies on its side starts a timer without scrolling', async () => {
  for (const [address, start, running] of [
    ['/sleep', 'Start', 'Stop'],
    ['/feeding', 'Left: Start', 'Left: Pause'],
    ['/pumping', 'Left: Start', 'Left: Pause'],
  ] as const) {
    const page = await app.signIn('zara', address);
    await page.setViewportSize({ width: 844, height: 390 });
    await page.reload();
    await button(page, start).waitFor();
    const { x, y, width, height } = (await button(page, start).boundingBox())!;
    await page.mouse.click(x + width / 2, y + height / 2);
    await button(page, running).waitFor();
  }
});
