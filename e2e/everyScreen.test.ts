import assert from 'node:assert/strict';
import { existsSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { addressOf } from '@/shell/addressOf';
import { startApp } from './support';

/** `SHOTS=folder` keeps a picture of each screen there. */
const { SHOTS } = process.env;
if (SHOTS) mkdirSync(SHOTS, { recursive: true });

const BEFORE_SIGN_IN = ['Landing', 'Login', 'SignUp', 'Forgot'];
/** They are nothing without what they were given, and lead on at once. */
const LEADING_ON = [
  'DynamicSplash',
  'Intro',
  'SocialSignUp',
  'Otp',
  'EmailVerification',
  'ChangePassword',
  'CommonWebView',
  'OnBoarding',
  'BabyDetails',
  'DeleteAccountInfo',
  'comment_list',
  'APPOINTMENTS_ADDCLINIC',
  'RecordVaccination',
  'ScheduleNextCustomVaccinationDoseScreen',
];

/** Whatever the features register: a new screen is looked at without being named here. */
const screens = readdirSync('src/features')
  .map((feature) => join('src/features', feature, 'screens.ts'))
  .filter(existsSync)
  .map((file) => readFileSync(file, 'utf8').split('export const screens')[1]!)
  .join();
const routes = screens
  .match(/(?<=^ {2})\w+(?=: )/gm)!
  .filter((route) => ![...BEFORE_SIGN_IN, ...LEADING_ON].includes(route));

/** Old messages and links lead to records that were deleted since. */
const GONE = '00000000-0000-4000-8000-000000000000';
const toGone = [...screens.matchAll(/^ {2}(\w+): .*\['(.*)'\]\)/gm)].map(
  ([, route, params]) => `/${addressOf(route!)}?${params!.replaceAll("', '", `=${GONE}&`)}=${GONE}`,
);

const app = startApp();

/** Resolves once the page has stood still for a moment. */
function isAtRest() {
  return new Promise<void>((done) => {
    let timer = setTimeout(done, 150);
    new MutationObserver(() => {
      clearTimeout(timer);
      timer = setTimeout(done, 100);
    }).observe(document.body, { childList: true, subtree: true, characterData: true });
    setTimeout(done, 1500); // a timer that counts
  });
}

