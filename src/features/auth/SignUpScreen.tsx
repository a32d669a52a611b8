import { ERROR_CODE } from '@contract/codes';
import { useRef } from 'react';
import { View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { useForm } from '@/components/entries/useForm';
import { useRefusals } from '@/components/entries/useRefusals';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ScreenTitleHeading } from '@/components/layout/ScreenTitleHeading';
import { useParams, useStack } from '@/components/navigation';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { Form } from '@/platform/form';
import { DEVICE, makeLogin, makeSignup, signUpSource } from './calls';
import { EmailField } from './EmailField';
import { NextStep, TermsAndPrivacy } from './lines';
import { NewPassword } from './PasswordField';
import { emailProblem, PASSWORD_RULES, passwordRules } from './rules';
import { SocialButtons } from './SocialButtons';
import { useFinishSignIn } from './useFinishSignIn';
import { useTypedAgain } from './useTypedAgain';

/** Names have letters of every script, and what belongs between them. */
const NOT_IN_NAMES = /[^\p{L}\p{M}\s.'’\-\u200c\u200d]/gu;

const empty = { firstName: '', email: '', password: '', confirmPassword: '' };

export default function SignUpScreen() {
  const navigation = useStack();
  const { email: given = '', firstName: name = '' } = useParams<'SignUp'>();
  const [signUp, isSigningUp] = useCall(makeSignup, { quiet: true });
  const [login, isLoggingIn] = useCall(makeLogin, { quiet: true });
  const wasUnanswered = useRef(false);
  const { signInWith, isFinishing, dialogs } = useFinishSignIn();
  const form = useForm('sign-up', { ...empty, email: given, firstName: name }, (values) => ({
    firstName: values.firstName.trim() ? undefined : 'validation.provideFullName',
    email: emailProblem(values.email),
    ...passwordRules(values, 'validation.pleaseConfirmYourPassword'),
  }));
  const { dialog, showRefusal } = useRefusals(form, {
    [ERROR_CODE.DUPLICATE_USER]: ['email', 'validation.userAlreadyExist'],
  });
  const isBusy = isSigningUp || isLoggingIn || isFinishing;
  useTypedAgain({ email: form.values.email, firstName: form.values.firstName });

  async function submit() {
    if (isBusy || !form.submit()) return;
    const { firstName, email, password } = form.values;
    const signedUp = await signUp({ data: { firstName: firstName.trim(), email, password, ...signUpSource() } });
    if (signedUp.ok) return signInWith(signedUp.data);
    // The account may be there since the try before.
    const mayBeThere = wasUnanswered.current && signedUp.error;
    const own = mayBeThere ? await login({ data: { email, password, device: DEVICE } }) : undefined;
    if (own?.ok) return signInWith(own.data);
    const refused = own && !own.error ? own : signedUp; // a second answer may get lost too
    wasUnanswered.current = !refused.error;
    showRefusal(refused, submit);
  }

  return (
    <Screen
      header={<CustomHeader titleText="" />}
      footer={
        <>
          <RoundedButton title={localize('auth.createMyAccount')} loader={isBusy} onPress={submit} />
          <TermsAndPrivacy />
        </>
      }
    >
      <ScreenTitleHeading
        title={localize('auth.createYourAccount')}
        description={localize('auth.createAnAccountToLogin')}
      />
      <Form passwordRules={PASSWORD_RULES}>
        <CustomTextInput
          {...form.field('firstName', 'email')}
          onChangeText={(text) => form.set('firstName', text.replace(NOT_IN_NAMES, ''))}
          label={localize('auth.fullName')}
          autoComplete="name"
          textContentType="name"
          autoCapitalize="words"
          maxLength={100}
          autoFocus
        />
        <EmailField {...form.field('email', 'password')} />
        {form.refused === 'email' && (
          <NextStep
            title={localize('auth.signIn')}
            onPress={() => navigation.popTo('Login', { email: form.values.email })}
          />
        )}
        <NewPassword form={form} labels={['auth.password', 'auth.confirmYourPassword']} onSubmit={submit} />
      </Form>
      <View style={{ flex: 1 }} />
      <SocialButtons row onTokens={signInWith} isFinishing={isFinishing} />
      {dialog}
      {dialogs}
    </Screen>
  );
}
