import { useSyncExternalStore } from 'react';

/** In a large window the page takes part of it: see `public/index.html`. */
export const pageSize = () => ({ width: document.body.clientWidth, height: document.body.clientHeight });

function onResize(changed: () => void) {
  addEventListener('resize', changed);
  return () => removeEventListener('resize', changed);
}
export const usePageHeight = () => useSyncExternalStore(onResize, () => document.body.clientHeight);
