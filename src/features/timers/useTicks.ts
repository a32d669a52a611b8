import type { Iso } from '@contract/types';
import { useEffect, useReducer } from 'react';

const SECOND = 1000;

/** Draws anew at every whole second since that instant, so that all views of a timer change together. */
export function useTicks(since: Iso | '' | undefined) {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!since) return;
    const start = Date.parse(since);
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(tick, SECOND - ((Date.now() - start) % SECOND));
    };
    const tick = () => {
      draw();
      wait();
    };
    wait();
    return () => clearTimeout(timer);
  }, [since]);
}
