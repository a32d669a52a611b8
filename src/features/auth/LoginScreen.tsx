import type { KnownAddress } from '@contract/account';
import { ERROR_CODE } from '@contract/codes';
import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { useForm } from '@/components/entries/useForm';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ScreenTitleHeading } from '@/components/layout/ScreenTitleHeading';
import { useInFront, useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { userSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { onBackOver } from '@/platform/back';
import { Form } from '@/platform/form';
import { checkUser, DEVICE, makeLogin } from './calls';
import { EmailField } from './EmailField';
import { SignUpAccount, TermsAndPrivacy } from './lines';
import { PasswordField } from './PasswordField';
import { anyPasswordProblem, emailProblem } from './rules';
import { SocialButtons } from './SocialButtons';
import { useCodeByMail } from './useCodeByMail';
import { useFinishSignIn } from './useFinishSignIn';

const WORDING = {
  [ERROR_CODE.INCORRECT_USERNAME]: 'validation.incorrectUsernameEmail',
  [ERROR_CODE.USER_DELETED]: 'validation.incorrectUsernameEmail',
  [ERROR_CODE.INCORRECT_USERNAME_PASSWORD]: 'validation.incorrectPassword',
  [ERROR_CODE.USER_NOT_FOUND]: 'validation.emailNotRegistered',
};

/** First the address, then the password. Before an account is deleted its owner proves both at once. */
export default function LoginScreen() {
  const navigation = useStack();
  const isProof = useRoute().name === 'AuthoriseLogin';
  const user = useSelector(userSelector);
  const [known, setKnown] = useState<KnownAddress>();
  const asksPassword = isProof || !!known;

  const [check, isChecking] = useCall(checkUser, { quiet: true });
  const [login, isLoggingIn] = useCall(makeLogin, { quiet: true });
  const { signInWith, proveWith, isFinishing, dialogs } = useFinishSignIn();
  const { dialog, showRefusal, showError } = useErrorDialog(WORDING);
  const [sendCode, isSending] = useCodeByMail(showRefusal);
  const isBusy = isChecking || isLoggingIn || isSending || isFinishing;

  const form = useForm('login', { email: '', password: '' }, ({ email, password }) => ({
    email: emailProblem(email),
    password: asksPassword ? anyPasswordProblem(password) : undefined,
  }));
  const { email, password } = form.values;

  function startAnew() {
    setKnown(undefined);
    form.set('password', '');
  }
  useInFront(startAnew);
  const isInFront = useIsFocused();
  useEffect(() => (known && isInFront ? onBackOver(startAnew) : undefined), [known, isInFront]);
  useEffect(() => {
    if (known) form.focus('password');
  }, [known]);

  async function checkAddress() {
    const checked = await check({ data: { email } });
    if (!checked.ok) showRefusal(checked.error);
    else if (checked.data.otpRequired) sendCode(email);
    else setKnown(checked.data);
  }

  async function signIn() {
    const signedIn = await login({ data: { email, password, device: DEVICE } });
    if (!signedIn.ok) showRefusal(signedIn.error);
    else if (isProof) proveWith(signedIn.data);
    else signInWith(signedIn.data);
  }

  const isOwn = (address?: string) => address?.toLowerCase() === user.email.toLowerCase();
  const refuseAccount = () => showError('validation.incorrectUsernameEmail');
  const confirmDeletion = () => navigation.navigate('DeleteAccountInfo', { accountInfo: user });
  function submit() {
    if (isBusy || !form.submit()) return;
    if (isProof && !isOwn(email)) refuseAccount();
    else if (asksPassword) signIn();
    else checkAddress();
  }

  const goBack = () => {
    if (known) startAnew();
    else if (navigation.canGoBack()) navigation.goBack();
    else navigation.replace('Landing');
  };

  const heading = () => {
    if (isProof) return [localize('auth.verifyYourAccount'), localize('auth.pleaseSignInAgainToVerifyItsYou')] as const;
    const greeting = known?.displayName
      ? localize('auth.Hi', { displayName: known.displayName })
      : localize('auth.welcomeback');
    return [greeting, localize(known ? 'auth.enterYourPasswordToLogin' : 'auth.enterYourEmailToGetStarted')] as const;
  };
  const [title, description] = heading();
  const buttonTitle = isProof ? 'auth.signInVerify' : known ? 'auth.signIn' : 'common.continue';

  return (
    <Screen
      header={<CustomHeader titleText="" onBackPressHandler={goBack} />}
      footer={
        <>
          <RoundedButton title={localize(buttonTitle)} loader={isBusy} onPress={submit} />
          {!isProof && (
            <View>
              <SignUpAccount onPress={() => navigation.navigate('SignUp')} />
              <TermsAndPrivacy />
            </View>
          )}
        </>
      }
    >
      <ScreenTitleHeading title={title} description={description} />
      <Form>
        <EmailField
          {...form.field('email', asksPassword ? 'password' : undefined)}
          {...(!asksPassword && { onSubmitEditing: submit })}
          autoFocus
        />
        {asksPassword && (
          <PasswordField {...form.field('password')} label={localize('auth.password')} onSubmitEditing={submit} />
        )}
      </Form>
      {!isProof && (
        <Touch onPress={() => navigation.navigate('Forgot', { email })} hitSlop={12} style={styles.forgot}>
          <CustomText {...type.link}>{localize('auth.forgotYourPassword')}</CustomText>
        </Touch>
      )}
      <View style={{ flex: 1 }} />
      <SocialButtons
        row
        onTokens={isProof ? proveWith : signInWith}
        onGoogle={isProof ? ({ email }) => (isOwn(email) ? confirmDeletion() : refuseAccount()) : undefined}
      />
      {dialog}
      {dialogs}
    </Screen>
  );
}

const styles = StyleSheet.create({ forgot: { alignSelf: 'flex-start' } });
