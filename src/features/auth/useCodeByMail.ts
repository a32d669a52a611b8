import { navigate } from '@/foundation/navigation';
import type { Outcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { hasCode, sendEmailOtp } from './calls';

/** `const [sendCode, isSending] = useCodeByMail(showRefusal)`: mails a code and opens the screen that asks for it. */
export function useCodeByMail(showRefusal: (outcome: Outcome, retry?: () => void) => void) {
  const [send, isSending] = useCall(sendEmailOtp, { quiet: true });
  async function sendCode(email: string) {
    const sent = await send({ data: { email } });
    if (sent.ok || hasCode(sent.error)) navigate('Otp', { email });
    else showRefusal(sent, () => sendCode(email));
  }
  return [sendCode, isSending] as const;
}
