import * as SecureStore from 'expo-secure-store';
import { storage } from '@/platform/storage';

// Every REST call needs the token, and the keychain takes milliseconds to answer.
const known = new Map<string, string>();

/** Timers and messages wake the app while the phone is locked, and the session may need new tokens then. */
const whileLocked = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/**
 * Goes with the app. The keychain of an iPhone stays when somebody deletes it: who installs it anew must not be in the
 * account of whoever had it before, past finger and face.
 */
const HAS_SECRETS = 'HAS_SECRETS';

function read(key: string): string {
  if (!storage.getItem(HAS_SECRETS)) return '';
  try {
    return SecureStore.getItem(key) ?? '';
  } catch {
    return ''; // the phone was not unlocked since it started, or can't decrypt what came from a backup
  }
}

export const secureStorage = {
  getItem(key: string): string | null {
    const value = known.get(key) ?? read(key);
    if (value) known.set(key, value);
    return value || null;
  },
  setItem(key: string, value: string) {
    known.set(key, value);
    SecureStore.setItem(key, value, whileLocked);
    storage.setItem(HAS_SECRETS, 'true');
  },
  // The keychain deletes in the background only, and could then take the next sign-in's token with it.
  removeItem(key: string) {
    secureStorage.setItem(key, '');
  },
};
