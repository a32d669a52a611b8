import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { getCalendars, getLocales } from 'expo-localization';

/** Such as "en-IN". */
export const deviceLocale = (): string => getLocales()[0]?.languageTag ?? 'en';

let firstDay: number | undefined;
/** With which day a week begins in the phone's region: 0 is Sunday, 1 Monday. */
export function firstWeekday(): number {
  firstDay ??= (getCalendars()[0]?.firstWeekday ?? 1) - 1;
  return firstDay;
}

/** The installed build; "0" where there is none, as in a browser. */
export const buildNumber = Application.nativeBuildVersion ?? '0';

export const appVersion = Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';
