import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { PASSWORD } from '../server/demo';
import { LIMITS } from '../server/http/limits';
import {
  atHome,
  comeBack,
  enterAddress,
  everythingKept,
  exactly,
  holdBack,
  loseAnswer,
  signInByHand,
  startApp,
} from './support';

const app = startApp();
const { button, heading, field } = exactly;

/** The sentence of the one dialog, which is then closed. */
async function dismiss(page: Page, answer = 'Continue') {
  const dialog = page.getByRole('dialog');
  const said = await dialog.getByRole('heading').innerText();
  await dialog.getByRole('button', { name: answer }).click();
  await dialog.waitFor({ state: 'hidden' });
  return said;
}

/** What stands under a field that was refused. */
const under = (page: Page, sentence: RegExp) => page.getByRole('alert').filter({ hasText: sentence }).waitFor();

test('a new parent signs up by keyboard alone, and is in once the code is entered', async () => {
  const page = await app.open();
  await button(page, 'Continue with e-mail').focus();
  await page.keyboard.press('Enter');
  await heading(page, 'Welcome back').waitFor();
  await page.getByRole('button', { name: 'Create an account' }).focus();
  await page.keyboard.press('Enter');
  await field(page, 'Full name').focus();
  const enter = async (...texts: string[]) => {
    for (const text of texts) {
      await page.keyboard.insertText(text);
      await page.keyboard.press('Enter');
    }
    await heading(page, 'Enter the code').waitFor();
  };
  await enter('अनन्या O’Brien-Çelik', 'ananya@example.com', 'Xk3!moonBear', 'Xk3!moonBear');
  await button(page, 'Wrong address? Change it').focus();
  await page.keyboard.press('Enter');
  await field(page, 'E-mail').fill('ananya@example.org'); // the name is still there
  await field(page, 'Password').focus();
  await enter('Xk3!moonBear', 'Xk3!moonBear');
  await page.keyboard.type(await app.codeFor('ananya@example.org'));
  await page.waitForURL('**/on-boarding');
  const [user] = await app.services.db.rows`
    select display_name, email_verified from users where email = 'ananya@example.org'`;
  assert.deepEqual(user, { displayName: 'अनन्या O’Brien-Çelik', emailVerified: true });
});

test('password managers find name and password in a form', async () => {
  const page = await app.open();
  const fieldsOfForm = () =>
    page
      .locator('form:visible input')
      .evaluateAll((inputs) =>
        inputs.map((input) => `${input.getAttribute('autocomplete')} ${(input as HTMLInputElement).type}`),
      );
  await enterAddress(page, 'ana@example.org');
  await field(page, 'Password').waitFor();
  assert.deepEqual(await fieldsOfForm(), ['username email', 'current-password password']);
  await page.getByRole('button', { name: 'Create an account' }).click();
  await field(page, 'Full name').waitFor();
  assert.deepEqual(await fieldsOfForm(), [
    'name text',
    'username email',
    'new-password password',
    'new-password password',
  ]);
});

test('each refusal stands under its field with the next step, and what was typed stays', async () => {
  const page = await app.open();
  await enterAddress(page, 'anna@example.org');
  await under(page, /do not know this e-mail address/);
  await button(page, 'Create an account').click();
  assert.equal(await field(page, 'E-mail').inputValue(), 'anna@example.org');
  await field(page, 'E-mail').fill('ana@example.org');
  await field(page, 'Full name').fill('Ana Roy');
  await field(page, 'Password').fill('Xk3!moonBear');
  await field(page, 'Confirm password').fill('Xk3!moonbear');
  await page.getByText('The two passwords differ.').waitFor();
  await comeBack(page);
  await page.reload(); // as phones do with a page that wasn't in front
  assert.equal(await field(page, 'Full name').inputValue(), 'Ana Roy');
  assert.equal(await field(page, 'E-mail').inputValue(), 'ana@example.org');
  await field(page, 'Password').fill('Xk3!moonBear');
  await field(page, 'Confirm password').fill('Xk3!moonBear');
  await page.keyboard.press('Enter');
  await under(page, /already an account/);
  await button(page, 'Sign in').click();
  await heading(page, 'Welcome back').waitFor();
  await field(page, 'E-mail').focus();
  await page.keyboard.press('Enter');
  await heading(page, 'Hi, Ana Roy').waitFor();
  await field(page, 'Password').fill('Wrong1!!');
  await page.keyboard.press('Enter');
  await under(page, /This password is not right/);
  assert.equal(await field(page, 'Password').inputValue(), 'Wrong1!!');
  await field(page, 'Password').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await atHome(page);
});

