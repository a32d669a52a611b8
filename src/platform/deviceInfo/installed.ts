import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { getLocales } from 'expo-localization';

/** Such as "en-IN". */
export const deviceLocale = (): string => getLocales()[0]?.languageTag ?? 'en';

/** The installed build; "0" where there is none, as in a browser. */
export const buildNumber = Application.nativeBuildVersion ?? '0';

export const appVersion = Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';
