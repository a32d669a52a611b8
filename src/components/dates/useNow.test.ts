import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { useNow } from './useNow';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-31T23:50') }));
afterEach(() => jest.useRealTimers());

test('whoever takes the phone out at night reads the time of now, though its timers have slept', () => {
  let tell!: (state: AppStateStatus) => void;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tell = listener;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
  AppState.currentState = 'active';
  const { result } = renderHook(() => useNow('the last dose'));
  const later = new Date('2026-04-01T03:00');
  act(() => {
    tell('background');
    jest.setSystemTime(later);
    tell('active');
  });
  expect(result.current).toEqual(later);
});
