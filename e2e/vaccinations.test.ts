import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Baby } from '@contract/babies';
import type { Vaccination } from '@contract/schedules';
import { button, heading, startApp } from './support';

const app = startApp();

async function mia() {
  const as = await app.tokensOf('ana');
  const baby: Baby = (await app.babiesOf('ana')).Mia!;
  const path = `/patient-tracking/activity/vaccination/${baby.id}/vaccinationSchedule`;
  const { results }: { results: Vaccination[] } = await app.call(path, { as });
  return { baby, answered: results.filter(({ status }) => status !== 'pending'), results };
}

test('a dose that is late is found at once, and recorded by one parent alone', async () => {
  const { baby, results } = await mia();
  const ana = await app.signIn('ana', '/vaccination');
  const ben = await app.signIn('ben', '/vaccination');
  for (const page of [ana, ben]) {
    await button(page, /^Overdue for Mia, Pneumococcal/).click();
    await button(page, /^Pneumococcal.*Overdue/).click();
  }
  await button(ana, 'Call 112 now').waitFor();
  await button(ana, /^Symptoms, /).click();
  await ana.getByRole('checkbox', { name: 'Fever' }).click();
  await button(ana, 'Done').click();
  await button(ana, 'Save vaccination').click();
  await ana.getByText('When was it given? Choose the day.').waitFor();
  await ana.getByRole('radio', { name: 'Today' }).click();
  await button(ana, 'Save vaccination').click();
  await heading(ana, 'Mia: Vaccination saved').waitFor();
  await button(ana, 'Not now').click();
  await button(ana, /^Pneumococcal \(PCV\), booster.*Taken/).waitFor();

  await ben.getByRole('radio', { name: 'Skipped' }).click();
  await button(ben, 'Save vaccination').click();
  await heading(ben, 'This vaccination is already recorded.').waitFor();
  const [dose, ...more] = (await mia()).results.filter(({ details }) => details.id === 'vaccine-india-pcv-booster');
  assert.deepEqual([dose?.id, dose?.status, more], [results.find(({ id }) => id === dose?.id)?.id, 'completed', []]);
  assert.deepEqual(dose?.vaccination.postVaccineSymptoms, ['fever']);
  assert.equal(dose?.babyId, baby.id);
  await button(ben, 'Open the entry').click();
  await ben.getByRole('dialog').getByText('by Ana Roy').waitFor();
  assert.equal(await button(ben, 'Edit').count(), 0); // it is hers
});

test('a vaccine that no programme has is added, logged, and planned again', async () => {
  const page = await app.signIn('ana', '/vaccination');
  await button(page, 'Add a vaccination').click();
  await page.getByRole('searchbox').fill('Tick bite');
  await button(page, 'Add “Tick bite”').click();
  await button(page, 'Save').click();
  await page.getByText('Please choose what the vaccine protects against.').waitFor();
  await page.getByLabel('What is it for?').fill('For the forest');
  await button(page, 'Back').click();
  await button(page, 'Stay').click();
  await button(page, /^Protects against/).click();
  await page.getByRole('dialog').getByRole('searchbox').fill('tick');
  await page.getByRole('checkbox', { name: /^Tick-borne/ }).click();
  await button(page, 'Done').click();
  await button(page, 'Save').click();

  await page.getByRole('radio', { name: 'Taken' }).click();
  await button(page, 'Save vaccination').click();
  await button(page, 'Yes, set a reminder').click();
  await heading(page, 'Plan the next dose').waitFor();
  await button(page, 'Save vaccination').click();
  await button(page, /^Done$/).click();
  await page.getByRole('tab', { name: 'Custom' }).click();
  await button(page, /^Tick bite.*Taken/).waitFor();
  await button(page, /^Tick bite.*Due/).waitFor();
});

test('a dose is taken back, and waits again for its day', async () => {
  const page = await app.signIn('ana', '/vaccination');
  await page.getByRole('tab', { name: 'At birth' }).click();
  await button(page, /^BCG.*Taken/).click();
  await heading(page, 'Edit vaccination').waitFor();
  await button(page, 'Delete entry').click();
  await button(page, /^Delete$/).click();
  await button(page, /^BCG.*Ask the doctor/).waitFor(); // it is for the first year
});

test('another country keeps what was given, and a caregiver leaves the country alone', async () => {
  const before = (await mia()).answered;
  const page = await app.signIn('ana', '/vaccination');
  await button(page, 'More options').click();
  await button(page, 'Change country').click();
  await button(page, 'Confirm').click();
  await page.getByRole('radio', { name: 'Germany' }).click();
  await button(page, 'Save').click();
  await page.getByText(/doses that you have recorded stay/).waitFor();
  await button(page, 'Change country').click();
  await page.getByText(/Vaccination calendar, 2026/).waitFor();
  await page.getByRole('tab', { name: 'All' }).click();
  await button(page, /^6-in-1 \(hexavalent\), dose 1.*Ask the doctor/).click();
  await page.getByText(/^Ask the doctor whether Mia still needs this dose/).waitFor();
  const { answered, results } = await mia();
  assert.deepEqual(answered.map(({ id }) => id).sort(), before.map(({ id }) => id).sort());
  assert.ok(results.some(({ details }) => details.id === 'vaccine-germany-mmr-2'));

  const Zoe = (await app.babiesOf('ana')).Zoe;
  const other = await app.signIn('ana', '/vaccination', { BABY_DETAILS: Zoe });
  await button(other, 'More options').click();
  await button(other, 'Change country').click();
  await other.getByText('Only parents and guardians can choose the country for vaccinations.').waitFor();
});
