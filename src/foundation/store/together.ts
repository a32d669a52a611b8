import { createContext, useContext, useLayoutEffect } from 'react';

/** Told that an answer is on its way; what it returns is called once that is there, or has failed. */
export const Awaited = createContext<(() => () => void) | undefined>(undefined);

/** For whoever asks: the part of the page around waits for it. */
export function useAwaited(isComing: boolean) {
  const hold = useContext(Awaited);
  useLayoutEffect(() => (isComing ? hold?.() : undefined), [isComing, hold]);
}
