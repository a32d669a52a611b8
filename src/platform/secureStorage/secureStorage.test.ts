/** A keychain: what may only be read on an unlocked phone is refused on a locked one, and deletions come late. */
const mockChain = {
  entries: new Map<string, { value: string; accessible?: string }>(),
  isLocked: false,
  deletions: [] as (() => void)[],
};
jest.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 'after the first unlock, on this phone',
  getItem(key: string) {
    const entry = mockChain.entries.get(key);
    if (entry && !entry.accessible && mockChain.isLocked) throw new Error('errSecInteractionNotAllowed');
    return entry?.value ?? null;
  },
  setItem: (key: string, value: string, { keychainAccessible }: { keychainAccessible?: string } = {}) =>
    void mockChain.entries.set(key, { value, accessible: keychainAccessible }),
  deleteItemAsync: async (key: string) => void mockChain.deletions.push(() => mockChain.entries.delete(key)),
}));

const mockStored = new Map<string, string>();
jest.mock('@/platform/storage', () => ({
  storage: {
    getItem: (key: string) => mockStored.get(key) ?? null,
    setItem: (key: string, value: string) => void mockStored.set(key, value),
  },
}));

/** The app as it starts: it remembers nothing by itself. */
function start() {
  jest.resetModules();
  return (require('.') as typeof import('.')).secureStorage;
}

test('a message that wakes the app on a locked phone finds the session', () => {
  start().setItem('token', 'mine');
  mockChain.isLocked = true;
  expect(start().getItem('token')).toBe('mine');
  mockChain.entries.set('token', { value: 'from before' }); // by a version that didn't know
  expect(start().getItem('token')).toBeNull();
  mockChain.isLocked = false;
  expect(start().getItem('token')).toBe('from before');
});

test('a sign-out takes nothing of the sign-in that follows it', () => {
  const secure = start();
  secure.removeItem('token');
  expect(start().getItem('token')).toBeNull();
  secure.setItem('token', 'next');
  for (const finish of mockChain.deletions) finish();
  expect(start().getItem('token')).toBe('next');
});

test('an app that was deleted and installed anew knows nobody, though the keychain stays', () => {
  start().setItem('token', 'of whoever had the phone before');
  mockStored.clear();
  start().setItem('something else', 'new');
  expect(start().getItem('token')).toBeNull();
  start().setItem('token', 'mine');
  expect(start().getItem('token')).toBe('mine');
});
