import { type ReactNode, useDeferredValue } from 'react';

/** What nobody sees at first, like the lower end of a long page: drawn after the rest, and a press goes before it. */
export const Later = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children;
