import { useSyncExternalStore } from 'react';

const MINUTE_MS = 60_000;
/** A phone that slept on the way to the answer would seem to be ahead. */
const SLOWEST_MS = 10_000;
/** In minutes. Less harms nobody. */
const NOTICED = 5;

let behind: number | undefined;
const listeners = new Set<() => void>();

/** After each answer of the server: the time of the call, and the answer's own. */
export function comparePhoneClock(sent: number, answered: string | null) {
  const now = Date.now();
  const minutes = Math.round((Date.parse(answered ?? '') - now) / MINUTE_MS);
  if (Number.isNaN(minutes) || now < sent || now - sent > SLOWEST_MS || minutes === behind) return;
  behind = minutes;
  for (const tell of listeners) tell();
}

/** By how many minutes the phone is behind the server's clock, or ahead where that is less than 0. Nothing before an answer. */
export const phoneIsBehind = () => (behind && Math.abs(behind) < NOTICED ? 0 : behind);

function subscribe(tell: () => void) {
  listeners.add(tell);
  return () => {
    listeners.delete(tell);
  };
}
export const usePhoneIsBehind = () => useSyncExternalStore(subscribe, phoneIsBehind, phoneIsBehind);
