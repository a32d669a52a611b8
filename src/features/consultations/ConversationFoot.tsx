import type { Consultation } from '@contract/consultations';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import type { useOutbox } from '@/components/chat/useOutbox';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { userSelector } from '@/foundation/app/selectors';
import { draftUnder, dropDrafts, formOf } from '@/foundation/drafts';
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
  const { id: userId } = useSelector(userSelector);
  const isPayable = isToPay(consultation);
  // It was found meanwhile, though the answer to the form got lost.
  useEffect(() => {
    if (!isPayable) dropDrafts(draftUnder(formOf(userId, ['payment', consultation.id].join()))?.id);
  }, [isPayable]);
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
  if (isPayable) return <PaymentSteps consultation={consultation} />;
  const isDoctor = consultation.createdById !== userId;
  return <MessageComposer outbox={outbox} doctor={isDoctor ? null : consultation.doctor} />;
}
