import { useStack } from '@/components/navigation';
import type { Outcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { sendEmailOtp } from './calls';

/** `const [sendCode, isSending] = useCodeByMail(showRefusal)`: mails a code and opens the screen that asks for it. */
export function useCodeByMail(showRefusal: (outcome: Outcome, retry?: () => void) => void) {
  const [send, isSending] = useCall(sendEmailOtp, { quiet: true });
  const navigation = useStack();
  async function sendCode(email: string) {
    const sent = await send({ data: { email } });
    if (sent.ok) {
      if (navigation.isFocused()) navigation.navigate('Otp', { email }); // else the parent has given it up
    } else showRefusal(sent, () => sendCode(email));
  }
  return [sendCode, isSending] as const;
}
