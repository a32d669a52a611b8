import { createContext, use, useCallback, useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { inputs } from '@/foundation/config';
import { RfH } from '@/foundation/theme';
import { keepFieldInSight } from '@/platform/keyboard';
import { useReducedMotion } from '../motion';

/** What a `Screen` or a `Sheet` does for whatever stands on it: scrolls there. */
export const ScrollTo = createContext((_view: View) => {});

/** What is scrolled to keeps a little of what stands before it. */
const ABOVE = RfH(80);

/** `list` is the ref of the scrolling view, `scrollTo` the value of `ScrollTo` around what stands in it. */
export function useScrollTo() {
  const list = useRef<ScrollView>(null);
  const isStill = useReducedMotion();
  useEffect(() => keepFieldInSight(list), []);
  const scrollTo = useCallback(
    (view: View) => {
      const content = (list.current as unknown as { getInnerViewRef: () => View } | null)?.getInnerViewRef();
      if (content) view.measureLayout(content, (_, y) => list.current?.scrollTo({ y: y - ABOVE, animated: !isStill }));
    },
    [isStill],
  );
  return { list, scrollTo };
}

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
