import { ERROR_CODE } from '@contract/codes';
import { sql } from '../db/connection';
import { type Language, Refusal, refuse, say, type Text } from '../foundation/refusals';
import { MINUTE_MS } from '../foundation/time';
import { LIMITS } from '../http/limits';
import { randomName } from '../identity/secrets';
import type { Services } from '../services';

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

/** Kept nowhere: it follows from what is stored with the key that isn't. */
const codeOf = ({ files }: Services, address: string, purpose: Purpose, seed: string) =>
  Buffer.from(files.passes.seal(['code', purpose, seed, address].join(' ')), 'base64url').readUInt32BE() % 10_000;

/**
 * Mails a code of four digits. One code an address and purpose lives at a time: whoever asks again gets the same, so that
 * nobody can make void what somebody else is typing in.
 */
export async function sendCode(
  services: Services,
  address: string,
  purpose: Purpose,
  language: Language,
  device?: string,
) {
  const { db, settings, mails, limits } = services;
  const now = settings.now();
  const isGood = sql`c.expires_at > ${now} and c.tries < ${TRIES}`;
  const stored = await db.row<{ seed: string }>`
    insert into codes as c (address, purpose, seed, sent_at, expires_at)
    values (${address}, ${purpose}, ${randomName()}, ${now}, ${new Date(now.getTime() + MINUTES * MINUTE_MS)})
    on conflict (address, purpose) do update
      set seed = case when ${isGood} then c.seed else excluded.seed end,
        tries = case when ${isGood} then c.tries else 0 end,
        sent_at = excluded.sent_at, expires_at = excluded.expires_at
      where c.sent_at <= ${new Date(now.getTime() - PAUSE)} or c.sent_at > ${now} or c.tries >= ${TRIES}
    returning seed`;
  if (!stored) return; // the one of a moment ago is on its way
  const code = String(codeOf(services, address, purpose, stored.seed)).padStart(4, '0');
  let giveBack = async () => {};
  try {
    giveBack = await limits.takeAll([[LIMITS.codeMails, device ? `${address} ${device}` : address]]);
    await mails.send({ to: address, subject: say(SUBJECT, language), text: say(mailText(code), language) });
  } catch (error) {
    await giveBack();
    await db.rows`update codes set sent_at = '-infinity' where address = ${address} and purpose = ${purpose}`;
    throw error instanceof Refusal ? error : refuse(503);
  }
}

/** Every try counts before it is compared. Must not run in a transaction: a refusal would take the count back. */
export async function useCode(
  services: Services,
  address: string,
  purpose: Purpose,
  code: number,
  sender: string,
  device?: string,
) {
  const { db, settings, limits } = services;
  const sent = await db.row<{ seed: string; tries: number; expiresAt: Date }>`
    select * from codes where address = ${address} and purpose = ${purpose}`;
  if (!sent) throw refuse(400, ERROR_CODE.INVALID_OTP);
  if (sent.tries >= TRIES) throw refuse(429, SPENT);
  if (sent.expiresAt <= settings.now()) throw refuse(400, SPENT);
  const giveBack = await limits.takeCode(address, sender, device);
  const counted = await db.row`
    update codes set tries = tries + 1
    where address = ${address} and purpose = ${purpose} and seed = ${sent.seed} and tries < ${TRIES} returning seed`;
  if (!counted) {
    await giveBack();
    throw refuse(429, SPENT);
  }
  if (code !== codeOf(services, address, purpose, sent.seed)) throw refuse(400, ERROR_CODE.INVALID_OTP);
  const used = await db.row`
    delete from codes where address = ${address} and purpose = ${purpose} and seed = ${sent.seed} returning seed`;
  if (!used) throw refuse(400, ERROR_CODE.INVALID_OTP);
  await giveBack();
}
