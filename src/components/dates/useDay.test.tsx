import { act, renderHook } from '@testing-library/react-native';
import { useDay } from './useDay';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-31T23:50') }));
afterEach(() => jest.useRealTimers());

test.each([
  ['from another day back to today', undefined, ['2026-03-28', '2026-03-31'], '2026-04-01'],
  ['today, as it was asked for', '2026-03-31', [], '2026-04-01'],
  ['another day', '2026-03-28', [], '2026-03-28'],
])('over night a screen that shows %s has the day that a parent expects', (_, first, days, expected) => {
  const { result } = renderHook(() => useDay(first));
  for (const day of days) act(() => result.current[1](day));
  act(() => jest.advanceTimersByTime(20 * 60_000));
  expect(result.current[0]).toBe(expected);
});
