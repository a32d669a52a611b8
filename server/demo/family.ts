import type { Baby } from '@contract/babies';
import type { Account } from '../api';
import type { Services } from '../services';
import { addDays, at, dayOf } from '../time';

/** Numbers that look random and are the same at every start. */
export function seeded(seed: number) {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    /** A whole number, both bounds included. */
    between: (from: number, to: number) => from + Math.floor(next() * (to - from + 1)),
    chance: (share: number) => next() < share,
    pick: <T>(items: readonly T[]): T => items[Math.floor(next() * items.length)]!,
  };
}

/** What the inbox points to. The features that make these records give them these ids. */
export const DEMO_RECORDS = { appointment: 'demo-appointment', consultation: 'demo-consultation' };

/** The demonstration family, to which each feature adds its records. */
export type Family = {
  services: Services;
  people: Record<'ana' | 'ben' | 'lila' | 'zara' | 'nia' | 'omar' | 'pia' | 'ravi' | 'asha', Account>;
  babies: Record<'mia' | 'leo' | 'zoe', Baby>;
  random: ReturnType<typeof seeded>;
  /** When the clock showed this on that many days before today: `ago(1, '07:30')` is yesterday morning. */
  ago: (days: number, time: string) => Date;
  zone: string;
};

export function clockOf(now: Date, zone: string) {
  const today = dayOf(now, zone);
  return (days: number, time: string) => at(addDays(today, -days), time, zone);
}