test('whoever has signed in on a device before gets in, however much others have tried', async () => {
  const page = await app.open();
  await signInByHand(page, 'ben@example.org');
  await atHome(page);
  const { limits, db } = app.services;
  await db.rows`delete from limits`;
  await limits.take(LIMITS.passwordsOfAccount, 'ben@example.org', 100);
  await limits.take(LIMITS.addressChecks, '127.0.0.1', 60);
  await page.goto('/profile');
  await button(page, 'Sign out').click();
  const stranger = await app.open();
  await signInByHand(stranger, 'ben@example.org');
  assert.match(await dismiss(stranger, 'OK'), /lot at once/);
  await signInByHand(page, 'ben@example.org');
  await atHome(page);
  await db.rows`delete from limits`;
});

test('a connection that breaks during the sign-in loses nothing', async () => {
  const page = await app.open();
  await enterAddress(page, 'ana@example.org');
  await field(page, 'Password').fill(PASSWORD);
  await page.route('**/api/user/me', (route) => route.abort(), { times: 1 });
  await page.keyboard.press('Enter');
  assert.match(await dismiss(page, 'Try again'), /could not reach the server/);
  await atHome(page);
  app.errors.splice(0); // the browser reports the broken connection
});

test('a new account opens at the next try where the answer to the first got lost', async () => {
  const page = await app.open('/sign-up');
  await loseAnswer(page, '**/api/user/signup');
  await field(page, 'Full name').fill('Ines');
  await field(page, 'E-mail').fill('ines@example.org');
  await field(page, 'Password').fill(PASSWORD);
  await field(page, 'Confirm password').fill(PASSWORD);
  await page.keyboard.press('Enter');
  assert.match(await dismiss(page, 'Try again'), /could not reach the server/);
  await heading(page, 'Enter the code').waitFor();
  app.errors.splice(0); // the browser reports the broken connection
});

test('a start without a connection opens with what was known, and catches up later', async () => {
  const page = await app.signIn('ana');
  const old = page.getByText('Not up to date. Tap to retry.');
  await page.getByRole('heading', { name: 'Recent activities' }).waitFor();
  await page.route('**/api/**', (route) => route.abort());
  await page.reload();
  await page.getByRole('heading', { name: 'Mia' }).waitFor();
  await page.getByRole('heading', { name: 'Recent activities' }).waitFor();
  await old.waitFor();

  await app.services.db.rows`update users set password_change_required = true where email = 'ana@example.org'`;
  await page.unroute('**/api/**');
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  assert.equal(await dismiss(page, 'OK'), 'A new password is needed');
  await app.services.db.rows`update users set password_change_required = false where email = 'ana@example.org'`;
  app.errors.splice(0); // the browser reports the broken connection
});

test('a first start without an answer keeps the session for the next try', async () => {
  const page = await app.signIn('ana');
  await atHome(page);
  await page.evaluate(() => localStorage.removeItem('mmkv.default\\USER_INFO'));
  await page.route('**/api/user/me', (route) => route.fulfill({ status: 503, json: { status: 503 } }), { times: 1 });
  await page.reload();
  await button(page, 'Try again').click();
  await atHome(page);
  app.errors.splice(0);
});

