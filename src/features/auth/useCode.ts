import { useRef, useState } from 'react';
import { CODE_LENGTH } from './CodeInput';

/**
 * A code being entered. `check` answers nothing when it was right. A code that was corrected while it was being checked is
 * checked again before anything is refused.
 */
export function useCode<Refusal extends object>(
  check: (code: string) => Promise<Refusal | undefined>,
  onRefused: (refusal: Refusal, code: string) => void,
) {
  const [code, setCode] = useState('');
  const latest = useRef('');
  const isChecking = useRef(false);

  function write(next: string) {
    latest.current = next;
    setCode(next);
  }
  async function submit(entered: string) {
    if (entered.length < CODE_LENGTH || isChecking.current) return;
    isChecking.current = true;
    const refusal = await check(entered);
    isChecking.current = false;
    if (!refusal) return;
    const corrected = latest.current;
    if (corrected && corrected !== entered) return submit(corrected);
    write('');
    onRefused(refusal, entered);
  }
  return { code, write, submit };
}
