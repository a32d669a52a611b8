import type { RefObject } from 'react';
import type { View } from 'react-native';

interface PointerRules {
  /** Above 1 to come closer, below 1 to step back; the place is measured on the page. */
  onWheel: (factor: number, at: { pageX: number; pageY: number }) => void;
  /** A key's name, "ArrowLeft" or "+"; true when it was of use. */
  onKey: (key: string) => boolean;
  enabled?: boolean;
}

/** The wheel over a view, and the keys while it is on the page. */
export type UsePointer = (view: RefObject<View | null>, rules: PointerRules) => void;