test('a session that was ended elsewhere leaves nothing of its user', async () => {
  const page = await app.signIn('ben');
  await atHome(page);
  await page.goto('about:blank'); // what home still asks for would be the first to hear of it
  await app.services.db.rows`
    delete from sessions where user_id = (select id from users where email = 'ben@example.org')`;
  const isExpired = page.getByRole('dialog').getByText('Session Expired').waitFor();
  await page.route(/\/SignedIn-/, async (route) => {
    const response = await route.fetch();
    await isExpired; // the slowest phone
    await route.fulfill({ response });
  });
  const isLate = page.waitForResponse(/\/SignedIn-/);
  await page.goto('/', { waitUntil: 'commit' });
  await isLate;
  await page.evaluate(() => new Promise((done) => requestIdleCallback(done)));
  await dismiss(page, 'Okay');
  await button(page, 'Continue with e-mail').waitFor();
  assert.doesNotMatch(await everythingKept(page), /ben@|Roy|Mia|Leo|_TOKEN/);
});

test('a code that was right is not called wrong because the answer got lost', async () => {
  const page = await app.open();
  await enterAddress(page, 'zara@example.org');
  await button(page, 'Forgot your password?').click();
  await button(page, 'Continue').click();
  await heading(page, 'Enter the code').waitFor();
  await loseAnswer(page, '**/user/validateEmailOtp');
  await page.keyboard.type(await app.codeFor('zara@example.org'));
  assert.match(await dismiss(page, 'Try again'), /could not reach the server/);
  await under(page, /This code no longer works. Please ask for a new one/);
  app.errors.splice(0); // the browser reports the broken connection
});

test('a forgotten password is replaced with a code, also by somebody who was only invited', async () => {
  const page = await app.open();
  await enterAddress(page, 'ravi@example.org');
  await heading(page, 'Enter the code').waitFor();
  const code = await app.codeFor('ravi@example.org');
  await page.reload(); // as phones do while the mail is read
  await field(page, 'Enter the code').waitFor();
  await page.goBack();
  await heading(page, 'Welcome back').waitFor();
  await field(page, 'E-mail').fill('ravi@example.org');
  await page.keyboard.press('Enter'); // the code of a moment ago still counts
  await field(page, 'Enter the code').waitFor();
  const wrong = code === '1234' ? '4321' : '1234';
  await page.keyboard.type(wrong);
  await under(page, /This code is not right/);
  await field(page, 'Enter the code').focus();
  const letGo = await holdBack(page, '**/user/validateEmailOtp');
  await page.keyboard.type(wrong);
  await field(page, 'Enter the code').fill(code); // while the wrong one is still being checked
  letGo();
  await field(page, 'New password').fill('Xk3!moonBear');
  await field(page, 'Confirm new password').fill('Xk3!moonBear');
  await page.keyboard.press('Enter');
  assert.equal(await dismiss(page, 'Sign in'), 'Your new password is set');
  await heading(page, 'Almost done. Tell us a little about yourself').waitFor(); // nobody types it a third time
  assert.doesNotMatch(await everythingKept(page), /moonBear/);

  await page.getByRole('radio', { name: 'Male', exact: true }).click();
  await field(page, 'Mobile number').fill('09876543210');
  await button(page, 'Next').click();
  await button(page, 'Start tracking').click();
  await button(page, 'Save').click();
  await button(page, 'Start tracking now').click();
  await page.getByRole('heading', { name: 'Leo', exact: true }).waitFor();
  assert.equal(await page.getByText(/time zone/i).count(), 0);
  const [user] = await app.services.db.rows`select timezone, phone_number from users where email = 'ravi@example.org'`;
  assert.deepEqual(user, { timezone: 'Asia/Kolkata', phoneNumber: '+91-9876543210' });
});

