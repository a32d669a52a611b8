import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { observable } from '@/platform/observable';

const reduced = observable(false);
AccessibilityInfo.isReduceMotionEnabled().then(reduced.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', reduced.set);

/** True for people who asked their device for less movement. */
export const useReducedMotion = () => useSyncExternalStore(reduced.subscribe, reduced.get, reduced.get);
