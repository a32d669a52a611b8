import * as SecureStore from 'expo-secure-store';
import { storage } from '@/platform/storage';

// Every REST call needs the token, and the keychain takes milliseconds to answer.
const known = new Map<string, string>();

/**
 * Timers and messages wake the app while the phone is locked, and the session may need new tokens then. Nothing of it moves
 * to a new phone with all else: the old one often stays in the family.
 */
const ofThisPhone = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * Goes with the app. The keychain of an iPhone stays when somebody deletes it: who installs it anew must not be in the
 * account of whoever had it before, past finger and face.
 */
const markOf = (key: string) => `HAS_${key}`;

function read(key: string): string {
  if (!storage.getItem(markOf(key))) return '';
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
    SecureStore.setItem(key, value, ofThisPhone);
    storage.setItem(markOf(key), 'true');
  },
  // The keychain deletes in the background only, and could then take the next sign-in's token with it.
  removeItem(key: string) {
    secureStorage.setItem(key, '');
  },
};
