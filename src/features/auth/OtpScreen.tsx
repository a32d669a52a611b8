import { ERROR_CODE } from '@contract/codes';
import { useEffect, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useCountdown } from '@/components/dates/useCountdown';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ScreenTitleHeading } from '@/components/layout/ScreenTitleHeading';
import { useParams, useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { userLogout } from '@/foundation/app/calls';
import { changeUser } from '@/foundation/app/routines';
import { userSelector } from '@/foundation/app/selectors';
import { navigate } from '@/foundation/navigation';
import { type Outcome, refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { AddressSheet } from './AddressSheet';
import { CodeInput } from './CodeInput';
import { getCurrectUser, sendEmailOtp, validateEmailOtp } from './calls';
import { SignUpAccount } from './lines';
import { useBabyLoad } from './useBabyLoad';
import { useCode } from './useCode';

/** Seconds in which the server sends no second code. */
const PAUSE = 60;

const WRONG = {
  code: ['validation.invalidOtp', 'validation.pleaseCheckyourEmailForOtp'],
  spent: ['validation.codeIsSpent'],
};

/** Nothing lies behind a new user's first screen, also not for the phone's back key. */
const stay = () => {};

export default function OtpScreen() {
  const navigation = useStack();
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const { loginForward = false, email: given } = useParams<'Otp'>();
  const email = (loginForward && user.email) || given || '';
  const [wrong, setWrong] = useState<'code' | 'spent'>();
  /** It may have been right, and works only once. */
  const unanswered = useRef('');
  const input = useRef<TextInput>(null);
  const { left, restart } = useCountdown(PAUSE);
  const [send] = useCall(sendEmailOtp, { quiet: true });
  const [validate, isValidating] = useCall(validateEmailOtp, { quiet: true });
  const [loadUser, isLoadingUser] = useCall(getCurrectUser, { quiet: true });
  const [signOut, isSigningOut] = useCall(userLogout, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();
  const [loadBabies, isLoadingBabies] = useBabyLoad();
  const isBusy = isValidating || isLoadingUser || isLoadingBabies;

  useEffect(() => {
    if (!email) navigation.replace('Profile'); // opened by its address: no code was sent
    if (!loginForward || !user.id) return;
    restart();
    sendCode();
  }, [loginForward, email]);

  async function sendCode() {
    const sent = await send({ data: { email } });
    if (!sent.ok) showRefusal(sent, sendCode);
  }
  function resend() {
    write('');
    input.current?.focus();
    restart();
    sendCode();
  }

  /** The answer to an earlier try may have got lost. */
  async function isVerified() {
    const loaded = await loadUser({});
    return loaded.ok && loaded.data.emailVerified;
  }

  async function check(entered: string): Promise<Outcome | undefined> {
    const validated = await validate({ data: { email, otp: Number(entered) } });
    if (loginForward && (validated.ok || (await isVerified()))) {
      await loadBabies(); // whoever was invited sees the baby from now on, and isn't asked for one
      dispatch(changeUser({ emailVerified: true })); // the next first screen takes this one's place
    } else if (validated.ok) navigation.replace('ChangePassword', { tokenVal: validated.data.token, email });
    else return validated;
  }
  const { code, write, submit } = useCode(check, (refusal, entered) => {
    input.current?.focus();
    if (refusal.ok) return;
    if (refusalMessage(refusal.error) === ERROR_CODE.INVALID_OTP) {
      return setWrong(entered === unanswered.current ? 'spent' : 'code');
    }
    if (!refusal.error) unanswered.current = entered;
    showRefusal(refusal, () => submit(entered));
  });

  const [isCorrecting, setCorrecting] = useState(false);
  async function changeAddress() {
    // A new account would be one without the baby. Whoever has told about themselves has one, or was invited to it.
    if (user.onBoarded || user.gender) return setCorrecting(true);
    await signOut();
    setTimeout(() => navigate('SignUp', { firstName: user.displayName, email }), 500); // once the first screen stands
  }

  return (
    <Screen
      header={
        <CustomHeader
          titleText=""
          isBackButtonVisible={!loginForward}
          onBackPressHandler={loginForward ? stay : undefined}
        />
      }
      footer={<RoundedButton title={localize('auth.verify')} loader={isBusy} onPress={() => submit(code)} />}
    >
      <ScreenTitleHeading title={localize('auth.enterOTP')} description={localize('auth.weHaveSentOtp')} />
      <CustomText {...type.value} style={{ marginTop: RfH(-20) }}>
        {email}
      </CustomText>
      <View style={{ paddingVertical: RfH(16) }}>
        <CodeInput
          ref={input}
          label={localize('auth.enterOTP')}
          value={code}
          error={wrong && WRONG[wrong].map((key) => localize(key)).join('\n')}
          onChange={(entered) => {
            write(entered);
            setWrong(undefined);
            submit(entered);
          }}
        />
      </View>
      <SignUpAccount
        text1={localize('auth.didntReceiveCode')}
        text2={left ? localize('auth.resendCodeInSeconds', { seconds: left }) : localize('auth.resendCode')}
        disabled={left > 0}
        onPress={resend}
      />
      {loginForward && (
        <SignUpAccount
          text1={localize('auth.wantToUpdateYourEmail')}
          text2={localize('auth.clickHere')}
          disabled={isSigningOut}
          onPress={changeAddress}
        />
      )}
      <AddressSheet visible={isCorrecting} onClose={() => setCorrecting(false)} />
      {dialog}
    </Screen>
  );
}
