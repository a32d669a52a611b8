import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, Easing, type EasingFunction, Platform } from 'react-native';
import { observable } from '@/platform/observable';

const reduced = observable(false);
AccessibilityInfo.isReduceMotionEnabled().then(reduced.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', reduced.set);

/** True for people who asked their device for less movement. */
export const useReducedMotion = () => useSyncExternalStore(reduced.subscribe, reduced.get, reduced.get);

/** Moves a value to its place, at once where less movement is wished for. */
export const moveTo = (value: Animated.Value, toValue: number, duration: number, easing?: EasingFunction) =>
  Animated.timing(value, {
    toValue,
    duration: reduced.get() ? 0 : duration,
    easing,
    useNativeDriver: Platform.OS !== 'web',
  });

/** Moves a value while an overlay comes or goes. */
export const withOverlay = (value: Animated.Value, toValue: number, coming: boolean) =>
  coming ? moveTo(value, toValue, 240, Easing.out(Easing.cubic)) : moveTo(value, toValue, 180, Easing.in(Easing.quad));
