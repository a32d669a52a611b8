import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, Easing, Platform } from 'react-native';
import { observable } from '@/platform/observable';

const reduced = observable(false);
AccessibilityInfo.isReduceMotionEnabled().then(reduced.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', reduced.set);

/** True for people who asked their device for less movement. */
export const useReducedMotion = () => useSyncExternalStore(reduced.subscribe, reduced.get, reduced.get);

const COMING = { duration: 240, easing: Easing.out(Easing.cubic) };
const GOING = { duration: 180, easing: Easing.in(Easing.quad) };

/** Moves a value while an overlay comes or goes. */
export const withOverlay = (value: Animated.Value, toValue: number, coming: boolean) =>
  Animated.timing(value, {
    toValue,
    ...(coming ? COMING : GOING),
    ...(reduced.get() && { duration: 0 }),
    useNativeDriver: Platform.OS !== 'web',
  });
