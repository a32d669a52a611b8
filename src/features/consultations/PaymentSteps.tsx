import type { Consultation } from '@contract/consultations';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { CustomText, type } from '@/components/words/CustomText';
import { openExternalUrl } from '@/foundation/files';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW } from '@/foundation/theme';
import { useDraft } from '@/foundation/useDraft';
import { updateAdhocPaymentDetail } from './calls';
import { feeText } from './standing';

interface PaymentStepsProps {
  consultation: Consultation;
  /** The page has a button of its own that matters more. */
  isInList?: boolean;
}

/** The fee is paid on a page outside the app. Then the parent says how, so that the payment is found. */
export function PaymentSteps({ consultation, isInList = false }: PaymentStepsProps) {
  const [isOpen, setOpen] = useState(false);
  const { paymentLink = '', paymentDetails } = consultation;
  return (
    <View style={styles.buttons}>
      <RoundedButton
        look="outline"
        title={localize(paymentDetails ? 'askanExpert.changePayment' : 'askanExpert.confirmPayment')}
        onPress={() => setOpen(true)}
        style={styles.button}
      />
      {!paymentDetails && (
        <RoundedButton
          look={isInList ? 'outline' : 'filled'}
          title={localize('askanExpert.makePayment', { fee: feeText(consultation) })}
          onPress={() => openExternalUrl(paymentLink)}
          style={styles.button}
        />
      )}
      <Sheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={localize('askanExpert.updatePaymentDetails')}
        closes={{ outside: false }}
      >
        <PaymentDetails consultation={consultation} onDone={() => setOpen(false)} />
      </Sheet>
    </View>
  );
}

function PaymentDetails({
  consultation: { id, paymentDetails = '' },
  onDone,
}: {
  consultation: Consultation;
  onDone: () => void;
}) {
  const draft = useDraft<string>(`payment ${id}`);
  const [text, setText] = useState(draft.found?.values ?? paymentDetails);
  const [error, setError] = useState('');
  const [send, isSending] = useCall(updateAdhocPaymentDetail, { quiet: true });

  function write(next: string) {
    setText(next);
    setError('');
    draft.keep(next, false);
  }
  async function save() {
    const answer = await send({ consultationId: id, data: { paymentDetails: text.trim() } });
    if (answer.ok) {
      draft.drop();
      onDone();
    } else if (!answer.superseded) setError(refusalMessage(answer.error) || localize('common.couldNotReachUs'));
  }
  return (
    <View style={styles.form}>
      <CustomText {...type.quiet}>{localize('askanExpert.paymentInfoSubMessage')}</CustomText>
      <CustomTextInput
        autoFocus
        label={localize('askanExpert.updatePaymentDetails')}
        caption="hidden"
        value={text}
        onChangeText={write}
        editable={!isSending}
        error={error}
        maxLength={1000}
        multiline
      />
      <RoundedButton title={localize('chat.send')} disabled={!text.trim()} loader={isSending} onPress={save} />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  button: { flexGrow: 1, flexBasis: 130 * LETTER_SCALE },
  form: { gap: RfH(14), paddingBottom: RfH(12) },
});
