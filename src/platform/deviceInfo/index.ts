import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';
import { secureStorage } from '@/platform/secureStorage';

const INSTALLATION = 'INSTALLATION_ID';

/** No secret, but it must not move to another phone with a backup: messages would reach one of the two alone. */
export function installationId(): string {
  const known = secureStorage.getItem(INSTALLATION);
  if (known) return known;
  const fresh = `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`;
  try {
    secureStorage.setItem(INSTALLATION, fresh);
  } catch {
    // the phone was not unlocked since it started: this one holds until the app ends
  }
  return fresh;
}

const A_MINUTE = 60_000;
let zone = { name: '', until: 0 };

/** Families travel while the app is open, but no device answers this fast enough for every drawing. */
export function deviceTimezone(): string {
  const now = Date.now();
  if (!zone.name || now > zone.until || now < zone.until - A_MINUTE) {
    zone = { name: Intl.DateTimeFormat().resolvedOptions().timeZone || 'UTC', until: now + A_MINUTE };
  }
  return zone.name;
}

/** Such as "en-IN". A browser tells it at once; the library would first ask for all that is known of each language. */
export const deviceLocale = (): string => globalThis.navigator?.language ?? getLocales()[0]?.languageTag ?? 'en';

/** The installed build; "0" where there is none, as in a browser. */
export const buildNumber = Application.nativeBuildVersion ?? '0';

export const appVersion = Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';

/** Of Android; 0 elsewhere. */
export const apiLevel = Platform.OS === 'android' ? Platform.Version : 0;
