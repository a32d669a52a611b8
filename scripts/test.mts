import { spawn } from 'node:child_process';
import { chromium } from './chromium';

interface Step {
  name: string;
  command: string;
  env?: Record<string, string>;
}
interface Result {
  passed: number;
  failures: string[];
}

/** Jest and `report.mjs` tell failures and counts alike; a step without them is one check. */
function resultOf(name: string, output: string, ok: boolean): Result {
  const count = /^Tests:.* (\d+) passed/m.exec(output);
  const passed = Number(count?.[1] ?? (ok ? 1 : 0));
  if (ok) return { passed, failures: [] };
  const failures = new Set<string>();
  let file = '';
  for (const [, path, test] of output.matchAll(/^(?:FAIL (\S+)| {2}● (?!Console$)(.+))/gm)) {
    file = path ?? file;
    if (test) failures.add(`${name}: ${file}: ${test}`);
  }
  return { passed, failures: failures.size ? [...failures] : [name] };
}

function run({ name, command, env }: Step): Promise<Result> {
  const started = Date.now();
  return new Promise((settle) => {
    const child = spawn(command, { shell: true, env: { ...process.env, FORCE_COLOR: '0', ...env } });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (chunk) => {
        output += chunk;
      });
    }
    child.on('close', (code) => {
      const { passed, failures } = resultOf(name, output, code === 0);
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`${code === 0 ? '✓' : '✗'} ${name}: ${passed} passed, ${failures.length} failed (${seconds} s)`);
      // Jest ends by telling everything once more.
      if (code !== 0) console.log(output.replace(/^PASS .*\n/gm, '').split('\nSummary of all failing tests\n')[0]);
      settle({ passed, failures });
    });
  });
}

const postgres = process.env.TEST_DATABASE_URL;
const results = await Promise.all(
  [
    { name: 'types', command: 'npm run -s types' },
    { name: 'lint', command: 'npm run -s lint' },
    { name: 'unit tests', command: 'npm run -s test:unit -- --maxWorkers=4' },
    ...['Asia/Kolkata', 'America/New_York'].map((TZ) => ({
      name: `dates in ${TZ}`,
      command: 'npm run -s test:unit -- src/foundation/dates',
      env: { TZ },
    })),
  ].map(run),
);
results.push(await run({ name: 'server tests', command: 'npm run -s test:server', env: { TEST_DATABASE_URL: '' } }));
if (postgres) results.push(await run({ name: 'server tests on PostgreSQL', command: 'npm run -s test:server' }));
results.push(await run({ name: 'build', command: 'npm run -s build' }));
results.push(await run({ name: 'browser tests', command: 'npm run -s test:e2e', env: { CHROMIUM: chromium() } }));

const failures = results.flatMap((result) => result.failures);
if (failures.length) console.log(`\nFailed:\n${failures.join('\n')}\n`);
const passed = results.reduce((total, result) => total + result.passed, 0);
console.log(`${passed} passed, ${failures.length} failed`);
process.exit(failures.length ? 1 : 0);
