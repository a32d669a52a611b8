import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Wrenfold',
  slug: 'wrenfold',
  scheme: 'wrenfold',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/icon.png',
  ios: { bundleIdentifier: 'app.wrenfold', buildNumber: '1', usesAppleSignIn: true, supportsTablet: true },
  android: { package: 'app.wrenfold', versionCode: 1 },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/icon.png' },
  plugins: [
    'expo-font',
    'expo-local-authentication',
    'expo-secure-store',
    'expo-notifications',
    'expo-apple-authentication',
  ],
  experiments: { reactCompiler: true },
};

export default config;
