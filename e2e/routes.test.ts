import assert from 'node:assert/strict';
import { test } from 'node:test';
import { atHome, exactly, startApp, switchTo } from './support';

const app = startApp(async ({ push, babiesOf }) => {
  const { Mia } = await babiesOf('ana');
  const module = 'patient-tracking-activity';
  await push('ana', 'How Mia slept', 'open_module_details', { module, activityType: 'sleep', patientId: Mia!.id });
});
const { heading } = exactly;

/** Whatever leads away again has done so by then. */
const LATE = 700;

/** The app was used before and closed since: its device remembers the babies and what was shown of them. */
async function closedApp() {
  const page = await app.signIn('ana');
  await page.getByRole('heading', { name: 'Mia', exact: true }).waitFor();
  await page
    .getByRole('button', { name: /^Sleep/ })
    .first()
    .waitFor();
  return page;
}

test('links open what they name from a closed app, with the home screen behind it', async () => {
  const page = await closedApp();
  const babies = await app.babiesOf('ana');
  for (const [who, link, opens] of [
    ['Mia', 'isFromWidget=true&activityType=sleep&action=show', '/sleep-detail'],
    ['Leo', 'isFromNotification=true&activityType=sleep&action=show', '/sleep-detail'],
    ['Mia', 'isFromWidget=true&activityType=sleep&action=start', '/sleep'],
    ['Leo', 'isFromWidget=true&activityType=diaper&action=show', '/diaper-change-details'],
    ['Mia', 'action=open_module_details&module=patient-tracking-activity&activityType=sleep', '/sleep-detail'],
  ] as const) {
    await page.goto(`/open?${link}&babyId=${babies[who]!.id}&patientId=${babies[who]!.id}`);
    await page.waitForURL(`**${opens}`);
    await page.waitForTimeout(LATE);
    assert.equal(new URL(page.url()).pathname, opens, link);
    await page.getByRole('dialog').waitFor({ state: 'detached' }); // it says for whom
    await page.goBack();
    await atHome(page);
    await heading(page, who).waitFor();
  }
});

test('back leads from what a message opened to the inbox, and on to the home screen', async () => {
  const page = await closedApp();
  await page.getByRole('button', { name: 'Notifications' }).click();
  const message = page.getByRole('button', { name: 'How Mia slept' });
  for (const back of [() => page.goBack(), () => page.getByRole('button', { name: 'Back' }).click()]) {
    await message.click();
    await heading(page, 'Sleep').waitFor();
    await back();
    await message.waitFor();
  }
  await page.goBack();
  await atHome(page);
});

test('the home screen lies behind a page that was opened by its address, also after a reload', async () => {
  const page = await app.signIn('ana', '/baby-profile');
  await heading(page, 'Baby details').waitFor();
  await page.reload();
  await heading(page, 'Baby details').waitFor();
  await page.goBack();
  await atHome(page);
});

test('after a reload the arrow leads back page by page, and so does the browser', async () => {
  const page = await app.signIn('ana', '/baby-names');
  await page.getByRole('button', { name: "Girls' names" }).click();
  await page.getByRole('button', { name: "Girls' names that start with M" }).click();
  const name = page.getByRole('link', { name: /^M/ }).first();
  for (const back of [() => page.getByRole('button', { name: 'Back' }).click(), () => page.goBack()]) {
    await name.click();
    await page.waitForURL('**/baby-names-details*');
    await page.reload();
    await page.getByRole('heading', { name: /^M/, level: 1 }).waitFor();
    await back();
    await name.waitFor();
  }
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: "Girls' names that start with M" }).waitFor();
  await page.reload();
  await page.getByRole('button', { name: "Girls' names that start with M" }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: "Girls' names", exact: true }).waitFor();
  await page.goBack(); // the arrow has left nothing behind
  await atHome(page);
});

test('the way back closes what lies over the page, before it leaves the page', async () => {
  const page = await app.signIn('ana');
  const sheet = page.getByRole('dialog');
  const open = () => page.getByRole('button', { name: 'Log an activity' }).click();
  await open();
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
  await atHome(page);
  await page.goForward();
  await open();
  await sheet.getByRole('button', { name: 'Diaper' }).first().click();
  await page.getByRole('textbox', { name: 'Note' }).fill('A little red');
  await page.goBack();
  await page.getByText('Leave').first().waitFor();
  await page.goBack(); // stays, as the question is closed
  await sheet.waitFor({ state: 'detached' });
  assert.equal(await page.getByRole('textbox', { name: 'Note' }).inputValue(), 'A little red');
  await page.goBack();
  await sheet.getByRole('button', { name: 'Leave' }).click();
  await atHome(page);
  assert.equal(new URL(page.url()).pathname, '/');
  await page.getByRole('tab', { name: 'Memories' }).click();
  await page.goBack();
  await atHome(page);
  await page.goForward();
  await page.getByRole('heading', { name: 'Memories', level: 1 }).waitFor();
  assert.equal(await page.getByRole('main').count(), 1);
});

test('an address that is typed opens the page of the child that is chosen now', async () => {
  const page = await app.signIn('ana');
  await page.getByRole('button', { name: 'Log: Sleep' }).click();
  const child = (name: string) => page.getByRole('main').getByText(name, { exact: true });
  await child('Mia').waitFor();
  const { pathname } = new URL(page.url());
  await page.goBack();
  await switchTo(page, 'Leo');
  await page.goto(pathname);
  await child('Leo').waitFor();
  assert.equal(await child('Mia').count(), 0);
});

test('an address shows no foreign page under our header, and sends nothing', async () => {
  const page = await closedApp();
  const sent = app.services.mails.sent.length;
  const foreign = encodeURIComponent(`${app.url}/api/foreign`);
  for (const address of [
    `/common-web-view?title=Sign%20in%20again&uri=${foreign}`,
    '/common-web-view?title=Sign%20in%20again&html=%3Cinput%3E',
    '/otp?loginForward=true&email=ana@example.org',
    '/email-verification?loginForward=true&email=ana@example.org',
  ]) {
    await page.goto(address);
    await atHome(page);
    assert.equal(await page.locator('iframe').count(), 0);
  }
  assert.equal(app.services.mails.sent.length, sent);
});

test('back leads to the question before in the first run, and to it from what a message opened', async () => {
  const page = await app.signIn('nia');
  await page.getByRole('radio', { name: 'Girl' }).click();
  await heading(page, 'What is your baby called?').waitFor();
  await page.reload();
  await heading(page, 'What is your baby called?').waitFor();
  await app.push('nia', 'Dr. Asha Rao has answered', 'open_module_details', { module: 'consultation' });
  await page.getByRole('button', { name: 'Take me there' }).click();
  await heading(page, 'Your question').waitFor();
  await page.goBack();
  await heading(page, 'What is your baby called?').waitFor();
  await page.goBack();
  await heading(page, 'A girl or a boy?').waitFor();
});
