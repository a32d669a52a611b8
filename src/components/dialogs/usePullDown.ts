import { useEffect, useRef, useState } from 'react';
import { type Animated, PanResponder, type ViewStyle } from 'react-native';
import { withOverlay } from '../motion';

const FAR = 80;
/** Points in a millisecond. */
const QUICK = 0.5;

/**
 * A sheet goes down with the finger that pulls at its head. `shown` is 1 while it is open, `travel` its way out. Once it is
 * on that way, there is nothing to `close`, and no finger holds it up.
 */
export function usePullDown(shown: Animated.Value, travel: number, close: (() => void) | undefined) {
  const latest = useRef(close);
  useEffect(() => {
    latest.current = close;
  });
  const [responder] = useState(() => {
    const goBack = () => {
      if (latest.current) withOverlay(shown, 1, true).start();
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 8 && dy > 2 * Math.abs(dx),
      onPanResponderMove(_, { dy }) {
        if (latest.current) shown.setValue(1 - Math.max(0, dy) / travel);
      },
      onPanResponderRelease: (_, { dy, vy }) => {
        goBack(); // it may ask a question and stay
        if (dy > FAR || vy > QUICK) latest.current?.();
      },
      onPanResponderTerminate: goBack,
    });
  });
  return responder.panHandlers;
}

/** In a browser the page stays where it is. */
export const pulled = { touchAction: 'none' } as object as ViewStyle;
