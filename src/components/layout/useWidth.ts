import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** How wide a view is, by its `onLayout`. Below another screen it has no width: then the last one stays. */
export function useWidth(first: number) {
  const [width, setWidth] = useState(first);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width) setWidth(layout.width);
  };
  return [width, measure] as const;
}
