import { act, renderHook } from '@testing-library/react-native';
import type { Period } from './period';
import { usePeriod } from './usePeriod';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-31T23:50') }));
afterEach(() => jest.useRealTimers());

test('a period is followed past midnight, and leads back to today from one that runs', () => {
  const { result } = renderHook(() => usePeriod());
  const show = (next: Period) => {
    act(() => result.current[1](next));
    return result.current[0].day;
  };
  expect(show({ mode: 'week', day: '2026-04-04' })).toBe('2026-03-31');
  expect(show({ mode: 'month', day: '2026-02-28' })).toBe('2026-02-28');
  expect(show({ mode: 'day', day: '2026-03-31' })).toBe('2026-03-31');
  act(() => jest.advanceTimersByTime(20 * 60_000)); // nobody touches the screen
  expect(result.current[0]).toEqual({ mode: 'day', day: '2026-04-01' });
});
