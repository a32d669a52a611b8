import { randomInt } from 'node:crypto';
import { ERROR_CODE } from '@contract/codes';
import { LIMITS, tooMany } from './limits';
import { type Language, refuse, say, type Text } from './refusals';
import { hashToken } from './secrets';
import type { Services } from './services';
import { MINUTE_MS } from './time';

type Purpose = 'sign-in' | 'alternate-email';

const MINUTES = 10;
const TRIES = 5;
const PAUSE = MINUTE_MS;

const SUBJECT: Text = ['Your Wrenfold code', 'आपका Wrenfold कोड'];
const mailText = (code: string): Text => [
  `Your code is ${code}. It is valid for ${MINUTES} minutes.\n\nIf you didn't ask for it, you can ignore this mail.`,
  `आपका कोड ${code} है। यह ${MINUTES} मिनट तक चलेगा।\n\nअगर यह कोड आपने नहीं माँगा, तो इस मेल को रहने दें।`,
];

const SPENT: Text = ['This code no longer works. Please ask for a new one.', 'यह कोड अब काम नहीं करेगा। नया कोड माँगें।'];

const digest = (address: string, code: number) => hashToken(`${address}:${code}`);

/** Mails a code of four digits. One code an address and purpose lives at a time. */
export async function sendCode(
  { db, settings, mails }: Services,
  address: string,
  purpose: Purpose,
  language: Language,
) {
  const now = settings.now();
  const code = randomInt(10_000);
  const stored = await db.row`
    insert into codes as c (address, purpose, hash, sent_at, expires_at)
    values (${address}, ${purpose}, ${digest(address, code)}, ${now}, ${new Date(now.getTime() + MINUTES * MINUTE_MS)})
    on conflict (address, purpose) do update
      set hash = excluded.hash, tries = 0, sent_at = excluded.sent_at, expires_at = excluded.expires_at
      where c.sent_at <= ${new Date(now.getTime() - PAUSE)}
    returning address`;
  if (!stored) throw tooMany(PAUSE);
  const text = mailText(String(code).padStart(4, '0'));
  try {
    await mails.send({ to: address, subject: say(SUBJECT, language), text: say(text, language) });
  } catch {
    await db.rows`delete from codes where address = ${address} and purpose = ${purpose}`;
    throw refuse(503);
  }
}

/** Every try counts before it is compared. Must not run in a transaction: a refusal would take the count back. */
export async function useCode(
  { db, settings, limits }: Services,
  address: string,
  purpose: Purpose,
  code: number,
  sender: string,
) {
  await limits.take(LIMITS.signInsOfSender, sender);
  const tried = await db.row<{ hash: string; tries: number; expiresAt: Date }>`
    update codes set tries = tries + 1 where address = ${address} and purpose = ${purpose}
    returning hash, tries, expires_at`;
  if (tried && tried.tries > TRIES) throw refuse(429, SPENT);
  if (tried && tried.expiresAt <= settings.now()) throw refuse(400, SPENT);
  if (tried) await limits.take(LIMITS.codeTries, address);
  if (tried?.hash !== digest(address, code)) throw refuse(400, ERROR_CODE.INVALID_OTP);
  const used = await db.row`
    delete from codes where address = ${address} and purpose = ${purpose} and hash = ${tried.hash} returning address`;
  if (!used) throw refuse(400, ERROR_CODE.INVALID_OTP);
  await limits.giveBack(LIMITS.signInsOfSender, sender);
  await limits.forgive(LIMITS.codeTries, address);
}
