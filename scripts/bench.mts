import { gzipSync } from 'node:zlib';
import type { UserId } from '@contract/types';
import { type BrowserContext, chromium, type Page } from 'playwright-core';
import { start } from '../e2e/support';
import { benchServer } from '../server/bench';
import { fillDatabase } from '../server/bench/data';
import { build } from './build';
import { chromium as chromiumPath } from './chromium';

const SLOWER = 4;
const RUNS = 5;

const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

async function sizeOf(addresses: string[]) {
  const files = await Promise.all(addresses.map(async (address) => (await fetch(address)).arrayBuffer()));
  return files.reduce((total, file) => total + gzipSync(file).length, 0);
}

type App = Awaited<ReturnType<typeof start>>;

const ANSWERED = 'The press was answered';

/** Where a press goes, what has to be there as well, and what it leads to. */
type Scene = Record<'press' | 'beside' | 'answer', string>;

/**
 * From the address typed until a press is answered, on a slow processor. The page presses by itself: a helper from outside
 * would take a good part of the time.
 */
async function untilAnswer({ url }: App, page: Page, scene: Scene) {
  await page.addInitScript(
    ({ press, beside, answer, answered }) => {
      let isPressed = false;
      const watch = setInterval(() => {
        const button = document.querySelector<HTMLElement>(press);
        if (!isPressed && button && document.querySelector(beside)) {
          isPressed = true;
          button.click();
        }
        if (!isPressed || !document.querySelector(answer)) return;
        clearInterval(watch);
        console.info(answered);
      }, 10);
    },
    { ...scene, answered: ANSWERED },
  );
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const started = performance.now();
  await Promise.all([
    page.waitForEvent('console', (message) => message.text() === ANSWERED),
    page.goto(url, { waitUntil: 'commit' }),
  ]);
  return performance.now() - started;
}

/** A visitor whose browser has nothing of the app yet. */
async function firstVisit(app: App) {
  const context = await app.browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const scripts: string[] = [];
  // What the browser fetches ahead while it is idle is no script to it yet.
  page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request.url()));
  const next = '[aria-label="Next"]';
  const time = await untilAnswer(app, page, { press: next, beside: 'h1', answer: `body:not(:has(${next}))` });
  const size = await sizeOf(scripts);
  const ahead = page.locator('link[rel=prefetch]');
  await ahead.first().waitFor({ state: 'attached' });
  const later = await sizeOf(await ahead.evaluateAll((links) => links.map((link) => (link as HTMLLinkElement).href)));
  await context.close();
  return { time, size, later };
}

const latestFeed = (page: Page) => page.getByRole('button', { name: 'Log: Feeding' });

/** From the second start on a phone's browser has the code compiled. One that forgets all when it closes never has. */
const STARTS_BEFORE = 3;

/** The browser of a parent who has used the app before. */
async function usedBrowser(app: App) {
  const page = await app.signIn('ben');
  await latestFeed(page).waitFor();
  const { origins } = await page.context().storageState();
  await page.context().close();
  const context = await chromium.launchPersistentContext('', {
    executablePath: chromiumPath(),
    viewport: { width: 390, height: 844 },
    reducedMotion: 'reduce',
  });
  await context.addInitScript((kept) => {
    for (const { name, value } of kept) localStorage[name] ??= value;
  }, origins[0]!.localStorage);
  for (let run = 0; run < STARTS_BEFORE; run += 1) await returns(app, context);
  return context;
}

/** A parent who opens the app again, until the latest feed is there and a new record can be logged. */
async function returns(app: App, context: BrowserContext) {
  const page = await context.newPage();
  const time = await untilAnswer(app, page, {
    press: '[aria-label="Log an activity"]',
    beside: '[aria-label="Log: Feeding"]',
    answer: '[role=dialog]',
  });
  await page.close();
  return time;
}

const STILL = 1500;

/** From a press until nothing changes any more; at that moment the view stands. */
const untilStill = (page: Page, tab: string) =>
  page.getByRole('tab', { name: tab }).evaluate(
    (element, pause) =>
      new Promise<number>((done) => {
        const pressed = performance.now();
        let timer = 0;
        new MutationObserver((_, observer) => {
          const changed = performance.now();
          clearTimeout(timer);
          timer = window.setTimeout(() => {
            observer.disconnect();
            done(changed - pressed);
          }, pause);
        }).observe(document.body, { childList: true, subtree: true, characterData: true });
        (element as HTMLElement).click();
      }),
    STILL,
  );

/** The views of a year with 10,000 records. */
async function analytics(app: App) {
  const { db } = app.services;
  const { Mia: baby } = await app.babiesOf('ana');
  const user = await db.row<{ id: UserId }>`select id from users where email = 'ana@example.org'`;
  await fillDatabase(db, baby!, user!.id, new Date());
  const page = await app.signIn('ana', '/more-analytics');
  await page.getByRole('heading', { name: 'Patterns' }).waitFor();
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const views = ['Weekly', 'Monthly', 'Interval', 'Daily'];
  const times = views.map((view) => ({ view, taken: [] as number[] }));
  for (let run = 0; run < RUNS; run += 1) {
    for (const { view, taken } of times) taken.push(await untilStill(page, view));
  }
  await page.close();
  return times;
}

async function benchApp() {
  build();
  const app = await start();
  try {
    const visits = [];
    for (let run = 0; run < RUNS; run += 1) visits.push(await firstVisit(app));
    const context = await usedBrowser(app);
    const starts = [];
    for (let run = 0; run < RUNS; run += 1) starts.push(await returns(app, context));
    await context.close();

    const kilobytes = (bytes: number[]) => (median(bytes) / 1000).toFixed(0);
    const seconds = (times: number[]) => `${(median(times) / 1000).toFixed(2)} s, processor ${SLOWER} times slower`;
    console.log(`First visit loads ${kilobytes(visits.map(({ size }) => size))} KB of JavaScript, gzip (aim: 300)`);
    console.log(`… and fetches ${kilobytes(visits.map(({ later }) => later))} KB ahead for later screens while idle`);
    console.log(`First screen answers a press: ${seconds(visits.map(({ time }) => time))} (aim: 1)`);
    console.log(`Home screen of a parent who comes back answers: ${seconds(starts)} (aim: 1)`);
    for (const { view, taken } of await analytics(app)) {
      console.log(`Analytics of a year, ${view.toLowerCase()}: ${seconds(taken)} (aim: 1)`);
    }
  } finally {
    await app.browser.close();
    await app.server.close();
  }
}

// `npm run bench -- server` leaves the browser out.
if (process.argv[2] !== 'server') await benchApp();
const database = process.env.TEST_DATABASE_URL ? 'PostgreSQL' : 'the embedded database, which is slower';
console.log(`Server, a baby with 10,000 records among 10,000 families and posts, in ms (aim: 30), with ${database}`);
for (const { name, median, p95 } of await benchServer()) {
  console.log(`${name.padEnd(38)} median ${median.toFixed(1).padStart(5)}   95th ${p95.toFixed(1).padStart(5)}`);
}
