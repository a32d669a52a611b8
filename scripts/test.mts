import { spawn } from 'node:child_process';
import { build } from './build';
import { chromium } from './chromium';

interface Step {
  name: string;
  command: string;
  env?: Record<string, string>;
}
interface Result {
  passed: number;
  failed: number;
}

/** Jest and node's runner close with counts of their own; a step without them is one check. */
function count(output: string, ok: boolean): Result {
  const jest = /^Tests:\s+(?:(\d+) failed, )?(?:\d+ skipped, )?(?:(\d+) passed, )?/m.exec(output);
  const node = { passed: /^[#ℹ] pass (\d+)/m.exec(output), failed: /^[#ℹ] fail (\d+)/m.exec(output) };
  const passed = Number(jest?.[2] ?? node.passed?.[1] ?? (ok ? 1 : 0));
  const failed = Number(jest?.[1] ?? node.failed?.[1] ?? 0);
  return { passed, failed: ok ? failed : Math.max(failed, 1) };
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
      const result = count(output, code === 0);
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`${code === 0 ? '✓' : '✗'} ${name}: ${result.passed} passed, ${result.failed} failed (${seconds} s)`);
      if (code !== 0) console.log(output);
      settle(result);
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
build();
results.push(await run({ name: 'browser tests', command: 'npm run -s test:e2e', env: { CHROMIUM: chromium() } }));

const sum = (key: keyof Result) => results.reduce((total, result) => total + result[key], 0);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
process.exit(sum('failed') ? 1 : 0);