/** What somebody would stumble over: a thumb, a screen reader, eyes that need large letters. */
function faults() {
  const found = new Set<string>();
  const isVisible = (element: Element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  const scrollsAside = (element: Element | null): boolean =>
    !!element && (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrollsAside(element.parentElement));

  const pages = [...document.querySelectorAll('main, [role=main]')].filter(isVisible).length;
  if (pages !== 1) found.add(`${pages} main`);

  const pressed = 'button, a, input, textarea, [tabindex="0"]:not([role=presentation])';
  for (const element of document.querySelectorAll<HTMLElement>(pressed)) {
    // The ends of a dialog keep the focus inside, and a page that scrolls takes it.
    if (!isVisible(element) || (!element.role && element.scrollHeight > element.clientHeight)) continue;
    const name = element.ariaLabel || element.textContent;
    if (!name?.trim()) found.add(`no name: ${element.outerHTML.slice(0, 160)}`);
    const field = element.matches('input, textarea') && element.closest('[tabindex="-1"]'); // is pressed as a whole
    const { width, height } = (field || element).getBoundingClientRect();
    // Seven days stand side by side: what they lack in width they have in height.
    const narrowest = height > 300 ? 30 : element.role === 'radio' && height > 60 ? 38 : 43.5;
    if (height < 43.5 || width < narrowest) {
      found.add(`${Math.round(width)} × ${Math.round(height)}: ${name}`);
    }
  }

  const edge = document.documentElement.clientWidth + 1;
  const texts = document.createTreeWalker(document.getElementById('root')!, NodeFilter.SHOW_TEXT);
  const range = document.createRange();
  for (let node = texts.nextNode(); node; node = texts.nextNode()) {
    const text = node.textContent ?? '';
    if (!text.trim() || !isVisible(node.parentElement!)) continue;
    if (/Invalid Date|undefined|NaN|\[object|could not be loaded|लोड नहीं हो सका/.test(text)) found.add(`says: ${text}`);
    if (/^[a-z]\w+(\.\w+)+$/i.test(text)) found.add(`has no words for: ${text}`);
    range.selectNodeContents(node);
    const { left, right } = range.getBoundingClientRect();
    if ((left < -1 || right > edge) && !scrollsAside(node.parentElement)) found.add(`leaves the page: ${text}`);
    for (const { 0: word, index } of text.matchAll(/(?<![\p{L}\p{M}])[\p{L}\p{M}]{2,13}(?![\p{L}\p{M}])/gu)) {
      range.setStart(node, index);
      range.setEnd(node, index + word.length);
      const lines = new Set([...range.getClientRects()].map(({ top }) => Math.round(top / 8)));
      if (lines.size > 1) found.add(`broken word: ${text}`);
    }
  }
  return [...found];
}

interface Reader {
  width: number;
  height: number;
  letters?: number;
  language?: 'en' | 'hi';
}

/** Goes from screen to screen as the browser's way forward does: the app needn't start anew. */
async function look(page: Page, addresses: string[], { width, letters = 1, language = 'en' }: Reader) {
  const waiting = new Set<object>();
  page.on('request', (request) => /\/api\/(?!events)/.test(request.url()) && waiting.add(request));
  for (const end of ['requestfinished', 'requestfailed'] as const) {
    page.on(end as 'requestfinished', (request) => void waiting.delete(request));
  }
  const found: string[] = [];
  for (const address of addresses) {
    await page.evaluate((to) => {
      const { trail } = history.state;
      history.pushState({ trail: [...trail, trail.at(-1)] }, '', to);
      dispatchEvent(new PopStateEvent('popstate'));
    }, address);
    do await page.evaluate(isAtRest);
    while (waiting.size);
    const name = [address.slice(1) || 'home', width, letters * 100, language].join(' ');
    if (SHOTS) await page.screenshot({ path: join(SHOTS, `${name.replaceAll(' ', '-')}.png`) });
    if (!page.url().endsWith(address)) found.push(`${name}: ${page.url()}`);
    found.push(...(await page.evaluate(faults)).map((fault) => `${name}: ${fault}`));
    if (await page.getByRole('dialog').count()) await page.keyboard.press('Escape');
  }
  return found;
}

async function enlarge(page: Page, { letters = 1, ...size }: Reader) {
  await page.setViewportSize(size);
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 16 * letters } });
  await page.addInitScript('globalThis.__name = (value) => value'); // the compiler names inner functions by it
  await page.reload();
}

test('every screen can be read and pressed: small, with large letters, in Hindi', async () => {
  const readers: Reader[] = [
    { width: 320, height: 568, language: 'hi' },
    { width: 390, height: 844, letters: 2 },
    ...(SHOTS ? [{ width: 390, height: 844 }] : []),
  ];
  const found = await Promise.all(
    readers.map(async (reader) => {
      const language = { LANGUAGE_CODE: reader.language ?? 'en' };
      const visitor = await app.open('/', language);
      await enlarge(visitor, reader);
      await visitor.getByRole('button').first().waitFor();
      const before = await look(
        visitor,
        BEFORE_SIGN_IN.map((route) => `/${addressOf(route)}`),
        reader,
      );
      await visitor.close();

      const parent = await app.signIn('ben', '/', language);
      await enlarge(parent, reader);
      await parent.getByRole('tab', { selected: true }).waitFor();
      const addresses = routes.map((route) => (route === 'Home' ? '/' : `/${addressOf(route)}`));
      return [...before, ...(await look(parent, [...addresses, ...toGone], reader))];
    }),
  );
  assert.deepEqual(found.flat(), []);
});
