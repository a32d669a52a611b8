import { createContext, use, useRef, useSyncExternalStore } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { observable } from '@/platform/observable';
import { useInFront } from '../navigation';

const visible = observable(true);

export const useTabBarVisible = () => useSyncExternalStore(visible.subscribe, visible.get, visible.get);

/** Around the pages of the tabs. */
export const OverTabBar = createContext(false);

/** What a page leaves free for the clock and for the bar at the foot of the phone, if the tabs don't. */
export function usePageInsets() {
  const insets = useSafeAreaInsets();
  const isOfTabs = use(OverTabBar);
  const isBarVisible = useTabBarVisible();
  return { top: insets.top, bottom: isOfTabs && isBarVisible ? 0 : insets.bottom };
}

const NEAR_END = 0.9;
const PAUSE = 1000;

/**
 * More room while a page of the tabs is read downwards: give it the page's scrolling. At the end the tabs come back, or
 * nothing would lead on.
 */
export function useTabBar() {
  const lastOffset = useRef(0);
  useInFront(() => () => visible.set(true));

  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { y } = contentOffset;
    if (y === lastOffset.current) return; // browsers report the end of a movement once more
    const isDown = y > lastOffset.current;
    lastOffset.current = y;
    const isNearEnd = y + layoutMeasurement.height >= contentSize.height * NEAR_END;
    if (y <= 0 || !isDown) visible.set(true);
    else if (!isNearEnd) visible.set(false);
    if (isNearEnd) setTimeout(() => visible.set(true), PAUSE);
  };
}
