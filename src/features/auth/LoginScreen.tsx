import type { KnownAddress } from '@contract/account';
import { ERROR_CODE } from '@contract/codes';
import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useForm } from '@/components/entries/useForm';
import { type FieldWording, useRefusals } from '@/components/entries/useRefusals';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ScreenTitleHeading } from '@/components/layout/ScreenTitleHeading';
import { useInFront, useParams, useStack } from '@/components/navigation';
import { userSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { onBackOver } from '@/platform/back';
import { Form } from '@/platform/form';
import { checkUser, DEVICE, makeLogin } from './calls';
import { EmailField } from './EmailField';
import { freshPassword } from './freshPassword';
import { NextStep, SignUpAccount, TermsAndPrivacy } from './lines';
import { PasswordField } from './PasswordField';
import { anyPasswordProblem, emailProblem } from './rules';
import { SocialButtons } from './SocialButtons';
import { useCodeByMail } from './useCodeByMail';
import { useFinishSignIn } from './useFinishSignIn';
import { useTypedAgain } from './useTypedAgain';

const WORDING: FieldWording<'email' | 'password'> = {
  [ERROR_CODE.INCORRECT_USERNAME]: ['email', 'validation.emailNotRegistered'],
  [ERROR_CODE.USER_DELETED]: ['email', 'validation.emailNotRegistered'],
  [ERROR_CODE.USER_NOT_FOUND]: ['email', 'validation.emailNotRegistered'],
  [ERROR_CODE.INCORRECT_USERNAME_PASSWORD]: ['password', 'validation.incorrectPassword'],
};

/** First the address, then the password. Before an account is deleted its owner proves both at once. */
export default function LoginScreen() {
  const navigation = useStack();
  const isProof = useRoute().name === 'AuthoriseLogin';
  const { email: given = '' } = useParams<'Login'>();
  const user = useSelector(userSelector);
  const [known, setKnown] = useState<KnownAddress>();
  const asksPassword = isProof || !!known;

  const [check, isChecking] = useCall(checkUser, { quiet: true });
  const [login, isLoggingIn] = useCall(makeLogin, { quiet: true });
  const { signInWith, proveWith, isFinishing, dialogs } = useFinishSignIn();
  const form = useForm('login', { email: given, password: '' }, ({ email, password }) => ({
    email: emailProblem(email),
    password: asksPassword ? anyPasswordProblem(password) : undefined,
  }));
  const { email } = form.values;
  useTypedAgain({ email });
  const isUnknown = form.refused === 'email' && !isProof;
  const { dialog, showRefusal, showError } = useRefusals(form, WORDING);
  const [sendCode, isSending] = useCodeByMail(showRefusal);
  const isBusy = isChecking || isLoggingIn || isSending || isFinishing;

  function startAnew() {
    setKnown(undefined);
    form.set('password', '');
  }
  useEffect(() => {
    if (given) form.set('email', given);
  }, [given]);
  useInFront(() => {
    startAnew();
    const password = freshPassword.take();
    if (password) signIn({ email: given, password });
  });
  const isInFront = useIsFocused();
  useEffect(() => (known && isInFront ? onBackOver(startAnew) : undefined), [known, isInFront]);
  useEffect(() => {
    if (known) form.focus('password');
  }, [known]);

  async function checkAddress() {
    const checked = await check({ data: { email } });
    // Too many have asked from here. Whoever has a password needs no answer.
    if (!checked.ok && checked.error?.status === 429) setKnown({ success: true, otpRequired: false, displayName: '' });
    else if (!checked.ok) showRefusal(checked, checkAddress);
    else if (checked.data.otpRequired) sendCode(email);
    else setKnown(checked.data);
  }

  async function signIn(credentials: typeof form.values) {
    const signedIn = await login({ data: { ...credentials, device: DEVICE } });
    if (!signedIn.ok) showRefusal(signedIn, () => signIn(credentials));
    else if (isProof) proveWith(signedIn.data);
    else signInWith(signedIn.data);
  }

  const isOwn = (address?: string) => address?.toLowerCase() === user.email.toLowerCase();
  function submit() {
    if (isBusy || !form.submit()) return;
    if (isProof && !isOwn(email)) form.refuse('email', 'validation.incorrectUsernameEmail');
    else if (asksPassword) signIn(form.values);
    else checkAddress();
  }

  const createAccount = () => navigation.navigate('SignUp', { email });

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
              {!isUnknown && <SignUpAccount onPress={createAccount} />}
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
      {isUnknown && <NextStep title={localize('auth.signUp')} onPress={createAccount} />}
      {!isProof && !isUnknown && (
        <NextStep
          title={localize('auth.forgotYourPassword')}
          onPress={() => navigation.navigate('Forgot', { email })}
        />
      )}
      <View style={{ flex: 1 }} />
      <SocialButtons
        row
        isFinishing={isFinishing}
        onTokens={isProof ? proveWith : signInWith}
        mayUseGoogle={({ email }) => {
          if (isProof && !isOwn(email)) showError('validation.incorrectUsernameEmail');
          return !isProof || isOwn(email);
        }}
      />
      {dialog}
      {dialogs}
    </Screen>
  );
}
