import { useEffect, useEffectEvent } from 'react';
import type { UsePointer } from './types';

/** Overlays stand on the page in the order in which they came: keys belong to the last. */
const isInFront = (element: Element | null) =>
  [...document.querySelectorAll('[role=dialog]')].at(-1)?.contains(element) ?? true;

export const usePointer: UsePointer = (view, { onWheel, onKey, enabled = true }) => {
  const wheel = useEffectEvent((event: WheelEvent) => {
    event.preventDefault(); // two fingers on a touchpad would enlarge the whole page
    onWheel(Math.exp(-event.deltaY / (event.ctrlKey ? 100 : 400)), event);
  });
  const key = useEffectEvent((event: KeyboardEvent) => {
    if (event.ctrlKey || event.metaKey || event.altKey || !isInFront(view.current as unknown as Element)) return;
    if (onKey(event.key)) event.preventDefault();
  });
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!enabled || !element) return;
    element.addEventListener('wheel', wheel, { passive: false });
    document.addEventListener('keydown', key);
    return () => {
      element.removeEventListener('wheel', wheel);
      document.removeEventListener('keydown', key);
    };
  }, [enabled, view]);
};
