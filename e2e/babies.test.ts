import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  atHome,
  button,
  comeBack,
  everythingKept,
  heading,
  loseAnswer,
  pickPhoto,
  reopenLater,
  runningTimer,
  startApp,
} from './support';

const app = startApp();

async function openProfile(page: Page, name: string) {
  await button(page, new RegExp(`^${name}`)).click();
  await heading(page, name).waitFor();
}

async function enter(page: Page, question: RegExp, ...amounts: string[]) {
  await button(page, question).click();
  for (const [at, amount] of amounts.entries()) await page.getByPlaceholder('0').nth(at).fill(amount);
  await button(page, /^Set \d/).click();
  await page.getByPlaceholder('0').first().waitFor({ state: 'detached' });
}

test('a new baby is stored once, when its birth is plausible and confirmed, though the first answer is lost', async () => {
  const page = await app.signIn('zara', '/new-baby');
  await page.getByLabel("Baby's name").fill('Noor');
  await button(page, 'Save').click();
  await page.getByText('Please answer what is marked in red.').waitFor();
  await page.getByRole('radio', { name: 'Girl' }).click();
  await page.getByRole('radio', { name: 'Mother' }).click();
  await button(page, /^Date of birth/).click();
  await button(page, 'Previous day').click();
  await button(page, 'Done').click();
  await enter(page, /^Weight/, '2.4');
  await enter(page, /^Height/, '46');
  await enter(page, /^Weeks/, '35', '3');
  await button(page, 'Save').click();
  await button(page, 'Yes, it was').click();

  await loseAnswer(page, '**/patient-tracking/patient');
  await button(page, 'Save').click();
  await heading(page, "Please check Noor's age").waitFor();
  await button(page, 'Confirm').click();
  await button(page, 'Not now').click();
  await page.getByLabel("Baby's name").fill('Nour');
  await enter(page, /^Weight/, '2.5');
  await reopenLater(page);
  await button(page, /^New baby/).click();
  await button(page, 'Save').click();
  await button(page, 'Confirm').dblclick();
  await button(page, 'Share it with the family').click();
  await button(page, 'Add a caregiver').waitFor();
  await button(page, 'Back').click();
  await atHome(page);

  await page.goto('/baby-profile');
  await heading(page, 'Nour').waitFor();
  const { Noor, Nour } = await app.babiesOf('zara');
  const { isBornPreTerm, gaAtDelivery, relation, atBirthGrowthDetails } = Nour!;
  assert.equal(Noor, undefined);
  assert.deepEqual(
    { isBornPreTerm, gaAtDelivery, relation },
    { isBornPreTerm: true, gaAtDelivery: 35.429, relation: 'mother' },
  );
  assert.deepEqual([atBirthGrowthDetails.weight, atBirthGrowthDetails.height], [2.5, 46]);
});

test("a phone's back key closes the question and leaves the form", async () => {
  const page = await app.signIn('ana');
  await page.addInitScript(`
    const Watcher = window.CloseWatcher;
    window.CloseWatcher = class extends Watcher {
      constructor() {
        super();
        window.pressBack = () => this.requestClose();
      }
    };
  `);
  await page.goto('/new-baby');
  await page.getByLabel("Baby's name").fill('Noor');
  await button(page, /^Blood group/).click();
  await heading(page, 'Blood group').waitFor();
  await page.evaluate('pressBack()');
  await heading(page, 'Blood group').waitFor({ state: 'detached' });
  assert.equal(await page.getByLabel("Baby's name").inputValue(), 'Noor');
});

test('what is changed for one baby leaves the current one alone', async () => {
  await app.services.db.rows`update babies set vaccination_region = null where first_name = 'Leo'`;
  const before = await app.babiesOf('ana');
  const page = await app.signIn('ana', '/baby-list');
  await openProfile(page, 'Leo');
  await page.reload();
  await heading(page, 'Leo').waitFor();
  await button(page, 'Vaccination schedule').click();
  await button(page, 'Choose the country').click();
  await heading(page, "Please check Leo's age").waitFor();
  await button(page, 'Confirm').click();
  await page.getByRole('radio', { name: 'India', exact: true }).click();
  await button(page, 'Save').click();
  await page.waitForURL('**/vaccination');

  await page.goto('/baby-list');
  await openProfile(page, 'Leo');
  await button(page, "Baby's photo").click();
  await pickPhoto(page);
  const stored = page.waitForResponse('**/profileImage');
  await button(page, 'Use this photo').click();
  await stored;
  await button(page, 'Edit profile').first().click();
  await page.getByLabel("Baby's name").fill('Leon');

  const changeDob = async (days: number) => {
    await button(page, /^Date of birth/).click();
    await heading(page, "Please check Leon's age").waitFor();
    await button(page, 'Change it').click();
    const dialog = page.getByRole('dialog', { name: 'When was Leon born?' });
    await dialog.getByRole('button', { name: /^Date of birth/ }).click();
    for (let day = 0; day < days; day++) await button(page, 'Previous day').click();
    await button(page, 'Done').click();
    await dialog.getByRole('button', { name: 'Save' }).click();
  };
  await changeDob(3);
  await button(page, 'Cancel').click();
  await changeDob(1);
  await heading(page, 'When was Leon born?').waitFor({ state: 'detached' });
  await button(page, 'Save').click();
  await heading(page, 'Leon').waitFor();

  const { Mia, Leon } = await app.babiesOf('ana');
  assert.deepEqual(Mia, before.Mia);
  assert.equal(Date.parse(before.Leo!.bornAt!) - Date.parse(Leon!.bornAt!), 24 * 3_600_000);
  assert.ok(Leon!.profileImage);
  assert.equal(Leon!.vaccinationRegion, 'india');
  assert.deepEqual(Leon!.atBirthGrowthDetails, before.Leo!.atBirthGrowthDetails);
});

