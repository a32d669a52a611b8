import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, loseAnswer, reopenLater, startApp } from './support';

const app = startApp();

const press = (...names: (string | RegExp)[]) =>
  async function pressAll(page: Page) {
    for (const name of names) await button(page, name).first().click();
  };
const choose = (role: 'radio' | 'checkbox' | 'tab', name: string, ...then: (string | RegExp)[]) =>
  async function chooseIt(page: Page) {
    await page.getByRole(role, { name }).first().click();
    await press(...then)(page);
  };

const fill = (role: 'searchbox' | 'textbox', text: string, name?: string) => (page: Page) =>
  page.getByRole(role, { name }).fill(text);

/** By form: where it is opened, what it needs beside a text, and the field for that. */
const forms: [string, string, ((page: Page) => Promise<void>)[], string?][] = [
  ['a diaper', '/diaper-change', []],
  ['a nursing', '/feeding', [press('Left: Start', 'Change times or add a note')]],
  ['a bottle', '/feeding', [choose('tab', 'Bottle', 'Amount: more')]],
  [
    'a meal',
    '/feeding',
    [choose('tab', 'Solids', 'Vegetables'), choose('checkbox', 'Potato', /^Take /, 'Potato: more')],
  ],
  ['a sleep', '/sleep', [press('Start', 'Change times or add a note')]],
  ['pumping', '/pumping', [press('Left: Start', 'Enter the amounts', 'Left breast: more')]],
  ['a growth', '/growth', [press(/^Weight/, /^Set /)]],
  ['a tooth', '/teething', [press(/May come now$/)]],
  ['symptoms', '/add-symptoms', [press(/^Symptoms/), choose('checkbox', 'Cough', 'Done')]],
  ['another activity', '/others-activity', [choose('radio', 'Drink water', 'Amount: more')]],
  ['a milestone', '/milestone-details', [press('Brings things to show you')]],
  [
    'a vaccination',
    '/vaccination',
    [press(/^Overdue for Mia, Pneumococcal/, /^Pneumococcal.*Overdue/), choose('radio', 'Today')],
  ],
  ['an item of the routine', '/add-activity-baby-schedule', [choose('radio', 'Diaper')], 'Title'],
  [
    'an allergy',
    '/allergies',
    [press('Add an allergy', /^Allergic to/), fill('searchbox', 'ibu'), press(/^Ibuprofen, Substance/)],
    'Reaction',
  ],
  [
    'a condition',
    '/medical-record',
    [press('Add a condition', /^Condition/), fill('searchbox', 'asthma'), press('Asthma')],
    'Notes',
  ],
  [
    'a contact',
    '/emergency-information',
    [
      press('Add a contact'),
      choose('radio', 'Somebody else'),
      fill('textbox', 'Neighbour', 'Who exactly?'),
      fill('textbox', '9822033445', 'Phone number'),
    ],
    'Name',
  ],
  [
    'an appointment',
    '/appointments-add-edit',
    [press(/^Doctor/, /^Dr\. Imran Kulkarni/, /^Reason/), choose('radio', 'Check-up', /^When/, 'Done')],
    'Notes',
  ],
  [
    'an own vaccine',
    '/vaccination',
    [
      press('Add a vaccination'),
      fill('searchbox', 'Tick bite'),
      press('Add “Tick bite”', /^Protects against/),
      choose('checkbox', 'Tick-borne', 'Done'),
    ],
    'What is it for?',
  ],
  [
    'an own medicine',
    '/medicine-details',
    [
      press('Add a medicine'),
      fill('searchbox', 'Fennel drops'),
      press('Add “Fennel drops”', /^Form/),
      choose('radio', 'Syrup'),
    ],
  ],
  ['a request', '/raise-request', [fill('textbox', 'Reminders', 'What is it about?')], 'What happened?'],
  ['a letter', '/help-and-support', [choose('radio', 'A question'), fill('textbox', 'Hello', 'Subject')], 'Message'],
  ['a profile', '/edit-profile', [press(/^Date of birth/, 'Done')], 'About you'],
  [
    'a billing address',
    '/edit-profile',
    [
      press(/^Billing address/),
      fill('textbox', '12 Lake View Road', 'Street and number'),
      fill('textbox', '44600', 'Postal code'),
      fill('textbox', 'Kathmandu', 'City'),
      press(/^Country$/),
      fill('searchbox', 'Nepal'),
      choose('radio', 'Nepal'),
    ],
    'Landmark',
  ],
];

for (const [name, address, steps, field = 'Add a note'] of forms) {
  test(`${name} is stored once, as it was corrected two hours after its answer was lost`, async () => {
    const page = await app.signIn('ana', address);
    const text = page.getByRole('textbox', { name: field });
    const save = button(page, /^(Save|Send|Add to the routine|Add this medicine)/).last();
    const saved =
      /\/((activity|routine|contact-info|health-info|user)\/[\w-]+(\/[\w-]{36})?|appointment|vaccination|medicine|(app|contact)-inquiry)$/;
    for (const step of steps) await step(page);
    await text.fill(`${name} twise`);
    await loseAnswer(page, saved);
    const lost = page.waitForEvent('requestfailed', (request) => saved.test(request.url()));
    await save.click();
    await lost;

    await reopenLater(page);
    await button(page, /not saved yet/).click();
    await text.fill(`${name} twice`);
    const answer = page.waitForResponse((reply) => saved.test(reply.url()) && reply.request().method() !== 'GET');
    await save.click();
    assert.ok((await answer).ok());
    const stored = await app.services.db.rows<{ text: string }>`
      select substring(all_of_it from ${`${name} twi.e`}) as text
      from (
        select notes as all_of_it from activities
        union all select title from routines
        union all select data::text from records
        union all select data::text from appointments
        union all select concat(bio, billing_address) from users
      ) as stored
      where all_of_it like ${`%${name} twi%`}`;
    assert.deepEqual(stored, [{ text: `${name} twice` }]);
  });
}

test('a form that can’t be saved yet takes the press, and says what is missing', async () => {
  const page = await app.signIn('ana');
  for (const [address, save, missing] of [
    ['/add-document', 'Save document', 'Please choose the file.'],
    ['/memories-add-edit', 'Save memory', 'Please choose what it is about.'],
    ['/medicine-review', 'Save medicine', 'Which medicine?'],
    ['/raise-request', 'Send request', 'Say in a few words what it is about.'],
    ['/appointments-add-edit', 'Save appointment', 'Please choose a doctor.'],
  ] as const) {
    await page.goto(address);
    await button(page, save).click();
    await page.getByText(missing).waitFor();
  }
});
