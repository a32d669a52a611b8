import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays, at, dayOf } from '../server/foundation/time';
import { button, startApp, ZONE } from './support';

const app = startApp();

/** A day of last week, by its place in it, on the phone of the tests. */
function lastWeek(weekday: number) {
  const today = dayOf(new Date(), ZONE);
  const day = addDays(today, weekday - 7 - new Date(today).getUTCDay());
  const format = { timeZone: 'UTC', day: 'numeric', month: 'long', year: 'numeric', weekday: 'long' } as const;
  return {
    at: (time: string) => at(day, time, ZONE).toISOString(),
    name: new Intl.DateTimeFormat('en-GB', format).format(new Date(day)).replace(/^(\w+),? /, '$1, '),
  };
}

/** Of whom nothing is logged yet. */
const zoe = () => app.babyOf('zara', 'Zoe');

test('whoever comes for the first time is told what diaper logs are good for, once', async () => {
  const page = await app.signIn('zara', '/more-diaper-change-details', { DIAPER_INTRO_SHOWN: false });
  const slides = page.getByRole('dialog'); // the page has a "Next day" of its own
  for (const name of ['Next', "Let's start"]) await slides.getByRole('button', { name }).click();
  await page.getByText('No diaper logged yet').waitFor();
  await page.reload();
  await button(page, 'Log diaper').first().click();
  await page
    .getByRole('heading', { name: /diaper/i })
    .first()
    .waitFor();
});

test('a night shows on both of its days, in the week, the month and the list, until it is deleted', async () => {
  const [tuesday, wednesday] = [lastWeek(2), lastWeek(3)];
  const { log } = await zoe();
  const night = { startDate: tuesday.at('22:03'), endDate: wednesday.at('05:57') };
  const sleep = { duration: 7 * 3600 + 54 * 60, timeTakenToSleep: 5, place: 'In arms' };
  await log({ activityType: 'sleep', ...night, sleep });

  const page = await app.signIn('zara', '/more-sleep-detail');
  await page.getByRole('tab', { name: 'Week' }).click();
  await button(page, 'Previous week').click();
  const on = (day: string) => button(page, new RegExp(`^${day}, .* 22:03 – 05:57 Slept 7 h 54 m$`));
  await on('Tuesday').waitFor();
  await on('Wednesday').waitFor();

  await page.getByRole('tab', { name: 'Day' }).click();
  for (const [{ name }, asleep] of [
    [tuesday, '1 h 57 m'],
    [wednesday, '5 h 57 m'],
  ] as const) {
    await page.getByRole('radio', { name }).click();
    await page.getByText(asleep).first().waitFor();
    await page.getByText(/Slept 7 h 54 m/).waitFor();
  }
  await page.getByRole('radio', { name: lastWeek(4).name }).click();
  await page.getByText(/: no sleep logged$/).waitFor();

  await page.getByRole('radio', { name: wednesday.name }).click();
  await page.getByRole('tab', { name: 'Month' }).click();
  await button(page, /: 1 entry$/)
    .first()
    .click();
  await page.getByRole('tab', { name: 'Week', selected: true }).waitFor();
  await page.getByRole('tab', { name: 'Day' }).click();
  await page.getByRole('radio', { name: wednesday.name }).click();
  await page.getByRole('tab', { name: 'Week' }).click();
  const threeInTheMorning = { x: 15, y: 106 };
  await on('Wednesday').click({ position: threeInTheMorning });
  await button(page, 'Delete entry').click();
  await button(page, /^Delete$/).click();
  await page.getByText('No sleep logged yet').waitFor();
});

test('a long day of diapers is there to its end, each change once', async () => {
  const monday = lastWeek(1);
  const { log } = await zoe();
  for (let at = 0; at < 45; at++) {
    const startDate = monday.at(`${String(8 + Math.floor(at / 4)).padStart(2, '0')}:${(at % 4) * 15 || '00'}`);
    const diaper = { type: at % 3 ? 'wet' : 'dirty', color: '', consistency: '', texture: '' };
    await log({ activityType: 'diaper', startDate, endDate: startDate, diaper });
  }
  const page = await app.signIn('zara', '/more-diaper-change-details');
  await page.getByRole('tab', { name: 'Week' }).click();
  await button(page, 'Previous week').click();
  await page.getByText('30 times').waitFor();
  await page.getByRole('tab', { name: 'Day' }).click();
  await page.getByRole('radio', { name: monday.name }).click();
  await page.getByText('45', { exact: true }).waitFor();

  const times = new Set<string>();
  const patience = Date.now() + 15_000;
  while (!times.has('08:00') && Date.now() < patience) {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 600);
    for (const text of await page.getByText(/^\d\d:\d\d/).allTextContents()) times.add(text);
  }
  assert.equal(times.size, 45);

  // Another day begins at its top again.
  const asked = page.waitForRequest((request) => request.url().endsWith('activity-details-data'));
  await page.getByRole('radio', { name: lastWeek(2).name }).dispatchEvent('click');
  assert.equal((await asked).postDataJSON().timeline.page, 1);
});
