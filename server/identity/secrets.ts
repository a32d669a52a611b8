import { createHash, randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { passwordWork } from '../foundation/heavyWork';

const scryptOf = promisify(scrypt) as (
  password: string,
  salt: Buffer,
  length: number,
  cost: { N: number; r: number; p: number; maxmem: number },
) => Promise<Buffer>;
const COST = { N: 2 ** 15, r: 8, p: 1, maxmem: 64 * 1024 * 1024 };
const derive = (password: string, salt: Buffer) => passwordWork(() => scryptOf(password, salt, 32, COST));

export const randomToken = () => randomBytes(32).toString('base64url');
/** Long names that nobody can guess, for files that are fetched without a token. */
export const randomName = () => randomBytes(20).toString('hex');
/** For values that are random themselves; passwords need `hashPassword`. */
export const hashToken = (token: string) => createHash('sha256').update(token).digest('base64url');

export async function hashPassword(password: string) {
  const salt = randomBytes(16);
  return `${salt.toString('base64url')}.${(await derive(password, salt)).toString('base64url')}`;
}

export async function isPassword(password: string, stored: string | null) {
  const [salt = '', hash = ''] = (stored ?? '').split('.');
  const expected = Buffer.from(hash, 'base64url');
  // The same work for an account without password: the time tells nothing.
  const given = await derive(password, Buffer.from(salt, 'base64url'));
  return expected.length === given.length && timingSafeEqual(expected, given);
}
