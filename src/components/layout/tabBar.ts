import { useRef, useSyncExternalStore } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { observable } from '@/platform/observable';
import { useInFront } from '../navigation';

const visible = observable(true);

export const useTabBarVisible = () => useSyncExternalStore(visible.subscribe, visible.get, visible.get);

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
