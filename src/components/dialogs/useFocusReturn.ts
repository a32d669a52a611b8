import { useEffect, useInsertionEffect, useRef } from 'react';
import { resumePlace } from '@/platform/place';

/**
 * In a browser, gives the focus back to what opened an overlay, also when a field inside took it at once. While the
 * overlay leaves, nothing has it: a key that is pressed twice would otherwise do everything twice.
 */
export function useFocusReturn(open: boolean, there: boolean) {
  const opener = useRef<Element>(undefined);
  useInsertionEffect(() => {
    // The only moment after the press and before fields take their focus.
    if (open) opener.current = globalThis.document?.activeElement ?? undefined;
  }, [open]);
  useEffect(() => {
    if (there && !open) (globalThis.document?.activeElement as HTMLElement | null | undefined)?.blur();
  }, [open]);
  useEffect(() => {
    if (!there) return;
    return () => {
      if (!opener.current || document.activeElement !== document.body) return;
      (opener.current as HTMLElement).focus();
      resumePlace(); // the opener may be on an earlier page by now
    };
  }, [there]);
}
