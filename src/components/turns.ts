import { useEffect, useState } from 'react';
import { observable } from '@/platform/observable';

/** How long an overlay takes to leave; platforms fail to show a second one before that. */
const LEAVE = 200;

let open = 0;
let leaving = 0;
const waiting = new Set<() => void>();

/** True while one overlay leaves and the next waits for its turn. */
export const between = observable(false);

export const countOpen = () => open;

/** True once the overlay may show: not while another is on its way out, so that two in a row never flash. */
export function useTurn(wanted: boolean): boolean {
  const [isMine, setMine] = useState(false);
  useEffect(() => {
    if (!wanted) return;
    const show = () => {
      open += 1;
      setMine(true);
    };
    if (leaving) waiting.add(show);
    else show();
    between.set(waiting.size > 0);
    return () => {
      setMine(false);
      const neverShown = waiting.delete(show);
      between.set(waiting.size > 0);
      if (neverShown) return;
      open -= 1;
      leaving += 1;
      setTimeout(() => {
        leaving -= 1;
        if (leaving) return;
        for (const next of waiting) next();
        waiting.clear();
        between.set(false);
      }, LEAVE);
    };
  }, [wanted]);
  return wanted && isMine;
}
