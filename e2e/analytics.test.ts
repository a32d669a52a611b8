import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays, at, dayOf } from '../server/foundation/time';
import { button, comeBack, startApp, ZONE } from './support';

const app = startApp();

/** A moment of a week before this one, by its place in it. */
function before(weeks: number, weekday: number, time: string) {
  const today = dayOf(new Date(), ZONE);
  return at(addDays(today, weekday - 7 * weeks - (new Date(today).getUTCDay() || 7)), time, ZONE).toISOString();
}

test('a week stands beside the one before, and its days agree with it to the minute', async () => {
  const { log } = await app.babyOf('zara', 'Zoe');
  const sleep = (startDate: string, endDate: string) => {
    const duration = (Date.parse(endDate) - Date.parse(startDate)) / 1000;
    return log({ activityType: 'sleep', startDate, endDate, sleep: { duration, timeTakenToSleep: 5, place: '' } });
  };
  await sleep(before(2, 3, '13:00'), before(2, 3, '14:10'));
  await sleep(before(1, 2, '22:03'), before(1, 3, '05:57'));

  const page = await app.signIn('zara', '/more-analytics');
  await page.getByRole('tab', { name: 'Weekly' }).click();
  await button(page, 'Previous week').click();
  await button(page, /^Sleep 7 h 54 m 1 h 10 m/).click();
  await page.getByText('Average length').waitFor();
  await button(page, /^Tuesday, .* 22:03 – 05:57 Slept 7 h 54 m(,|$)/).waitFor();

  // A press beside the records leads to their day.
  await button(page, /^Wednesday, /).press('Enter');
  await button(page, /^Sleep 5 h 57 m 1 h 57 m/).waitFor();
  await page.getByRole('tab', { name: 'Interval' }).click();
  const only = (name: string) => page.getByRole('checkbox', { name, exact: true }).click();
  await only('Sleep');
  await page.getByText('6 days').waitFor();
  await only('Sleep');
  await only('Bottle');
  await page.getByText('Nothing of what you chose is logged for Zoe yet').waitFor();
});

test('a day that is looked at again in the evening is compared with all of yesterday until then', async () => {
  const yesterday = (time: string) => at(addDays(dayOf(new Date(), ZONE), -1), time, ZONE).toISOString();
  const { log } = await app.babyOf('zara', 'Zoe');
  const sleep = { duration: 4200, timeTakenToSleep: 5, place: '' };
  await log({ activityType: 'diaper', startDate: yesterday('06:00'), diaper: { type: 'wet' } }); // to compare in the morning
  await log({ activityType: 'sleep', startDate: yesterday('13:00'), endDate: yesterday('14:10'), sleep });
  const page = await app.signIn('zara', '/profile');
  const turnTo = async (hour: number) =>
    page.clock.setFixedTime(await page.evaluate((hour) => new Date().setHours(hour, 30, 0, 0), hour));
  await turnTo(9);
  await page.goto('/more-analytics');
  await page.getByText('Yesterday by this time').waitFor();
  assert.equal(await button(page, /^Sleep /).count(), 0);
  await turnTo(20);
  await comeBack(page);
  await button(page, /^Sleep - 1 h 10 m/).waitFor();
});
