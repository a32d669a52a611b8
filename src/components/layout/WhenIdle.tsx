import { type ReactNode, useEffect, useState } from 'react';
import { whenIdle } from '@/platform/idle';

const A_MOMENT = 1000;

/** What draws nothing, or nothing at first: it starts when the screen stands and its buttons have answered. */
export function WhenIdle({ children }: { children: ReactNode }) {
  const [isIdle, setIdle] = useState(false);
  useEffect(() => whenIdle(() => setIdle(true), A_MOMENT), []);
  return isIdle && children;
}
