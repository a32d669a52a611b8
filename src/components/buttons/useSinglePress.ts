import { useRef } from 'react';

const DOUBLE = 400;

/** For a control that does the opposite when it is pressed again: the second press of a double tap isn't meant so. */
export function useSinglePress(onPress: () => void) {
  const last = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const isSecond = Date.now() - last.current < DOUBLE;
    last.current = Date.now();
    if (!isSecond) onPress();
  };
}
