import { useEffect, useId, useSyncExternalStore } from 'react';

/** How long a platform needs before it shows a second modal after the first. */
const PAUSE = 200;

let leaving: { id: string; until: number } | undefined;
const waiting = new Set<() => void>();
const changed = () => {
  for (const tell of waiting) tell();
};

/** False while another overlay is still on its way out, so that two in a row never flash. */
export function useTurn(wanted: boolean): boolean {
  const id = useId();
  useEffect(() => {
    if (!wanted) return;
    return () => {
      leaving = { id, until: Date.now() + PAUSE };
      setTimeout(() => {
        if (leaving?.id === id) leaving = undefined;
        changed();
      }, PAUSE);
    };
  }, [wanted, id]);
  return useSyncExternalStore(
    (tell) => {
      waiting.add(tell);
      return () => waiting.delete(tell);
    },
    () => !wanted || !leaving || leaving.id === id,
    () => true,
  );
}
