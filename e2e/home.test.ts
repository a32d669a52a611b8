import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { button, comeBack, holdBack, runningTimer, startApp, switchTo } from './support';

const app = startApp();

const HOUR = 3_600_000;

test('the last feed shows at a glance, also one that somebody else has just given', async () => {
  const zoe = await app.babyOf('ana', 'Zoe'); // whom the demonstration feeds at no hour
  const feed = (minutesAgo: number, amount: number) => {
    const startDate = new Date(Date.now() - minutesAgo * 60_000).toISOString();
    const bottle = { type: 'formula', amount, amountUnit: 'ml' };
    return zoe.log({ activityType: 'feeding', startDate, endDate: startDate, feeding: { feedType: 'bottle', bottle } });
  };
  await feed(50, 90);
  const page = await app.signIn('zara');
  await button(page, /^Feeding Last fed 50 m ago Bottle 90 ml/).waitFor();

  await feed(4, 120);
  await button(page, /^Feeding Last fed 4 m ago Bottle 120 ml/).click();
  await page.getByRole('tab', { name: 'Bottle', selected: true }).waitFor();
});

test('a sleep runs on through a reload, a switch of babies and an hour without a connection', async () => {
  const { id } = await app.babyOf('ben', 'Mia');
  const start = Date.now() - 1.4 * HOUR;
  const page = await app.signIn('ben', '/profile', { TIMER_DATA: [runningTimer(id, start)] });
  await page.clock.install();
  await page.goto('/');

  const isToTheSecond = () =>
    page.waitForFunction((start) => {
      const [hours, minutes, seconds] = document.querySelector('[role=timer]')?.textContent?.split(' : ') ?? [];
      const shown = Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds);
      return shown === Math.floor((Date.now() - start) / 1000);
    }, start);
  const lookAt = async (name: string) => {
    await switchTo(page, name);
    await page.getByRole('heading', { name, exact: true }).waitFor();
  };
  await isToTheSecond();
  await page.reload();
  await isToTheSecond();

  await lookAt('Leo');
  await page.getByRole('timer').waitFor({ state: 'detached' });
  await page.context().setOffline(true);
  await page.clock.fastForward(HOUR);
  await button(page, 'Go on without a connection').click();
  await lookAt('Mia');
  await isToTheSecond();
  await page.getByText('Not up to date. Tap to retry.').waitFor();
  await button(page, /^Feeding Last known/).waitFor();

  await page.context().setOffline(false);
  await page.getByText('Not up to date. Tap to retry.').waitFor({ state: 'detached' });
});

const INBOX = '**/api/notification?*';

test('a message waits until a parent has chosen a baby', async () => {
  const page = await app.signIn('ana', '/profile');
  await page.clock.install();
  let deliver = () => {};
  const isChoosing = new Promise<void>((resolve) => {
    deliver = resolve;
  });
  await page.route(INBOX, async (route) => {
    await isChoosing;
    const payload = { text: 'You take such good care', screen: 'baby_dashboard', delay: 150 };
    const results = [{ id: 'greeting', action: 'trigger_popup', payload }];
    await route.fulfill({ json: { results, unReadCount: 0 } });
  });
  await page.goto('/');
  await button(page, 'Switch baby').click();
  await page.getByRole('dialog').getByText('Choose a baby').waitFor();
  const delivered = page.waitForResponse(INBOX);
  deliver();
  await delivered;
  await page.clock.runFor(5000);
  assert.equal(await page.getByRole('dialog').count(), 1);
  await button(page, /^Leo/).last().click();
  await page.getByRole('dialog').getByText('You take such good care').waitFor();
});

test('nothing is cut off when the page is zoomed in twice', async () => {
  const { id } = await app.babyOf('ben', 'Mia');
  const page = await app.signIn('ben', '/profile', { TIMER_DATA: [runningTimer(id, Date.now() - HOUR)] });
  await page.setViewportSize({ width: 195, height: 422 });
  await page.goto('/');
  await button(page, /^Feeding Last fed/).waitFor();
  await page.getByRole('timer').waitFor();
  const cutOff = await page.getByText(/./).evaluateAll((texts) =>
    texts
      .filter((text) => getComputedStyle(text).overflow !== 'visible')
      .filter((text) => text.scrollWidth > text.clientWidth + 1 || text.scrollHeight > text.clientHeight + 4)
      .map((text) => text.textContent),
  );
  assert.deepEqual(cutOff, []);
  const timer = (await page.getByRole('timer').boundingBox())!;
  assert.ok(timer.height < 40, 'The time stands in one line');
});

test('a page that a message brings calls nobody away from a form', async () => {
  const page = await app.signIn('ben', '/profile');
  await page.clock.install();
  await page.route(INBOX, async (route) => {
    const response = await route.fetch();
    const payload = { screen: 'baby_dashboard', html: '<p>Spring is here</p>', delay: 2000 };
    const results = [{ id: 'page', action: 'trigger_popup', payload }];
    await route.fulfill({ response, json: { ...(await response.json()), results } });
  });
  await page.goto('/');
  await button(page, 'Log: Sleep').click();
  await page.getByRole('heading', { name: 'Log sleep' }).waitFor();
  await page.clock.runFor(25_000);
  assert.match(page.url(), /\/sleep/);
  await button(page, 'Back').click();
  await page.clock.runFor(25_000);
  await page.waitForURL('**/common-web-view');
  // A page from a message runs no scripts, those of the tests neither.
  app.errors.splice(0, Infinity, ...app.errors.filter((error) => !error.startsWith('Blocked script execution')));
});

