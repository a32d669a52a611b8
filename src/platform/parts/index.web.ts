import 'expo'; // defines the function below, and runs only when asked for

type Load = (path: string) => Promise<void>;

/** Where the bundler looks for the function that fetches a part of the app. */
const LOADER = '__loadBundleAsync';
const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 8000;

const pause = (time: number) => new Promise((done) => setTimeout(done, time));
const isOnline = () =>
  navigator.onLine || new Promise((done) => window.addEventListener('online', done, { once: true }));

/** Asked for in place of a part that is shared itself. */
const COMMON = '__common';

/**
 * What several parts have in common lies in a few files, which the head of the page names with the parts that somebody
 * waits for: they come with no more than they need.
 */
function commonCodeOf(path: string) {
  const files = [...document.querySelectorAll<HTMLLinkElement>('link[data-parts]')];
  const isNamed = ({ dataset }: HTMLLinkElement) =>
    dataset.parts!.split(' ').some((part) => part && path.includes(`/${part}-`));
  return (files.some(isNamed) ? files.filter(isNamed) : files).map((file) => file.getAttribute('href')!);
}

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
  parts[LOADER] = async (path) => {
    await Promise.all(commonCodeOf(path).map(loadPatiently)); // first: a part that runs without it stays broken
    if (path !== COMMON) await loadPatiently(path);
  };
}
