export const deviceLocale = () => navigator.language;

export const buildNumber = '0';

/** Written into the code by the build. */
export const appVersion = process.env.EXPO_PUBLIC_VERSION ?? '';
