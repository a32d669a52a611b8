import 'expo'; // defines the function below, and runs only when asked for

type Load = (path: string) => Promise<void>;

/** Where the bundler looks for the function that fetches a part of the app. */
const LOADER = '__loadBundleAsync';
const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 8000;

const pause = (time: number) => new Promise((done) => setTimeout(done, time));
const isOnline = () =>
  navigator.onLine || new Promise((done) => window.addEventListener('online', done, { once: true }));

/** What several parts have in common is a file of its own, which the head of the page names. */
const commonCode = () => document.querySelector('link[href*="/__common-"]')?.getAttribute('href');

/** A screen whose code got lost on the way would stay broken: it is fetched until it is there. */
export function loadPartsPatiently() {
  const parts = globalThis as unknown as Record<string, Load | undefined>;
  const load = parts[LOADER];
  if (!load) return;
  const loadPatiently: Load = async (path) => {
    for (let time = FIRST_PAUSE; ; time = Math.min(time * 2, LONGEST_PAUSE)) {
      try {
        return await load(path);
      } catch {
        await pause(time);
        await isOnline();
      }
    }
  };
  const common = commonCode();
  parts[LOADER] = async (path) => {
    if (common) await loadPatiently(common); // first: a part that runs without it stays broken
    await loadPatiently(path);
  };
}
