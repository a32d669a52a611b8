import { act } from '@testing-library/react-native';

/** For tests with overlays. Each waits until the one before has left, so the clock runs out after every test. */
export function fakeClock(now?: Date) {
  beforeEach(() => jest.useFakeTimers({ now }));
  afterEach(() => {
    act(() => jest.runAllTimers());
    jest.useRealTimers();
  });
}
