import assert from 'node:assert/strict';
import { readdir, readFile } from 'node:fs/promises';
import { buffer } from 'node:stream/consumers';
import { test } from 'node:test';
import type { HealthDocument } from '@contract/documents';
import type { Page as Found } from '@contract/types';
import PDFDocument from 'pdfkit';
import type { FileChooser, Page } from 'playwright-core';
import { button, heading, loseAnswer, reopenLater, startApp } from './support';

const app = startApp();

const ALBUM = 'server/content/album';
const PHOTO = `${ALBUM}/handprint-in-clay.jpg`;

async function choose(page: Page, way: string, file: Parameters<FileChooser['setFiles']>[0]) {
  await button(page, /^Choose the file/).click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, way).click();
  await (await chooser).setFiles(file);
  await button(page, /^Remove /).waitFor();
}

async function documentsOf(name: string, type: string) {
  const { Mia } = await app.babiesOf('ana');
  const query = `refType=patient&refId=${Mia!.id}&type=${type}`;
  const found: Found<HealthDocument> = await app.call(`/document/search?${query}`, { as: await app.tokensOf(name) });
  return found.results;
}

test('a paper that was photographed is stored once, whatever happens on the way', async () => {
  const page = await app.signIn('ana', '/documents');
  await button(page, 'Add a document').click();
  await button(page, 'Save document').click();
  await page.getByText('Please choose the file.').waitFor();
  await choose(page, 'Choose from your photos', PHOTO);
  await page.getByLabel('Title').fill('Hand print');
  await page.reload(); // as phones do with pages that aren't in front
  await page.getByLabel('Title').waitFor();
  await button(page, 'Save document').click();
  await page.getByText('Please choose what kind of document it is.').waitFor();
  await page.getByRole('radio', { name: 'Others' }).click();

  await loseAnswer(page, '**/api/document');
  await button(page, 'Save document').click();
  await button(page, 'Try again').click();
  await page.getByText('You find it under Others.').waitFor();
  assert.deepEqual((await documentsOf('ben', 'others')).map(({ title }) => title).sort(), [
    'Application for parental leave',
    'Hand print',
  ]);
});

test('what is corrected after a lost answer holds: title, kind, file, and that it is there for one parent alone', async () => {
  const page = await app.signIn('ana', '/documents');
  await button(page, 'Add a document').click();
  await choose(page, 'Choose from your photos', PHOTO);
  await page.getByLabel('Title').fill('HIV test');
  await page.getByRole('radio', { name: 'Others' }).click();
  await loseAnswer(page, '**/api/document');
  await button(page, 'Save document').click();
  await button(page, 'Not now').click();
  await page.getByLabel('Title').fill('Blood test');
  await page.getByRole('radio', { name: 'Medical reports' }).click();
  await page.getByRole('switch', { name: 'Only for me' }).click();

  await reopenLater(page);
  await button(page, /^Document of Mia/).click();
  await button(page, /^Remove /).waitFor();
  await button(page, 'Save document').click();
  await page.getByText('You find it under Medical reports.').waitFor();
  const titles = async (name: string) =>
    [...(await documentsOf(name, 'others')), ...(await documentsOf(name, 'medical_reports'))]
      .map(({ title }) => title)
      .filter((title) => /^(HIV|Blood) test$/.test(title));
  assert.deepEqual([await titles('ana'), await titles('ben')], [['Blood test'], []]);
});

test('a document is handed on under its own name, as what it is', async () => {
  const page = await app.signIn('ana', '/documents-list?type=id_cards');
  await page.evaluate(`Object.assign(navigator, {
    canShare: () => true,
    async share({ files: [{ name, type, size }] }) {
      // As if the file had taken long to come: a browser wants another press then.
      if (!this.wasAsked) throw (this.wasAsked = true), new DOMException('', 'NotAllowedError');
      document.body.dataset.shared = [name, type, size].join();
    },
  })`);
  await button(page, /^Footprints from the hospital/).click();
  await button(page, 'More options').click();
  await button(page, 'Share').click();
  await heading(page, 'Ready to share').waitFor();
  await button(page, 'Share').click();
  const { size } = (await documentsOf('ana', 'id_cards'))[0]!.attachment;
  await page.locator(`[data-shared="Footprints from the hospital.jpeg,image/jpeg,${size}"]`).waitFor();

  await button(page, 'More options').click();
  const saving = page.waitForEvent('download');
  await button(page, 'Download').click();
  const saved = await saving;
  assert.equal(saved.suggestedFilename(), 'Footprints from the hospital.jpeg');
  assert.equal((await readFile(await saved.path())).length, size);
});

