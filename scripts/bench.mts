import { type ChildProcess, spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { benchServer } from '../server/bench';
import { build } from './build';
import { chromium as chromiumPath } from './chromium';

const PORT = 8479;
const URL_ = `http://127.0.0.1:${PORT}`;
const SLOWER = 4;
const RUNS = 5;

const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

/** What a browser has to load before the app can start. */
function firstLoad(): number {
  const html = readFileSync('dist/index.html', 'utf8');
  const scripts = [...html.matchAll(/src="\/([^"]+\.js)"/g)].map((match) => match[1]!);
  return scripts.reduce((sum, file) => sum + gzipSync(readFileSync(join('dist', file))).length, 0);
}

async function serve(): Promise<ChildProcess> {
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    env: { ...process.env, PORT: String(PORT), DATA_DIR: 'memory', DATABASE_URL: '' },
    stdio: 'ignore',
  });
  for (let tries = 0; tries < 300; tries += 1) {
    if (
      await fetch(`${URL_}/healthz`).then(
        (reply) => reply.ok,
        () => false,
      )
    )
      return server;
    await wait(100);
  }
  server.kill();
  throw new Error('The server did not start.');
}

/** From the address typed to the first screen that has taken a press, on a slow processor. */
async function firstPress(): Promise<number> {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  try {
    const times: number[] = [];
    for (let run = 0; run < RUNS; run += 1) {
      const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
      const page = await context.newPage();
      await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
      const started = performance.now();
      await page.goto(URL_, { waitUntil: 'commit' });
      await page.getByRole('button', { name: 'Next' }).click();
      await page.getByRole('heading').first().waitFor();
      times.push(performance.now() - started);
      await context.close();
    }
    return median(times);
  } finally {
    await browser.close();
  }
}

async function benchApp() {
  build();
  const server = await serve();
  try {
    const seconds = (await firstPress()) / 1000;
    console.log(`First load of JavaScript: ${(firstLoad() / 1000).toFixed(0)} KB gzip (aim: 600)`);
    console.log(`First screen answers a press: ${seconds.toFixed(2)} s, processor ${SLOWER} times slower (aim: 2)`);
  } finally {
    server.kill();
  }
}

// `npm run bench -- server` leaves the browser out.
if (process.argv[2] !== 'server') await benchApp();
console.log('Server, 10,000 records of one baby, in ms (aim: 30)');
for (const { name, median, p95 } of await benchServer()) {
  console.log(`${name.padEnd(34)} median ${median.toFixed(1).padStart(5)}   95th ${p95.toFixed(1).padStart(5)}`);
}
