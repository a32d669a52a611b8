import { act, renderHook } from '@testing-library/react-native';
import { useTabBar, useTabBarVisible } from './tabBar';

jest.mock('../navigation', () => ({ useInFront: jest.fn() }));

test('the tabs leave on the way down, and come back on the way up and at the end', () => {
  jest.useFakeTimers();
  const { result: visible } = renderHook(useTabBarVisible);
  const { result: follow } = renderHook(useTabBar);
  const scrolledTo = (y: number) => {
    const nativeEvent = { contentOffset: { y }, contentSize: { height: 2000 }, layoutMeasurement: { height: 400 } };
    act(() => follow.current({ nativeEvent } as never));
    return visible.current;
  };
  expect([100, 700, 680, 900, -20, 300].map(scrolledTo)).toEqual([false, false, true, false, true, false]);
  scrolledTo(1600);
  act(() => jest.runAllTimers());
  expect(visible.current).toBe(true);
  jest.useRealTimers();
});
