import { useEffect, useRef } from 'react';

/** `isGone.current` once the screen is closed. An answer that comes later is told over whatever is open by then. */
export function useIsGone() {
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return isGone;
}
