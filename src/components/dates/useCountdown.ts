import { useEffect, useState } from 'react';

const SECOND = 1000;

/** Whole seconds that are left. It follows the clock, also across time in the background. */
export function useCountdown(seconds: number) {
  const [end, setEnd] = useState(() => Date.now() + seconds * SECOND);
  const [now, setNow] = useState(() => Date.now());
  const left = Math.max(0, Math.ceil((end - now) / SECOND));
  useEffect(() => {
    if (!left) return;
    const timer = setTimeout(() => setNow(Date.now()), SECOND);
    return () => clearTimeout(timer);
  }, [now, left]);
  const restart = () => {
    setNow(Date.now());
    setEnd(Date.now() + seconds * SECOND);
  };
  return { left, restart };
}

/** "04:59" with the given text between minutes and seconds. */
export const minutesAndSeconds = (left: number, between = ':') =>
  [Math.floor(left / 60), left % 60].map((part) => String(part).padStart(2, '0')).join(between);
