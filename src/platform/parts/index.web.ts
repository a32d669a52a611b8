import { whenIdle } from '../idle';

type Load = (path: string) => Promise<void>;

/** Under this name the bundler looks for a function that fetches a part of the app. */
const LOADER = '__loadBundleAsync';
const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 8000;
const A_WHILE = 3000;

const pause = (time: number) => new Promise((done) => setTimeout(done, time));
const isOnline = () =>
  navigator.onLine || new Promise((done) => window.addEventListener('online', done, { once: true }));

/** Asked for in place of a part that is shared itself. */
const COMMON = '__common';

/** The files that the app is made of, as the build writes them into the page. */
export interface Parts {
  /** What several parts have in common, with the parts that somebody waits for: they come with no more than they need. */
  common: { address: string; parts: string[] }[];
  screens: string[];
}

const NONE: Parts = { common: [], screens: [] };
const known: Parts = JSON.parse(document.getElementById('parts')?.textContent ?? JSON.stringify(NONE));

function commonCodeOf(path: string) {
  const named = known.common.filter(({ parts }) => parts.some((part) => path.includes(`/${part}-`)));
  return (named.length ? named : known.common).map(({ address }) => address);
}

/** So that later screens open at once; the one that somebody waits for now goes first. */
function fetchAhead() {
  for (const href of [...known.common.map(({ address }) => address), ...known.screens]) linkTo('prefetch', href);
}

const linkTo = (rel: 'preload' | 'prefetch', href: string) =>
  document.head.append(Object.assign(document.createElement('link'), { rel, as: 'script', href }));

const run: Load = (src) =>
  new Promise((done, fail) => {
    const script = Object.assign(document.createElement('script'), { src, onload: () => done(), onerror: fail });
    document.head.append(script);
  });

const lost = new Set<string>();
/** A part didn't come, and is fetched anew. */
export const arePartsLost = () => lost.size > 0;

async function runPatiently(path: string) {
  for (let time = FIRST_PAUSE; ; time = Math.min(time * 2, LONGEST_PAUSE)) {
    try {
      await run(path);
      lost.delete(path);
      return;
    } catch {
      lost.add(path);
      await pause(time);
      await isOnline();
    }
  }
}

/** A screen whose code got lost on the way would stay broken: it is fetched until it is there. */
export function loadPartsPatiently() {
  const loaded = new Map<string, Promise<void>>();
  function loadPatiently(path: string) {
    const loading = loaded.get(path) ?? runPatiently(path);
    loaded.set(path, loading);
    return loading;
  }
  whenIdle(fetchAhead, A_WHILE);
  (globalThis as unknown as Record<string, Load>)[LOADER] = async (path) => {
    if (path !== COMMON && !loaded.has(path)) linkTo('preload', path); // both come at once, and run in turn
    await Promise.all(commonCodeOf(path).map(loadPatiently)); // first: a part that runs without it stays broken
    if (path !== COMMON) await loadPatiently(path);
  };
}
