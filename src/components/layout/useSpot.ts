import { createContext, use, useCallback } from 'react';
import type { View } from 'react-native';
import { inputs } from '@/foundation/config';

/** What a `Screen` does for whatever stands on it: scrolls there. */
export const ScrollTo = createContext((_view: View) => {});

/** The `ref` of a question that isn't answered in a text field: `focusField` goes there by the same key. */
export function useSpot(refKey?: string) {
  const scrollTo = use(ScrollTo);
  return useCallback(
    (view: View | null) => {
      if (!refKey || !view) return;
      const spot = { focus: () => scrollTo(view) };
      inputs[refKey] = spot;
      return () => {
        if (inputs[refKey] === spot) delete inputs[refKey];
      };
    },
    [refKey, scrollTo],
  );
}
