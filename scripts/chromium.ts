import { execFileSync, spawnSync } from 'node:child_process';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];
const find = () =>
  process.env.CHROMIUM ||
  NAMES.map((name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout.trim()).find((path) => path);

/** The path of a Chromium: CHROMIUM, one on PATH, or Debian's package, installed now. */
export function chromium(): string {
  const found = find();
  if (found) return found;
  console.log('Installing chromium for the browser tests …');
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '-n'];
  const run = (...command: string[]) => {
    const [program, ...words] = [...asRoot, ...command] as [string, ...string[]];
    execFileSync(program, words, { stdio: ['ignore', 'ignore', 'inherit'], timeout: 300_000 });
  };
  run('apt-get', 'update', '-qq');
  run('apt-get', 'install', '-y', '-qq', 'chromium');
  const installed = find();
  if (!installed) throw new Error('The browser tests need Chromium: install it or name its path in CHROMIUM.');
  return installed;
}
