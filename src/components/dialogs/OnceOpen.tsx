import { type ReactNode, useState } from 'react';

/** For the sheets of a row in a long list: few are ever opened, and the others cost nothing. */
export function OnceOpen({ when, children }: { when: boolean; children: ReactNode }) {
  const [was, setWas] = useState(when);
  if (when && !was) setWas(true);
  return was && children;
}
