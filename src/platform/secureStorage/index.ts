import * as SecureStore from 'expo-secure-store';

// Every REST call needs the token, and the keychain takes milliseconds to answer.
const known = new Map<string, string>();

/** Timers and messages wake the app while the phone is locked, and the session may need new tokens then. */
const whileLocked = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

function read(key: string): string {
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
  },
  // The keychain deletes in the background only, and could then take the next sign-in's token with it.
  removeItem(key: string) {
    secureStorage.setItem(key, '');
  },
};
