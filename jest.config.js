/** The tests run as on an iPhone; `PHONE=android npm run test:unit` runs them as on the other kind. */
const preset = process.env.PHONE === 'android' ? 'jest-expo/android' : 'jest-expo';
const { transform } = require(`${preset}/jest-preset`);

/** Our code is compiled as in the app, see app.config.ts: what the React compiler remembers, the tests shall meet. */
const [babel, options] = transform['\\.[jt]sx?$'];
const caller = { ...options.caller, supportsReactCompiler: true };

const letThrough = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  'react-redux',
  'redux',
].join('|');

module.exports = {
  preset,
  roots: ['<rootDir>/src'],
  testTimeout: 20_000, // a busy machine is no fault of the code
  testEnvironment: '<rootDir>/scripts/jest-environment.js',
  setupFiles: ['<rootDir>/scripts/jest-setup.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1', '^@contract/(.*)$': '<rootDir>/contract/$1' },
  transform: { '^(?!.*/node_modules/).+\\.[jt]sx?$': [babel, { ...options, caller }] },
  transformIgnorePatterns: [`node_modules/(?!(${letThrough}))`],
};
