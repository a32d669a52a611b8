import { createMMKV } from 'react-native-mmkv';

/** The device's own store of texts: synchronous, kept across restarts. In a browser it is the page's local storage. */
const store = createMMKV({
  id: 'mmkv.default',
  recoveryStrategy: 'recover-on-error', // else it is emptied when an empty battery has cut off its last words
});

export const storage = {
  getItem: (key: string): string | null => store.getString(key) ?? null,
  setItem: (key: string, value: string) => store.set(key, value),
  removeItem: (key: string) => {
    store.remove(key);
  },
};
