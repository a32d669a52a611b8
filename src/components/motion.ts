import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** True for people who asked their device for less movement. */
export function useReducedMotion(): boolean {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
    const watch = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => watch.remove();
  }, []);
  return reduced;
}
