import { pageAddress } from '../links/address';
import type { Pages } from './types';

// The browser's history has an entry for every page that lies below the one in front, and for whatever a page holds open:
// a sheet, a step. Each entry knows how deep all of them lie up to itself, so that a reload forgets nothing.

type Depth = readonly number[];
const FIRST: Depth = [1, 1, 1, 0];
const HELD = FIRST.length - 1;

interface Held {
  goBack: () => void;
  isInFront: () => boolean;
}

let pages: Pages | undefined;
const held = new Set<Held>();
/** The browser goes there by itself, and tells when it has arrived. */
let isOnWay = false;

const trailHere = (): Depth[] => window.history.state?.trail ?? [];
/** How many entries lie up to the one that the app stands at. */
let place = trailHere().length;
const heldInFront = () => [...held].filter(({ isInFront }) => isInFront());

function isDeeper(depth: Depth, other: Depth) {
  const level = depth.findIndex((each, at) => each !== other[at]);
  return level >= 0 && depth[level]! > other[level]!;
}

function travel(steps: number) {
  isOnWay = true;
  window.history.go(steps);
}

/** Brings the history to where the app is. */
function settle() {
  const page = isOnWay ? undefined : pages?.inFront();
  if (!page) return;
  const { address } = page;
  const depth = FIRST.map((first, level) => (level === HELD ? heldInFront().length : (page.depth[level] ?? first)));
  const write = (way: 'pushState' | 'replaceState', trail: Depth[], at = address) => {
    window.history[way]({ trail }, '', at);
    place = trail.length;
  };

  let trail = trailHere();
  if (!trail.length) {
    const opened = isDeeper(depth, FIRST);
    write('replaceState', [FIRST], opened ? '/' : address); // behind a page that was opened by its address lies the first
    trail = trailHere();
  }
  const known = trail.findIndex((each) => !isDeeper(depth, each));
  const before = trail.slice(0, -1);
  const isClosed = trail.at(-1)![HELD]! > held.size; // and led on
  if (known >= 0 && known < before.length) travel(known - before.length);
  else if (known < 0 && !isClosed) write('pushState', [...trail, depth]);
  else write('replaceState', [...before, depth]);
}

let isWaiting = false;
/** Once everything that changes together has changed. */
export function pagesChanged() {
  if (isWaiting) return;
  isWaiting = true;
  queueMicrotask(() => {
    isWaiting = false;
    settle();
  });
}

/** Without pages the history stays as it is. */
export function followPages(followed?: Pages) {
  pages = followed;
  pagesChanged();
}

/** The browser's way back leads here first, until the returned function is called. */
export function holdBack(goBack: () => void, isInFront = () => true) {
  const one = { goBack, isInFront };
  held.add(one);
  pagesChanged();
  return () => {
    held.delete(one);
    pagesChanged();
  };
}

window.addEventListener('popstate', () => {
  const steps = trailHere().length - place;
  const isExpected = isOnWay || !trailHere().length;
  isOnWay = false;
  const top = steps < 0 ? heldInFront().at(-1) : undefined;
  if (!isExpected) {
    if (top) top.goBack();
    else if (steps && !pages?.go(steps, pageAddress())) return travel(-steps);
  }
  pagesChanged();
});
