import { useEffect, useState } from 'react';
import { onceInAWhile } from './useToday';

/** The time, often enough for texts that count minutes, and whenever there is something new. */
export function useNow(news: unknown) {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const tick = () => setNow(new Date());
    tick();
    return onceInAWhile(tick);
  }, [news]);
  return now;
}
