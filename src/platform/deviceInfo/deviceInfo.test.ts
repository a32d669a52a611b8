import { installationId } from '.';

const mockKeychain = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
  getItem: (key: string) => mockKeychain.get(key) ?? null,
  setItem(key: string, value: string, { keychainAccessible }: { keychainAccessible?: number }) {
    if (keychainAccessible === 1) mockKeychain.set(key, value);
  },
}));

/** The app on a phone that took over what another one had stored, but for its keychain. */
function onNewPhone() {
  mockKeychain.clear();
  let id = '';
  jest.isolateModules(() => {
    id = (require('.') as typeof import('.')).installationId();
  });
  return id;
}

test('a phone keeps its name, and a new one that takes over everything gets another', () => {
  const id = installationId();
  expect(installationId()).toBe(id);
  expect(mockKeychain.get('INSTALLATION_ID')).toBe(id);
  expect(onNewPhone()).not.toBe(id);
});
