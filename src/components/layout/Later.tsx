import { type ReactNode, startTransition, useEffect, useState } from 'react';
import { whenIdle } from '@/platform/idle';

interface LaterProps {
  children: ReactNode;
  /** In its place until then. */
  meanwhile?: ReactNode;
  /** In milliseconds, for what draws nothing, or nothing at first. */
  after?: number;
}

/** What nobody sees at first, like the lower end of a long page: drawn once the rest stands, and a press goes before it. */
export function Later({ children, meanwhile, after }: LaterProps) {
  const [isTime, setTime] = useState(false);
  useEffect(() => whenIdle(() => startTransition(() => setTime(true)), after), []);
  return isTime ? children : meanwhile;
}
