import { storage } from '@/platform/storage';
import type { Biometrics } from './types';

// A browser recognises its owner for a passkey only, so the page keeps one of its own. It opens no account.

const PASSKEY = 'UNLOCK_PASSKEY';
const random = (length: number) => crypto.getRandomValues(new Uint8Array(length));
const userVerification = 'required';

const create = (name = 'Wrenfold') =>
  navigator.credentials.create({
    publicKey: {
      challenge: random(32),
      rp: { name },
      user: { id: random(16), name, displayName: name },
      pubKeyCredParams: [-7, -257].map((alg) => ({ type: 'public-key', alg })),
      authenticatorSelection: { authenticatorAttachment: 'platform', userVerification },
    },
  }) as Promise<PublicKeyCredential | null>;

const ask = (id: number[]) =>
  navigator.credentials.get({
    publicKey: {
      challenge: random(32),
      allowCredentials: [{ type: 'public-key', id: Uint8Array.from(id), transports: ['internal'] }],
      userVerification,
    },
  });

export const biometrics: Biometrics = {
  async sensor() {
    const available = await globalThis.PublicKeyCredential?.isUserVerifyingPlatformAuthenticatorAvailable();
    return available ? 'finger' : undefined;
  },
  async prompt() {
    const known = storage.getItem(PASSKEY);
    try {
      if (known) return !!(await ask(JSON.parse(known)));
      const created = await create();
      if (created) storage.setItem(PASSKEY, JSON.stringify([...new Uint8Array(created.rawId)]));
      return !!created;
    } catch {
      storage.removeItem(PASSKEY); // the owner may have deleted it: the next time makes a new one
      return false;
    }
  },
};
