import './clock';

jest.mock('react-native-mmkv', () => {
  const stores: Record<string, Map<string, string>> = {};
  return {
    createMMKV: ({ id = '' } = {}) => {
      stores[id] ??= new Map();
      const values = stores[id];
      return {
        getString: (key: string) => values.get(key),
        set: (key: string, value: string) => values.set(key, value),
        remove: (key: string) => values.delete(key),
        contains: (key: string) => values.has(key),
        getAllKeys: () => [...values.keys()],
        clearAll: () => values.clear(),
      };
    },
  };
});

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

// What a test waits for may take its time on a busy machine.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 10_000 });
  return library;
});

// A skeleton that glows draws itself anew without end: on a busy machine a test would get to nothing else.
jest.mock('react-native/Libraries/Components/AccessibilityInfo/AccessibilityInfo', () => {
  const { default: info } = jest.requireActual('@react-native/jest-preset/jest/mocks/AccessibilityInfo');
  return { __esModule: true, default: { ...info, isReduceMotionEnabled: () => Promise.resolve(true) } };
});
