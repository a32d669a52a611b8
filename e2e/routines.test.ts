import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { RoutineItem } from '@contract/routines';
import { atHome, button, heading, startApp } from './support';

const app = startApp();

const SEEN = { ROUTINE_INTRO_SHOWN: 'true' };

async function add(who: string, baby: string, item: object): Promise<RoutineItem> {
  const { id } = await app.babyOf(who, baby);
  const days = [0, 7].map((ahead) => new Date(Date.now() + ahead * 86_400_000).toISOString());
  return app.call(`/patient-tracking/routine/${id}`, {
    as: await app.tokensOf(who),
    body: { otherActivityType: '', startDate: days[0], endDate: days[1], ...item },
  });
}

test('a fresh diaper is planned, logged from the routine and ticked off, at home too', async () => {
  const { Leo } = await app.babiesOf('ana');
  const page = await app.signIn('ana', '/baby-schedule', { ...SEEN, BABY_DETAILS: Leo });
  await page.getByText('No routine for Leo on this day').waitFor();
  await button(page, 'Add activity').click();
  await button(page, 'Add to the routine').click();
  await page.getByText('Please choose an activity.').waitFor();
  await page.getByRole('radio', { name: 'Other' }).click();
  await page.getByRole('radio', { name: 'Bath time' }).click();
  const title = page.getByRole('textbox', { name: 'Title' });
  assert.equal(await title.inputValue(), 'Bath time');
  await page.getByRole('radio', { name: 'Diaper' }).click();
  assert.equal(await title.inputValue(), 'Diaper');
  await title.fill('Diaper before bed');
  await page.reload(); // nothing is lost
  await button(page, 'Add to the routine').click();
  await button(page, 'Done').click();

  await page.goto('/baby-schedule');
  await button(page, /^Diaper before bed/)
    .first()
    .click();
  await button(page, 'Save diaper change').click();
  await button(page, /^Done$/).click();
  await button(page, /^Diaper before bed, .*Wet/i).waitFor();
  await page.getByText('1 of 1 done').waitFor();

  await page.goto('/');
  await atHome(page);
  await heading(page, "Today's routine").waitFor();
  await button(page, /^Diaper before bed, .*Wet/i).waitFor();
  for (const latest of [/^Feeding/, /^Sleep/, /^Diaper/])
    await button(page, latest)
      .filter({ hasText: /ago|Just now/ })
      .waitFor();
});

test('what was logged stays when an item is taken out: it ends instead', async () => {
  const page = await app.signIn('ana', '/baby-schedule', SEEN);
  await heading(page, "Mia's routine").waitFor();
  await button(page, 'Edit routine').click();
  await button(page, 'Remove Bedtime').click();
  await button(page, 'Delete from all days').click();
  await button(page, 'Delete').click();
  await page.getByText('Something was logged for it already').waitFor();
  await button(page, /^End after/).click();
  await page.getByText(/^Bedtime ends after/).waitFor();
  await button(page, 'Back').click();
  await button(page, /^Bedtime/).waitFor();
  await button(page, 'Next week').click();
  await page.getByText('Breakfast').waitFor();
  assert.equal(await page.getByText('Bedtime', { exact: true }).count(), 0);
});

test('a caregiver plans and logs, but takes out only what is their own', async () => {
  const { Zoe } = await app.babiesOf('ana');
  await add('zara', 'Zoe', { activityType: 'sleep', title: 'Rest after school', time: '14:00' });
  await add('ana', 'Zoe', { activityType: 'temperature', title: 'Check for fever', time: '18:00' });
  const page = await app.signIn('ana', '/edit-baby-schedule', { ...SEEN, BABY_DETAILS: Zoe });
  await button(page, 'Remove Check for fever').waitFor();
  await page.getByText('Rest after school').waitFor();
  assert.equal(await button(page, 'Remove Rest after school').count(), 0);
});
