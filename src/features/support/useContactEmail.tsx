import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { focusField } from '@/components/entries/CustomTextInput';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { EmailField } from '@/features/auth/EmailField';
import { emailProblem } from '@/features/auth/rules';
import { sendAlternateEmailOtp } from '@/features/helpCentre/calls';
import { userSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { provedEmail } from './contactAddress';
import { OtpVerifyModal } from './OtpVerifyModal';

const FIELD = 'contact-email';

/**
 * The address to which the support answers: one that the user is known to read. Who has none proves one here, by a code
 * that is sent there.
 */
export function useContactEmail() {
  const user = useSelector(userSelector);
  const [typed, setTyped] = useState('');
  const [proved, setProved] = useState('');
  const [problem, setProblem] = useState<string>();
  const [isAsking, setAsking] = useState(false);
  const [sendCode, isSending] = useCall(sendAlternateEmailOtp, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();
  const email = provedEmail(user) || proved;

  async function confirm() {
    const wrong = emailProblem(typed);
    setProblem(wrong);
    if (wrong) return focusField(FIELD);
    const sent = await sendCode({ data: { email: typed } });
    if (sent.ok) setAsking(true);
    else showRefusal(sent, confirm);
  }
  const field = email ? (
    <View style={styles.line}>
      <Icon name="mail" size={20} color={tones.quiet} />
      <CustomText {...type.quiet} style={styles.fill}>
        {localize('helpCenter.answersTo', { email })}
      </CustomText>
    </View>
  ) : (
    <View style={styles.ask}>
      <EmailField
        refKey={FIELD}
        autoComplete="email"
        textContentType="emailAddress"
        value={typed}
        onChangeText={(text) => {
          setTyped(text);
          setProblem(undefined);
        }}
        error={problem && localize(problem)}
        hint={localize('helpCenter.confirmFirst')}
      />
      <RoundedButton look="outline" title={localize('helpCenter.verify')} loader={isSending} onPress={confirm} />
      <OtpVerifyModal
        visible={isAsking}
        email={typed}
        onClose={() => setAsking(false)}
        onProved={() => {
          setAsking(false);
          setProved(typed);
        }}
      />
      {dialog}
    </View>
  );
  return { email, field, confirm };
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: RfW(10), minHeight: 44 },
  fill: { flex: 1 },
  ask: { gap: RfH(10) },
});
