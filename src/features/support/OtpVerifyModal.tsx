import { ERROR_CODE } from '@contract/codes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCountdown } from '@/components/dates/useCountdown';
import { Sheet } from '@/components/dialogs/Sheet';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { Loader } from '@/components/waiting/Loader';
import { CustomText, type } from '@/components/words/CustomText';
import { CodeInput } from '@/features/auth/CodeInput';
import { SignUpAccount } from '@/features/auth/lines';
import { useCode } from '@/features/auth/useCode';
import { sendAlternateEmailOtp, validateAlternateEmailOtp } from '@/features/helpCentre/calls';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

interface OtpVerifyModalProps {
  visible: boolean;
  /** Where the code was sent. */
  email: string;
  onClose: () => void;
  onProved: () => void;
}

/** Asks for the code that was sent to an address. The last digit sends it. */
export const OtpVerifyModal = ({ visible, onClose, ...code }: OtpVerifyModalProps) => (
  <Sheet visible={visible} onClose={onClose} title={localize('helpCenter.verifyWithOtp')} closes={{ outside: false }}>
    <Code {...code} onEdit={onClose} />
  </Sheet>
);

/** Seconds in which the server sends no second code. */
const PAUSE = 60;

function Code({ email, onProved, onEdit }: Pick<OtpVerifyModalProps, 'email' | 'onProved'> & { onEdit: () => void }) {
  const [problem, setProblem] = useState('');
  const { left, restart } = useCountdown(PAUSE);
  const [send] = useCall(sendAlternateEmailOtp, { quiet: true });
  const [validate, isValidating] = useCall(validateAlternateEmailOtp, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();

  async function check(otp: string) {
    const answer = await validate({ data: { email, otp } });
    if (!answer.ok || !answer.data.success) return answer;
    onProved();
  }
  const { code, write, submit } = useCode(check, (answer) => {
    const said = refusalMessage(answer.ok ? answer.data : answer.error);
    const isWrong = said === ERROR_CODE.INVALID_OTP;
    setProblem(localize(isWrong ? 'helpCenter.invalidOtp' : said || 'common.couldNotReachUs'));
  });
  function enter(entered: string) {
    write(entered);
    setProblem('');
    submit(entered);
  }
  async function sendCode() {
    const sent = await send({ data: { email } });
    if (!sent.ok) showRefusal(sent, sendCode);
  }
  function sendAgain() {
    write('');
    setProblem('');
    restart();
    sendCode();
  }
  return (
    <View style={styles.body}>
      <CustomText {...type.body}>{localize('helpCenter.weHaveSent', { email })}</CustomText>
      <CodeInput label={localize('helpCenter.verifyWithOtp')} value={code} onChange={enter} error={problem} />
      {isValidating && <Loader />}
      <SignUpAccount
        text1={localize('helpCenter.didntReceive')}
        text2={left ? localize('helpCenter.resend_second', { second: left }) : localize('helpCenter.resendCode')}
        disabled={left > 0}
        onPress={sendAgain}
      />
      <SignUpAccount
        text1={localize('helpCenter.wrongEmail')}
        text2={localize('helpCenter.editEmail')}
        onPress={onEdit}
      />
      {dialog}
    </View>
  );
}

const styles = StyleSheet.create({ body: { gap: RfH(14) } });
