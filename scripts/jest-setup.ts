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

// A phone has a clock above the page and a bar below it.
jest.mock('react-native-safe-area-context', () => ({
  ...require('react-native-safe-area-context/jest/mock').default,
  useSafeAreaInsets: () => ({ top: 47, right: 0, bottom: 34, left: 0 }),
}));

// An iPhone never shows an overlay beside an open one, only one that stands inside it.
jest.mock('@/platform/modal', () => {
  const { createContext, createElement, use, useEffect, useState } = jest.requireActual('react');
  const { Modal, Platform } = jest.requireActual('react-native');
  const Around = createContext({ isCovered: false });
  return {
    Modal(props: object) {
      const around = use(Around);
      const [inside] = useState({ isCovered: false });
      useEffect(() => {
        if (around.isCovered && Platform.OS === 'ios') throw new Error('An iPhone shows no overlay beside an open one');
        around.isCovered = true;
        return () => {
          around.isCovered = false;
        };
      }, []);
      return createElement(Around, { value: inside }, createElement(Modal, props));
    },
  };
});

// Older phones refuse an amount of money that names its most decimals, but not its least.
globalThis.Intl.NumberFormat = new Proxy(Intl.NumberFormat, {
  construct(Real, [language, options = {}]) {
    const { style, minimumFractionDigits: least, maximumFractionDigits: most = 2 } = options;
    if (style === 'currency' && least === undefined && most < 2)
      throw new RangeError('maximumFractionDigits is too low');
    return new Real(language, options);
  },
});

jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }));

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
