import { useEffect, useState } from 'react';

/** How long an overlay takes to leave; platforms fail to show a second one before that. */
const LEAVE = 200;

let leaving = 0;
const waiting = new Set<() => void>();

/** True once the overlay may show: not while another is on its way out, so that two in a row never flash. */
export function useTurn(wanted: boolean): boolean {
  const [isMine, setMine] = useState(false);
  useEffect(() => {
    if (!wanted) return;
    const show = () => setMine(true);
    if (leaving) waiting.add(show);
    else show();
    return () => {
      setMine(false);
      if (waiting.delete(show)) return;
      leaving += 1;
      setTimeout(() => {
        leaving -= 1;
        if (leaving) return;
        for (const next of waiting) next();
        waiting.clear();
      }, LEAVE);
    };
  }, [wanted]);
  return wanted && isMine;
}
