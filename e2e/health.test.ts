import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { HealthInfo } from '@contract/family';
import { button, loseAnswer, startApp } from './support';

const app = startApp();

async function healthOf(name: string) {
  const [as, babies] = [await app.tokensOf('ana'), await app.babiesOf('ana')];
  const all: HealthInfo[] = await app.call(`/patient-tracking/patient/health-info/${babies[name]!.id}`, { as });
  return all.map(({ subType, name, description }) => [subType, name, description].join(': '));
}

test('an allergy that was just found in the directory stops the medicine that holds it', async () => {
  const page = await app.signIn('ana', '/allergies');
  await button(page, 'Add an allergy').click();
  await button(page, 'Save allergy').click();
  await page.getByText('What is the baby allergic to?').waitFor();
  await page.getByLabel('Reaction').fill('Swollen eyes'); // and what was it?
  await button(page, /^Allergic to/).click();
  await page.getByRole('searchbox').fill('ibu');
  await button(page, /^Ibuprofen, Substance/).click();
  await button(page, 'Save allergy').click();
  await page.getByText('Saved for Mia').waitFor();
  assert.ok((await healthOf('Mia')).includes('medicine: Ibuprofen: Swollen eyes'));

  await page.goto('/medicine-details');
  await button(page, 'Add a medicine').last().click();
  await page.getByRole('searchbox').fill('ibuprofen');
  await button(page, /Ibuprofen \d+ mg/)
    .first()
    .click();
  await page.getByText('Mia is allergic to Ibuprofen').waitFor();
});

test('a food is found by any of its names, and stands in the list once', async () => {
  const page = await app.signIn('ana', '/allergies');
  await page.getByRole('tab', { name: 'Food' }).click();
  await button(page, 'Add an allergy').click();
  await button(page, /^Allergic to/).click();
  await page.getByRole('searchbox').fill('moongfali');
  await button(page, /^Peanut/).click();
  await page.getByText('Peanut is listed already').waitFor();
  await button(page, 'OK').click();
  await button(page, /^Allergic to/).click();
  await page.getByRole('radio', { name: 'moongfali' }).waitFor(); // searched for before
  await page.getByRole('searchbox').fill('jackfruit seeds');
  await button(page, 'Add “jackfruit seeds”').click();
  await page.getByLabel('What happened?').fill('Itchy tongue');
  await button(page, 'Save allergy').click();
  await page.getByText('Saved for Mia').waitFor();
  assert.ok((await healthOf('Mia')).includes('food: jackfruit seeds: Itchy tongue'));
});

test('an allergy has its name in the language of whoever deletes it', async () => {
  const page = await app.signIn('ana', '/allergies', { LANGUAGE_CODE: 'hi' });
  await page.getByRole('tab', { name: 'खाना' }).click();
  await button(page, /मूँगफली/).click();
  await button(page, 'हटाएँ').click();
  await page.getByText('“मूँगफली” को हटाएँ?').waitFor();
});

test('conditions of a baby and of the family are kept apart; who only helps reads them', async () => {
  const page = await app.signIn('ana', '/medical-record');
  await button(page, 'Add a condition').click();
  await button(page, /^Condition/).click();
  await page.getByRole('searchbox').fill('दमा');
  await button(page, 'Asthma').click();
  await button(page, 'Save condition').click();
  await page.getByText('Saved for Mia').waitFor();
  await page.getByRole('tab', { name: "Parents'" }).click();
  await button(page, 'Edit Asthma').click();
  const remove = async () => {
    await button(page, 'Delete').click();
    await page.getByText('Delete “Asthma”?').waitFor();
    await button(page, 'Delete').last().click();
  };
  await loseAnswer(page, /\/health-info\//);
  await remove();
  await button(page, 'OK').click();
  await remove();
  await page.getByText('Deleted for Mia').waitFor();
  assert.deepEqual(
    (await healthOf('Mia')).filter((entry) => entry.includes('Asthma')),
    ['medical_condition_children: Asthma: '],
  );

  const { Zoe } = await app.babiesOf('ana');
  const caregiver = await app.signIn('ana', '/medical-record', { BABY_DETAILS: Zoe });
  await caregiver.getByText('Wheezes when she has a cold').waitFor();
  assert.equal(await button(caregiver, /^(Edit|Add)/).count(), 0);
});