test('what the device knows shows while the server takes its time', async () => {
  const page = await app.signIn('ben');
  await button(page, /^Feeding Last fed/).waitFor();
  await page.route('**/api/**', () => {}); // no answer ever comes
  await page.reload();
  await button(page, /^Feeding Last fed/).waitFor();
});

test('a home screen that cannot be loaded says so and tries again', async () => {
  const page = await app.signIn('ben', '/profile');
  await page.route('**/app-home-details', (route) => route.abort());
  await page.goto('/');
  await button(page, 'Try again').waitFor();
  await page.unroute('**/app-home-details');
  await button(page, 'Try again').click();
  await page.getByRole('heading', { name: 'Recent activities' }).waitFor();
  assert.equal(await button(page, 'Try again').count(), 0);
});

/** Remembers whatever moves in sight from now on. What goes out of sight altogether has been left. */
const watchMoves = (page: Page) =>
  page.evaluate(() => {
    const moved = new PerformanceObserver((list) => {
      const entries = list.getEntries() as (PerformanceEntry & { sources: { currentRect: DOMRect }[] })[];
      const jumps = entries.filter(({ sources }) => sources.some(({ currentRect }) => currentRect.width));
      if (jumps.length) document.body.dataset.moved = JSON.stringify(jumps);
    });
    moved.observe({ type: 'layout-shift' });
  });

async function nothingMoved(page: Page) {
  await page.evaluate(() => new Promise((done) => requestIdleCallback(done)));
  assert.equal(await page.evaluate(() => document.body.dataset.moved), undefined);
}

/** Something that the home screen has to say: what is learnt late waits for another visit. */
async function comesAtLast(page: Page, wanted: Locator) {
  const settled = () => page.getByRole('heading', { name: 'Recent activities' }).waitFor();
  await settled();
  for (let visit = 0; visit < 9 && !(await wanted.isVisible()); visit++) {
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByRole('tab', { name: 'Home' }).click();
    await settled();
  }
  await wanted.waitFor();
}

test('nothing jumps when a parent comes back to the home screen', async () => {
  const page = await app.signIn('ben', '/profile');
  await page.clock.setFixedTime(await page.evaluate(() => new Date().setHours(10, 30, 0, 0)));
  await page.goto('/');
  await comesAtLast(page, page.getByRole('heading', { name: "Mia's day" }));
  await watchMoves(page);
  for (const leave of [button(page, 'Log: Diaper'), button(page, 'Switch baby')]) {
    await leave.click();
    await button(page, /^(Back|Close)$/)
      .last()
      .click();
    await page.getByText('Not now').waitFor(); // the day's plan has had its turn
    await button(page, 'Log: Diaper').click({ trial: true });
  }
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByText('Not now').waitFor();
  await nothingMoved(page);
});

test('a reminder that is learnt late waits for the next visit', async () => {
  const page = await app.signIn('ana', '/profile');
  await page.clock.install({ time: await page.evaluate(() => new Date().setHours(10, 30, 0, 0)) });
  const letGo = await holdBack(page, '**/calendar/search');
  await page.goto('/');
  await button(page, /^Feeding Last fed/).waitFor();
  await page.clock.runFor(2000);
  await page.getByRole('heading', { name: 'Recent activities' }).waitFor();
  await watchMoves(page);
  const answered = page.waitForResponse('**/calendar/search');
  letGo();
  await answered;
  await page.clock.runFor(2000);
  await nothingMoved(page);
  const plan = page.getByRole('heading', { name: "Mia's day" });
  assert.equal(await plan.count(), 0);

  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await plan.waitFor();
});

test('while a baby sleeps its tile says since when, and leads to the timer', async () => {
  const { id } = await app.babyOf('ben', 'Mia');
  const page = await app.signIn('ben', '/', { TIMER_DATA: [runningTimer(id, Date.now() - HOUR)] });
  await button(page, /^Sleep Asleep since \d.* Duration 1 h/).waitFor();
  await button(page, 'Timer: Sleep').click();
  await page.getByRole('timer').waitFor();
  await page.getByRole('button', { name: 'Stop', exact: true }).waitFor();
});

test("the day's plan shows once, then what is due, and nothing of it lies over a button", async () => {
  const page = await app.signIn('ana', '/profile');
  const morning = await page.evaluate(() => new Date().setHours(10, 30, 0, 0));
  await page.clock.setFixedTime(morning);
  await page.goto('/');
  const plan = page.getByRole('heading', { name: "Mia's day" });
  await comesAtLast(page, plan);
  await button(page, /^Log: Sleep/).click({ trial: true });
  await button(page, 'Okay').click();
  await plan.waitFor({ state: 'detached' });

  await page.reload();
  await comesAtLast(page, button(page, 'Not now').first());
  await plan.waitFor({ state: 'detached' });

  // The phone lay on the table with the app open.
  await page.clock.setFixedTime(morning + 24 * HOUR);
  await comeBack(page);
  await comesAtLast(page, plan);
});

test('what a screen reader hears of the pictures at home is in the language of the page', async () => {
  const page = await app.signIn('ana', '/', { LANGUAGE_CODE: 'hi' });
  const pictures = page.getByRole('img', { name: /[a-z]{3}/i });
  await page.getByText('इमरजेंसी के लिए तैयार', { exact: true }).scrollIntoViewIfNeeded(); // the last part of the page
  const names = await pictures.evaluateAll((all) =>
    all.map((one) => one.getAttribute('aria-label') ?? one.getAttribute('alt')),
  );
  assert.deepEqual(
    names.filter((name) => !/[\u0900-\u097f]/.test(name ?? '')),
    [],
  );
});
