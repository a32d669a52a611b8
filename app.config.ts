import type { ExpoConfig } from 'expo/config';

/** Where the app and its widgets meet on an iPhone. */
const APP_GROUP = 'group.app.wrenfold';

const config: ExpoConfig = {
  name: 'Wrenfold',
  slug: 'wrenfold',
  scheme: 'wrenfold',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/icon.png',
  ios: {
    bundleIdentifier: 'app.wrenfold',
    buildNumber: '1',
    usesAppleSignIn: true,
    supportsTablet: true,
    infoPlist: {
      AppGroupIdentifier: APP_GROUP,
      NSCalendarsFullAccessUsageDescription:
        'To put appointments into your calendar, and to take out what has changed.',
    },
    entitlements: { 'com.apple.security.application-groups': [APP_GROUP] },
  },
  android: {
    package: 'app.wrenfold',
    versionCode: 1,
    permissions: ['android.permission.READ_CALENDAR', 'android.permission.WRITE_CALENDAR'],
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/favicon.png' },
  plugins: [
    'expo-font',
    'expo-local-authentication',
    'expo-secure-store',
    'expo-notifications',
    ['expo-splash-screen', { image: './src/assets/splash.png', imageWidth: 200, backgroundColor: '#5143D9' }],
    'expo-apple-authentication',
  ],
  experiments: { reactCompiler: true },
};

export default config;
