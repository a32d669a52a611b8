import type { Db } from './db/connection';
import { Refusal, refuse } from './refusals';
import { MINUTE_MS } from './time';

export type Limit = { name: string; max: number; minutes: number };

export const LIMITS = {
  signInsOfAccount: { name: 'sign-in-account', max: 10, minutes: 15 },
  signInsOfSender: { name: 'sign-in-sender', max: 60, minutes: 15 },
  signUps: { name: 'sign-up', max: 60, minutes: 60 },
  codeRequests: { name: 'code', max: 60, minutes: 60 },
  /** A code has four digits: at this pace every second account holds out for a year. */
  codeTries: { name: 'code-try', max: 20, minutes: 24 * 60 },
  /** What is written to the support. */
  support: { name: 'support', max: 30, minutes: 60 },
  invitations: { name: 'invitation', max: 30, minutes: 24 * 60 },
  referralCodes: { name: 'referral', max: 30, minutes: 60 },
  /** What accounts write that have proved no address. */
  unproved: { name: 'unproved', max: 300, minutes: 60 },
  /** To the assistant. */
  questions: { name: 'question', max: 60, minutes: 60 },
  devices: { name: 'device', max: 600, minutes: 60 },
  uploads: { name: 'upload', max: 600, minutes: 60 },
  everything: { name: 'all', max: 6000, minutes: 1 },
} satisfies Record<string, Limit>;

/** Every instance tells the others of its calls in portions, so that most calls cost no query. */
const PORTION = 100;

export function tooMany(wait: number) {
  const minutes = Math.max(1, Math.ceil(wait / MINUTE_MS));
  const hours = Math.ceil(minutes / 60);
  const [english, hindi] =
    hours > 1
      ? [`${hours} hours`, `${hours} घंटे`]
      : [minutes === 1 ? 'a minute' : `${minutes} minutes`, `${minutes} मिनट`];
  return refuse(429, [
    `That was a lot at once. Please try again in ${english}.`,
    `बहुत बार कोशिश हुई। कृपया ${hindi} बाद फिर कोशिश करें।`,
  ]);
}

/** Whom the limits count by an address. Whoever has one of IPv6 has its whole network of 64 bits. */
export function senderOf(address: string) {
  const [ipv4] = /\d+(\.\d+){3}/.exec(address) ?? []; // also inside IPv6, and with a port behind it
  if (ipv4 || !address.includes(':')) return ipv4 ?? address;
  const [first = [], last = []] = address.split('::').map((part) => part.match(/[\da-f]+/gi) ?? []);
  const zeros = Array.from({ length: 8 - first.length - last.length }, () => '0');
  const network = [...first, ...zeros, ...last].slice(0, 4).map((group) => Number.parseInt(group, 16).toString(16));
  return `${network.join(':')}::/64`;
}

export class Limits {
  private often = new Map<string, { pending: number; refused?: { error: Error; until: number } }>();

  constructor(
    private db: Db,
    private now: () => Date,
  ) {}

  /** Counts one try of `who`, an account or a sender, and refuses it over the limit. */
  async take(limit: Limit, who: string | number, tries = 1) {
    const now = this.now();
    const next = new Date(now.getTime() + limit.minutes * MINUTE_MS);
    const row = await this.db.row<{ count: number; resetsAt: Date }>`
      insert into limits as l (key, count, resets_at) values (${`${limit.name}:${who}`}, ${tries}, ${next})
      on conflict (key) do update set
        count = case when l.resets_at <= ${now} then excluded.count else l.count + excluded.count end,
        resets_at = case when l.resets_at <= ${now} then excluded.resets_at else l.resets_at end
      returning count, resets_at`;
    if (row!.count > limit.max) throw tooMany(row!.resetsAt.getTime() - now.getTime());
  }

  /** For limits that count failures only: the try is taken first, so that many at once can't slip through. */
  async giveBack(limit: Limit, who: string | number) {
    await this.db.rows`update limits set count = greatest(count - 1, 0) where key = ${`${limit.name}:${who}`}`;
  }

  /** Whoever has proved to be the right one starts anew. */
  async forgive(limit: Limit, who: string | number) {
    await this.db.rows`delete from limits where key = ${`${limit.name}:${who}`}`;
  }

  /** One try to sign in. Whoever succeeds calls what it returns. */
  async takeSignIn(address: string, sender: string) {
    await this.take(LIMITS.signInsOfAccount, address);
    await this.take(LIMITS.signInsOfSender, sender);
    return async () => {
      await this.giveBack(LIMITS.signInsOfAccount, address);
      await this.giveBack(LIMITS.signInsOfSender, sender);
    };
  }

  async takeOften(limit: Limit, who: string) {
    const sender = this.often.get(who) ?? { pending: 0 };
    this.often.set(who, sender);
    if (sender.refused && this.now().getTime() < sender.refused.until) throw sender.refused.error;
    sender.pending += 1;
    if (sender.pending < PORTION) return;
    sender.pending = 0;
    await this.take(limit, who, PORTION).catch((error) => {
      // A database that was away for a moment has refused nobody.
      if (error instanceof Refusal) sender.refused = { error, until: this.now().getTime() + 10_000 };
      throw error;
    });
  }

  /** The calls of the last minute, of which only this instance knows. */
  forget() {
    this.often.clear();
  }

  async sweep() {
    await this.db.rows`delete from limits where resets_at < ${this.now()}`;
  }
}
