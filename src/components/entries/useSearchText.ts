import { useEffect, useState } from 'react';

const PAUSE = 400;

/**
 * What to search for once the typing pauses; undefined, which asks nothing, below `from` letters. Scripts that write a
 * syllable with one sign need fewer of them.
 */
export function useSearchText(typed: string, from = 3): string | undefined {
  const text = typed.trim();
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const pause = setTimeout(() => setSettled(text), PAUSE);
    return () => clearTimeout(pause);
  }, [text]);
  const enough = /[a-z]/i.test(settled) ? from : Math.min(from, 2);
  return text && settled.length >= enough ? settled : undefined;
}
