import { storage } from '.';

/** As a phone finds its store when the battery was empty in the middle of a word: it keeps nothing, unless told to. */
jest.mock('react-native-mmkv', () => ({
  createMMKV({ recoveryStrategy = 'discard-on-error' } = {}) {
    const left = new Map(recoveryStrategy === 'recover-on-error' ? [['timer', 'runs']] : []);
    return { getString: (key: string) => left.get(key) };
  },
}));

test('an empty battery takes away neither timers nor what waits to be saved', () => {
  expect(storage.getItem('timer')).toBe('runs');
});
