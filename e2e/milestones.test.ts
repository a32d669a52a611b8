import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, startApp } from './support';

const app = startApp();

test('a parent answers what was open, corrects it, and takes it back', async () => {
  const mia = await app.babyOf('ana', 'Mia');
  const page = await app.signIn('ana');
  await page.getByRole('tab', { name: 'Milestones' }).click();
  await page.getByRole('tab', { name: '15 months', selected: true }).waitFor();
  await button(page, 'Brings things to show you').click();
  await page.getByRole('radio', { name: 'Not yet' }).click();
  await page.getByRole('textbox', { name: 'Add a note' }).fill('Keeps them all');
  await button(page, 'Save milestone').click();
  await button(page, /^Done$/).click();

  await button(page, /^Brings things to show you Not yet/).click();
  await page.getByRole('radio', { name: 'Reached' }).click();
  await button(page, 'Save changes').click();
  await page.getByRole('heading', { name: 'Mia: Milestone saved' }).waitFor();
  await button(page, /^Done$/).click();
  const { milestone, notes, status } = await mia.latest('milestone');
  assert.deepEqual([milestone?.status, notes, status], ['reached', 'Keeps them all', 'completed']);

  await button(page, /^Brings things to show you Reached/).click();
  await button(page, 'Delete entry').click();
  await button(page, /^Delete$/).click();
  const open = page.getByRole('button', { name: 'Brings things to show you', exact: true });
  await open.waitFor();

  // The other parent is faster: what was typed goes along to that entry.
  await open.click();
  await page.getByRole('textbox', { name: 'Add a note' }).fill('Today a shoe');
  const at = new Date().toISOString();
  const answer = { milestoneId: milestone!.milestoneId, status: 'not_sure' };
  await mia.log({
    activityType: 'milestone',
    startDate: at,
    status: 'not_complete',
    notes: 'A spoon?',
    milestone: answer,
  });
  await button(page, 'Save milestone').click();
  await button(page, 'Open the entry').click();
  await page.getByRole('heading', { name: 'Edit milestone' }).waitFor();
  assert.equal(await page.getByRole('textbox', { name: 'Add a note' }).inputValue(), 'A spoon?\nToday a shoe');

  const ben = await app.signIn('ben', '/milestone-details');
  await button(ben, /^Brings things to show you Not sure/).click();
  await ben.getByRole('radio', { name: 'Reached' }).click();
  await button(ben, 'Save changes').click();
  await ben.getByRole('heading', { name: 'Mia: Milestone saved' }).waitFor();
});

test('a milestone is found by a word of it, or made up', async () => {
  const page = await app.signIn('ana', '/milestone-details');
  await button(page, 'Log milestone').click();
  await page.getByRole('searchbox', { name: 'Search milestones' }).fill('feeds the cat');
  await page.getByText('No milestone found').waitFor();
  await button(page, 'Add “feeds the cat”').click();
  await button(page, /^Save$/).click();
  await page.getByRole('heading', { name: 'feeds the cat' }).waitFor();
  await button(page, 'Save milestone').click();
  await button(page, /^Done$/).click();
  await page.getByRole('tab', { name: 'All', exact: true }).click();
  await page.getByRole('heading', { name: '3 years' }).scrollIntoViewIfNeeded(); // it stands last in a long list
  await button(page, /^feeds the cat Reached/).waitFor();

  await button(page, 'Log milestone').click();
  await page.getByRole('searchbox', { name: 'Search milestones' }).fill('letters');
  await button(page, /^Knows some letters/).click();
  await page.getByText('It is early for this one.').waitFor();
  assert.equal(await button(page, 'Save milestone').count(), 0);
});

test('whoever only helps is offered to answer, not to change what others said', async () => {
  const { Zoe } = await app.babiesOf('ana');
  const page = await app.signIn('ana', '/milestone-details', { BABY_DETAILS: Zoe });
  await page.getByRole('tab', { name: 'Year 5', selected: true }).waitFor();
  await button(page, /Counts to ten Reached/).click();
  await page.getByText('by Zara Khan').waitFor();
  assert.deepEqual([await button(page, 'Edit').count(), await button(page, 'Delete entry').count()], [0, 0]);
});