test('what was changed about a baby outlasts a reload, and its late answer closes no other page', async () => {
  const page = await app.signIn('ana', '/baby-list');
  await openProfile(page, 'Mia');
  await button(page, 'Edit profile').first().click();
  const name = page.getByLabel("Baby's name");
  await name.fill('Mia Rose');
  await page.reload();
  await page.waitForFunction((field) => (field as HTMLInputElement).value === 'Mia Rose', await name.elementHandle());
  await button(page, 'Back').click();
  await button(page, 'Stay').click();

  let answer = () => {};
  await page.route('**/patient-tracking/patient/*', async (route) => {
    if (route.request().method() !== 'PUT') return route.continue();
    await new Promise<void>((done) => {
      answer = done;
    });
    await route.abort();
  });
  const sent = page.waitForRequest((request) => request.method() === 'PUT');
  await button(page, 'Save').click();
  await sent;
  await button(page, 'Back').click();
  await button(page, 'Leave').click();
  await button(page, 'Emergency information').waitFor();
  answer();
  await button(page, 'Not now').click();
  await button(page, 'Emergency information').waitFor();
});

test('a caregiver sees the profile and changes nothing in it', async () => {
  const page = await app.signIn('ana', '/baby-list');
  await openProfile(page, 'Zoe');
  await button(page, 'Emergency information').waitFor();
  assert.equal(await button(page, 'Edit profile').count(), 0);
  assert.equal(await button(page, /^Family and caregivers/).count(), 0);
  assert.equal(await button(page, "Baby's photo").isDisabled(), true);
});

test('the emergency card says what its own baby needs, and can be handed on', async () => {
  const page = await app.signIn('ana', '/baby-list'); // Mia is the one that everything else shows
  await openProfile(page, 'Zoe');
  await button(page, 'Identification cards').click();
  await page.getByText('+91 98111 22233').first().waitFor();
  await button(page, 'Turn the card over').click();
  for (const text of ['Cashew, Bee stings', 'Budesonide', '+91 98765 43210']) {
    await page.getByText(text).first().waitFor();
  }
  await button(page, 'Emergency ID card').click();
  const download = page.waitForEvent('download');
  await button(page, 'Share').click();
  assert.match((await download).suggestedFilename(), /^wrenfold\.jpe?g$/);
});

test('a chart is saved under its name, and a chart that fails says so', async () => {
  const page = await app.signIn('ana', '/baby-profile');
  const chart = { url: `${app.url}/files/chart.pdf` };
  await page.route('**/download/growth-chart/**', (route) => route.fulfill({ json: chart }));
  await page.route(chart.url, (route) => route.fulfill({ contentType: 'application/pdf', body: '%PDF-1.7' }));
  const download = page.waitForEvent('download');
  await button(page, 'Growth chart').click();
  assert.equal((await download).suggestedFilename(), 'growth-chart.pdf');

  const failed = page.getByText("We couldn't create the document");
  await page.route(chart.url, (route) => route.abort('internetdisconnected'));
  await button(page, 'Growth chart').click();
  await failed.waitFor();
  await button(page, 'OK').click();
  await failed.waitFor({ state: 'detached' });
  await page.route('**/download/generate-teething-pdf/**', (route) => route.abort());
  await button(page, 'Teething chart').click();
  await failed.waitFor();
});

test('of a baby that is no longer shared nothing stays, on the screen or the device', async () => {
  const { Zoe } = await app.babiesOf('ana');
  const timer = runningTimer(Zoe!.id, Date.now() - 3_600_000);
  const page = await app.signIn('ana', '/', { BABY_DETAILS: Zoe, TIMER_DATA: [timer] });
  await page.getByRole('timer').waitFor();
  await button(page, 'Log: Diaper').click();
  await page.getByRole('textbox').fill('Not saved yet');

  await app.services.db.rows`update accesses set active = false where id = ${Zoe!.babyAccessId}`;
  await comeBack(page);
  await page.getByRole('dialog', { name: "Zoe's records are no longer here" }).getByRole('button').click();
  await atHome(page);
  await heading(page, /^Mia$/).waitFor();
  assert.equal(await page.getByText(/Zoe/).or(page.getByRole('timer')).count(), 0);
  assert.doesNotMatch(await everythingKept(page), new RegExp(`Zoe|${Zoe!.id}`));
  await app.services.db.rows`update accesses set active = true where id = ${Zoe!.babyAccessId}`;
});

test('after a baby is deleted the oldest of the others is there at once', async () => {
  const page = await app.signIn('ana', '/baby-list');
  await openProfile(page, 'Leo');
  await button(page, 'Edit profile').first().click();
  await button(page, 'Delete baby').click();
  await button(page, 'Delete for everyone').click();
  await page
    .getByRole('dialog', { name: /profile is deleted/ })
    .getByRole('button')
    .click();
  await atHome(page);
  await page.goto('/baby-profile');
  await heading(page, 'Mia').waitFor();
  assert.deepEqual(Object.keys(await app.babiesOf('ana')).sort(), ['Mia', 'Zoe']);
});
