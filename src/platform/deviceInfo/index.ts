import { Platform } from 'react-native';
import { secureStorage } from '@/platform/secureStorage';

export { appVersion, buildNumber, deviceLocale, firstWeekday } from './installed';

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
/** Newer browsers tell the zone by it at once, without `Intl`. */
const { Temporal } = globalThis as { Temporal?: { Now: { timeZoneId(): string } } };

/** Families travel while the app is open, but no device answers this fast enough for every drawing. */
export function deviceTimezone(): string {
  const now = Date.now();
  if (!zone.name || now > zone.until || now < zone.until - A_MINUTE) {
    const name = Temporal?.Now.timeZoneId() ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
    zone = { name: name || 'UTC', until: now + A_MINUTE };
  }
  return zone.name;
}

/** Of Android; 0 elsewhere. */
export const apiLevel = Platform.OS === 'android' ? Platform.Version : 0;
