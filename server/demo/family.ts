import type { Baby } from '@contract/babies';
import type { seeded } from '../foundation/random';
import { addDays, at, dayOf } from '../foundation/time';
import type { Account } from '../http/api';
import type { Services } from '../services';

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
