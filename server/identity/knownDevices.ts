import type { UserId } from '@contract/types';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { DAY_MS } from '../foundation/time';
import type { Services } from '../services';
import { randomName } from './secrets';

type Owner = { id: UserId; email: string; emailVerified: boolean; passwordHash: string | null };

const SECONDS = (365 * DAY_MS) / 1000;

/** Ends with the address and with the password. */
const signed = (device: string, { email, passwordHash }: Owner) => ['device', device, email, passwordHash].join(' ');
const cookieOf = ({ id }: Owner) => `device-${id}`;

/**
 * The device that asks, if the account was opened on it before. Wrong tries of strangers, whom nobody can keep from
 * trying, then don't count against its owner. The cookie opens nothing by itself, and devices without cookies do well.
 */
export function knownDevice({ files }: Services, { headers }: FastifyRequest, owner?: Owner) {
  if (!owner) return undefined;
  const cookie = headers.cookie?.split('; ').find((each) => each.startsWith(`${cookieOf(owner)}=`));
  const [device = '', seal = ''] = cookie?.split('=')[1]?.split('.') ?? [];
  return files.passes.isSealed(signed(device, owner), seal) ? device : undefined;
}

/** After a sign-in. Who hasn't proved the address yet may be guessing codes for that of somebody else. */
export function knowDevice({ files, settings }: Services, reply: FastifyReply, owner: Owner) {
  if (!owner.emailVerified) return;
  const device = randomName();
  const cookie = [
    `${cookieOf(owner)}=${device}.${files.passes.seal(signed(device, owner))}`,
    `Max-Age=${SECONDS}`,
    'Path=/api/user',
    'HttpOnly',
    'SameSite=Strict',
    ...(settings.publicUrl.startsWith('https:') ? ['Secure'] : []),
  ];
  reply.header('set-cookie', cookie.join('; '));
}
