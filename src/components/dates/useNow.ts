import { useEffect, useState } from 'react';

const A_WHILE = 20_000;

/** The time, often enough for texts that count minutes, and whenever there is something new. */
export function useNow(news: unknown) {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const tick = () => setNow(new Date());
    tick();
    const timer = setInterval(tick, A_WHILE);
    return () => clearInterval(timer);
  }, [news]);
  return now;
}