test('who has to change the password does it before anything else', async () => {
  const page = await app.open();
  await signInByHand(page, 'pia@example.org');
  assert.equal(await dismiss(page, 'OK'), 'A new password is needed');
  await field(page, 'Old password').fill(PASSWORD);
  await field(page, 'New password').fill('Xk3!moonBear');
  await field(page, 'Confirm new password').fill('Xk3!moonBear');
  await loseAnswer(page, '**/api/user/changePassword');
  await page.keyboard.press('Enter');
  assert.match(await dismiss(page, 'Try again'), /could not reach the server/);
  await dismiss(page, 'OK');
  assert.doesNotMatch(await everythingKept(page), /JWT_TOKEN|REFRESH_TOKEN|pia@/);
  await field(page, 'E-mail').fill('pia@example.org');
  await page.keyboard.press('Enter');
  await field(page, 'Password').fill('Xk3!moonBear');
  await page.keyboard.press('Enter');
  await atHome(page);
  app.errors.splice(0); // the browser reports the broken connection
});

test('a Google account opens the app, and a new one makes an account', async () => {
  const page = await app.open();
  await page.evaluate(() => {
    const { open } = window;
    window.open = () => {
      window.open = open;
      return null; // as browsers within other apps do
    };
  });
  await button(page, 'Continue with Google').click();
  assert.match(await dismiss(page, 'OK'), /Google/);
  const [google] = await Promise.all([page.waitForEvent('popup'), button(page, 'Continue with Google').click()]);
  await google.getByLabel('Name').fill('Gül');
  await google.getByLabel('E-mail').fill('gul@example.org');
  await google
    .getByRole('button', { name: 'Continue' })
    .click()
    .catch(() => {}); // the window may close under the finger
  await page.waitForURL('**/on-boarding');
});

test('the app opens by the finger once that is switched on, and by the password when it fails', async () => {
  const page = await app.open();
  const device = await page.context().newCDPSession(page);
  await device.send('WebAuthn.enable');
  const { authenticatorId } = await device.send('WebAuthn.addVirtualAuthenticator', {
    options: {
      protocol: 'ctap2',
      transport: 'internal',
      hasUserVerification: true,
      isUserVerified: true,
      automaticPresenceSimulation: true,
    },
  });
  await page.goto(app.url.replace('127.0.0.1', 'localhost')); // an address of numbers has no passkeys
  await button(page, 'Next').click();
  await button(page, 'Skip').click();
  await signInByHand(page, 'ben@example.org');
  await button(page, 'Turn on quick unlock').click();
  await atHome(page);
  await page.reload();
  await atHome(page);
  await device.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified: false });
  await page.reload();
  assert.equal(await dismiss(page, 'OK'), 'We could not recognise you');
  await heading(page, 'Welcome back').waitFor();
  // The server's own pictures have the address of numbers, from which this page may show none.
  app.errors.splice(0, Infinity, ...app.errors.filter((error) => !error.includes('img-src')));
});

test('an account is deleted by its owner alone, and nothing of it stays on the device', async () => {
  const page = await app.signIn('zara');
  await atHome(page);
  await page.goto('/delete-account-info'); // the address alone doesn't get past the question who is there
  await heading(page, "Make sure it's you").waitFor();
  await field(page, 'E-mail').fill('ana@example.org');
  await field(page, 'Password').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await under(page, /not the e-mail address of your account/);
  const prove = async () => {
    await field(page, 'E-mail').fill('Zara@example.org');
    await field(page, 'Password').fill(PASSWORD);
    await page.keyboard.press('Enter');
    await heading(page, 'Delete your account').waitFor();
  };
  await prove();
  await page.reload(); // somebody else may have the phone by now
  await heading(page, "Make sure it's you").waitFor();
  await prove();

  await loseAnswer(page, '**/api/user'); // of the second try: the first one doesn't arrive
  await page.route('**/api/user', (route) => route.abort(), { times: 1 });
  await button(page, 'Delete account').click();
  assert.match(await dismiss(page, 'Try again'), /could not reach the server/);
  app.errors.splice(0);
  await page.getByText('Your account is deleted').waitFor();
  await button(page, 'Continue with e-mail').waitFor();
  assert.doesNotMatch(await everythingKept(page), /zara|khan|zoe|_TOKEN/i);
  await enterAddress(page, 'zara@example.org');
  await under(page, /do not know this e-mail address/);
});
