import { useSyncExternalStore } from 'react';
import { observable } from '../observable';

const covered = observable(0);
const view = window.visualViewport;

function measure() {
  const isEnlarged = view!.scale > 1.01; // then part of the page is out of sight for another reason
  covered.set(isEnlarged ? 0 : Math.max(0, Math.round(window.innerHeight - view!.height - view!.offsetTop)));
}
/** What somebody writes in stays in sight while there is less room. */
function keepInSight() {
  measure();
  if (covered.get()) requestAnimationFrame(() => document.activeElement?.scrollIntoView({ block: 'nearest' }));
}
view?.addEventListener('resize', keepInSight);
view?.addEventListener('scroll', measure);

/** How much of the page's foot lies under an open keyboard. The browser of iPhones leaves it there; others make room. */
export const useCovered = () => useSyncExternalStore(covered.subscribe, covered.get);

/** Somebody is in the middle of a word. */
export const isTyping = () => !!document.activeElement?.matches('input, textarea');

/** The page does it, above. */
export const keepFieldInSight = (_list: unknown) => () => {};