test('of a long PDF each page comes when it is looked at, also after the connection was lost', async () => {
  const pdf = new PDFDocument();
  for (const name of (await readdir(ALBUM)).filter((name) => name.endsWith('.jpg')).slice(0, 5)) {
    pdf.text(`About ${name}`).image(`${ALBUM}/${name}`, { width: 400 }).addPage();
  }
  pdf.text('The end').end();
  const page = await app.signIn('ana', '/documents-list?type=medical_reports');
  await button(page, 'Add a document').click();
  const file = { name: 'scan.pdf', mimeType: 'application/pdf', buffer: await buffer(pdf) };
  await choose(page, 'Choose a document', file);
  await page.getByLabel('Title').fill('All papers');
  await button(page, 'Save document').click();
  await button(page, /^All papers/).click();
  const pages = page.frameLocator('iframe').getByRole('img');
  await pages.nth(5).waitFor();
  assert.match((await pages.first().getAttribute('aria-label'))!, /^About/);
  await page.context().setOffline(true);
  await pages.nth(4).scrollIntoViewIfNeeded();
  await page.context().setOffline(false);
  await page.frameLocator('iframe').locator('canvas:nth-of-type(5)[aria-label^=About]').waitFor();
  app.errors.splice(0); // the browser reports the broken connection
});

test('a document that becomes private, and a baby that is no longer shared, leave open pages at once', async () => {
  const [ana, ben] = [await app.signIn('ana'), await app.signIn('ben', '/documents-list?type=id_cards')];
  const [footprints] = await documentsOf('ana', 'id_cards');
  await ana.goto(`/document-detail?documentId=${footprints!.id}`);
  await heading(ana, footprints!.title).waitFor();
  await button(ben, /^Footprints/).click();
  await button(ben, 'More options').click();
  await button(ben, 'Make private').click();
  await ben.getByRole('dialog').getByRole('button', { name: 'Make private' }).click();
  await heading(ana, 'This is no longer here').waitFor();
  assert.equal(await heading(ana, footprints!.title).count(), 0);

  await button(ben, /^Footprints.*Only you see it/).click();
  const picture = await button(ben, footprints!.title).locator('img').getAttribute('src');
  assert.equal((await fetch(picture!)).status, 200);
  const { Mia } = await app.babiesOf('ana');
  const as = await app.tokensOf('ana');
  const accesses = await app.call(`/patient-tracking/patient/patient-access/${Mia!.id}`, { as });
  const { id } = accesses.find(({ user }: { user: { email: string } }) => user.email === 'ben@example.org');
  const activate = (active: boolean) =>
    fetch(`${app.url}/api/patient-tracking/patient/patient-access/${id}/updateActive?active=${active}`, {
      method: 'PUT',
      headers: { authorization: `Bearer ${as.accessToken}`, 'x-api-key': 'wrenfold-app' },
    });
  await activate(false);
  await ben.getByText("Mia's records are no longer here").waitFor();
  assert.equal((await fetch(picture!)).status, 404);
  assert.equal(await ben.locator(`img[src="${picture}"]`).count(), 0);
  await activate(true);
});

test('a visit and a medicine take the prescription that is added for them', async () => {
  const { Leo } = await app.babiesOf('ana');
  const visit = {
    patientId: Leo!.id,
    startDate: new Date().toISOString(),
    reasonForVisit: 'illness',
    visitType: 'illness',
  };
  const body = { ...visit, repeatConfig: { isRepeatOn: false } };
  const { id } = await app.call('/patient-tracking/appointment', { as: await app.tokensOf('ana'), body });
  const page = await app.signIn('ana', `/appointments-details?appointmentId=${id}`, { BABY_DETAILS: Leo });
  const add = async (title: string) => {
    await choose(page, 'Choose from your photos', PHOTO);
    await page.getByLabel('Title').fill(title);
    assert.equal(await page.getByRole('radio').count(), 0); // what it is, is settled
    await button(page, 'Save document').click();
  };
  await button(page, 'Prescription').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Check in' }).click();
  await add('Cough syrup');
  await button(page, /^Prescription Cough syrup/).click();
  await button(page, 'Open').click();
  await heading(page, 'Cough syrup').waitFor();
  assert.equal(await button(page, 'More options').count(), 0);

  await page.goto('/medicine-details');
  await button(page, /^Vitamin D 1 ml, once a day/).click();
  await button(page, 'Edit').click();
  await button(page, 'Set the doses').click();
  await button(page, 'Check the plan').click();
  await page.getByPlaceholder('Add a note').fill('With the milk');
  await button(page, 'Add a prescription').click();
  await add('Vitamin D until spring');
  await page.getByText('Vitamin D until spring').waitFor();
  await button(page, 'Save changes').click();
  const plan = button(page, /^Vitamin D 1 ml, once a day/);
  const clock = button(page, /^Time of Asia/); // where the phone's isn't the account's
  await clock.or(plan).waitFor();
  if (await clock.isVisible()) await clock.click();
  await plan.click();
  await button(page, 'Prescription, Vitamin D until spring').click();
  await heading(page, 'Vitamin D until spring').waitFor();
});
