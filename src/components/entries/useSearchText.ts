import { useEffect, useState } from 'react';

const PAUSE = 400;

/** Whether to search for it. Scripts that write a syllable with one sign need fewer letters. */
export const isEnough = (text: string, from = 3) =>
  text.trim().length >= (/[a-z]/i.test(text) ? from : Math.min(from, 2));

/** What to search for once the typing pauses; undefined, which asks nothing, below `from` letters. */
export function useSearchText(typed: string, from?: number): string | undefined {
  const text = typed.trim();
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const pause = setTimeout(() => setSettled(text), PAUSE);
    return () => clearTimeout(pause);
  }, [text]);
  return text && isEnough(settled, from) ? settled : undefined;
}
