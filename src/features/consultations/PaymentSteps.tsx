import type { Consultation } from '@contract/consultations';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { CustomText, type } from '@/components/words/CustomText';
import { noQuestion } from '@/features/forms/useLeaving';
import { usePageForm } from '@/features/forms/usePageForm';
import { openExternalUrl } from '@/foundation/files';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW } from '@/foundation/theme';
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
  const [send] = useCall(updateAdhocPaymentDetail, { quiet: true });
  const form = usePageForm({
    subject: ['payment', id],
    title: 'askanExpert.updatePaymentDetails',
    initial: { text: paymentDetails },
    record: {},
    problemsOf: ({ text }) => ({ text: text.trim() ? undefined : 'validation.fillIn' }),
    question: noQuestion,
    onClose: onDone,
  });
  const save = () =>
    form.send(() => send({ consultationId: id, data: { paymentDetails: form.values.text.trim() } }), form.leave);
  return (
    <View style={styles.form}>
      <CustomText {...type.quiet}>{localize('askanExpert.paymentInfoSubMessage')}</CustomText>
      <CustomTextInput
        {...form.field('text')}
        autoFocus
        label={localize('askanExpert.updatePaymentDetails')}
        caption="hidden"
        editable={!form.isSending}
        maxLength={1000}
        multiline
      />
      <RoundedButton title={localize('chat.send')} loader={form.isSending} onPress={save} />
      {form.dialogs}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  button: { flexGrow: 1, flexBasis: 130 * LETTER_SCALE },
  form: { gap: RfH(14), paddingBottom: RfH(12) },
});
