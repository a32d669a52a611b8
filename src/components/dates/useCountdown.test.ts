import { act, renderHook } from '@testing-library/react-native';
import { minutesAndSeconds, useCountdown } from './useCountdown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a countdown goes by the clock, however long the app rested, and starts anew when asked', () => {
  const { result } = renderHook(() => useCountdown(90));
  const wait = (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) act(() => jest.advanceTimersByTime(1000));
    return result.current.left;
  };
  expect([result.current.left, wait(2)]).toEqual([90, 88]);
  jest.setSystemTime(Date.now() + 60_000); // timers rest in the background, the clock doesn't
  expect(wait(1)).toBe(27);
  expect(wait(40)).toBe(0);
  act(() => result.current.restart());
  expect(minutesAndSeconds(result.current.left)).toBe('01:30');
  expect(wait(1)).toBe(89);
});
