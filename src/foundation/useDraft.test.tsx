import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from './store/createAppStore';
import { useDraft } from './useDraft';

const MINUTE = 60_000;
const store = createAppStore();
const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const open = (name: string, keptFor?: number) =>
  renderHook(() => useDraft<string>(name, keptFor), { wrapper }).result.current;

test('what was typed stays for its time, however much is begun elsewhere meanwhile', () => {
  jest.useFakeTimers();
  open('to the doctor', 120 * MINUTE).keep('She has 39.2', false);
  for (let post = 0; post < 12; post++) open(`comment ${post}`).keep('Same here', false);
  jest.advanceTimersByTime(90 * MINUTE);
  expect(open('comment 1').found).toBeUndefined();
  expect(open('to the doctor', 120 * MINUTE).found?.values).toBe('She has 39.2');
  jest.useRealTimers();
});
