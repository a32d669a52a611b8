import { spawn } from 'node:child_process';
import { chromium } from './chromium';

interface Step {
  name: string;
  command: string;
  /** Runs some files of it, one after the other. */
  repeat?: string;
  env?: Record<string, string>;
}
interface Result {
  passed: number;
  failures: string[];
}

/** What still runs by then is ended: a process that hangs would let everybody wait for a result. */
const MINUTES = Number(process.env.TEST_MINUTES || 60);
const end = Date.now() + MINUTES * 60_000;
const isOver = () => Date.now() >= end;

/** Each step has a group of its own, so that whatever it started ends with it. */
const running = new Set<number>();
function kill(group: number) {
  try {
    process.kill(-group, 'SIGKILL');
  } catch {} // it has ended meanwhile
}
process.on('exit', () => running.forEach(kill));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(1));

/** Of a failed test; a step may fail without one. */
const fileOf = (failure: string) => failure.split(': ')[1] ?? '';

/** Jest and `report.mjs` tell failures and counts alike; a step without them is one check. */
function resultOf(name: string, output: string, ok: boolean): Result {
  const count = /^Tests:.* (\d+) passed/m.exec(output);
  const passed = Number(count?.[1] ?? (ok ? 1 : 0));
  if (ok) return { passed, failures: [] };
  const failures = new Set<string>();
  let file = '';
  for (const [, path, test] of output.matchAll(/^(?:FAIL (?:Android )?(\S+)| {2}● (?!Console$)(.+))/gm)) {
    file = path ?? file;
    if (test) failures.add(`${name}: ${file}: ${test}`);
  }
  return { passed, failures: failures.size ? [...failures] : [name] };
}

function run({ name, command, env }: Step): Promise<Result> {
  const started = Date.now();
  return new Promise((settle) => {
    const child = spawn(command, { shell: true, detached: true, env: { ...process.env, FORCE_COLOR: '0', ...env } });
    const group = child.pid!;
    running.add(group);
    const limit = setTimeout(kill, end - started, group);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (chunk) => {
        output += chunk;
      });
    }
    child.on('close', (code) => {
      clearTimeout(limit);
      running.delete(group);
      const { passed, failures } = resultOf(name, output, code === 0);
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`${code === 0 ? '✓' : '✗'} ${name}: ${passed} passed, ${failures.length} failed (${seconds} s)`);
      if (code === null && isOver()) console.log(`It was ended: the tests may take ${MINUTES} minutes`);
      // Jest ends by telling everything once more.
      if (code !== 0) console.log(output.replace(/^PASS .*\n/gm, '').split('\nSummary of all failing tests\n')[0]);
      settle({ passed, failures });
    });
  });
}

/**
 * When and where the tests run, so that they say the same at every hour of every day. What takes the present for noon
 * fails right after or before a midnight, and what takes its own record for the newest in the demonstration's evening.
 */
const NEW_YEAR = { TZ: 'Asia/Kolkata', CLOCK: '2027-01-01T00:20' };
const LONG_DAY = { TZ: 'America/New_York', CLOCK: '2026-11-01T23:40' };
const EVENING = { CLOCK: '2026-12-31T19:08' };

/** A busy machine can make a test miss its moment. Whoever fails twice, and alone, has failed. */
async function runPatiently(step: Step): Promise<Result> {
  const first = await run(step);
  const unsure = new Set(first.failures.map(fileOf).filter((file) => file.includes('.test.ts')));
  if (unsure.size === 0 || unsure.size > 12 || isOver()) return first;
  const again = await run({
    ...step,
    name: `${step.name} once more`,
    command: `${step.repeat} ${[...unsure].join(' ')}`,
  });
  return { passed: first.passed + (again.failures.length ? 0 : first.failures.length), failures: again.failures };
}

const UNIT = { command: 'npm run -s test:unit -- --maxWorkers=4', repeat: 'npm run -s test:unit -- --maxWorkers=1' };
/** Each file has as long as the first time. */
const ONE_BY_ONE = 'npm run -s test:files -- --test-concurrency=1';
const SERVER = { command: 'npm run -s test:server', repeat: `${ONE_BY_ONE} --test-timeout=300000` };
const results = await Promise.all(
  [
    { name: 'types', command: 'npm run -s types' },
    { name: 'lint', command: 'npm run -s lint' },
    { ...UNIT, name: 'unit tests on an iPhone at New Year', env: NEW_YEAR },
  ].map(runPatiently),
);
const onAndroid = { ...LONG_DAY, PHONE: 'android' };
results.push(
  ...(await Promise.all([
    runPatiently({ ...UNIT, name: 'unit tests on Android on a day of 25 hours', env: onAndroid }),
    run({ name: 'build', command: 'npm run -s build' }), // for the browser tests
  ])),
);
results.push(await runPatiently({ ...SERVER, name: 'server tests', env: { TEST_DATABASE_URL: '' } }));
if (process.env.TEST_DATABASE_URL) {
  // What needs no database, or the embedded one, has just been tried.
  const files = "$(find server contract -name '*.test.ts' ! -name main.test.ts ! -name lock.test.ts)";
  const command = `npm run -s test:files -- --test-timeout=300000 ${files}`;
  results.push(
    await runPatiently({ ...SERVER, name: 'server tests on PostgreSQL', command, env: { TZ: LONG_DAY.TZ } }),
  );
}
const browser = { ...EVENING, CHROMIUM: chromium() };
results.push(
  await runPatiently({ name: 'browser tests', command: 'npm run -s test:e2e', repeat: ONE_BY_ONE, env: browser }),
);

const failures = results.flatMap((result) => result.failures);
if (failures.length) console.log(`\nFailed:\n${failures.join('\n')}\n`);
const passed = results.reduce((total, result) => total + result.passed, 0);
console.log(`${passed} passed, ${failures.length} failed`);
process.exit(failures.length ? 1 : 0);
