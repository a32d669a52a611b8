import type { Consultation } from '@contract/consultations';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import type { useOutbox } from '@/components/chat/useOutbox';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { MessageComposer } from './MessageComposer';
import { PaymentSteps } from './PaymentSteps';
import { hasEnded, isToPay } from './standing';
import { useChild } from './useChild';

interface ConversationFootProps {
  consultation: Consultation;
  now: Date;
  outbox: ReturnType<typeof useOutbox>;
}

/** What the parent can do now: pay, write, or ask anew. */
export function ConversationFoot({ consultation, now, outbox }: ConversationFootProps) {
  const navigation = useStack();
  const { baby } = useChild(consultation.patient);
  if (hasEnded(consultation, now)) {
    const { text: typed, setText } = outbox;
    return (
      <>
        {!!typed && <CustomText {...type.body}>{typed}</CustomText>}
        {baby && (
          <RoundedButton
            look="outline"
            title={localize('askanExpert.askAgain')}
            onPress={() => {
              navigation.navigate('Ask_Questions', { babyDetails: baby, typed });
              setText('');
            }}
          />
        )}
      </>
    );
  }
  if (isToPay(consultation)) return <PaymentSteps consultation={consultation} />;
  return <MessageComposer outbox={outbox} doctor={consultation.doctor} />;
}
