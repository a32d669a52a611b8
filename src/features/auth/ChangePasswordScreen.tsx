import { ERROR_CODE } from '@contract/codes';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { useForm } from '@/components/entries/useForm';
import { type FieldWording, useRefusals } from '@/components/entries/useRefusals';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ScreenTitleHeading } from '@/components/layout/ScreenTitleHeading';
import { useParams, useStack } from '@/components/navigation';
import { userLogout } from '@/foundation/app/calls';
import { isLoginSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { Form } from '@/platform/form';
import { changePassword, setResetPassword } from './calls';
import { freshPassword } from './freshPassword';
import { NewPassword, PasswordField } from './PasswordField';
import { anyPasswordProblem, PASSWORD_RULES, passwordRules } from './rules';

const WORDING: FieldWording<keyof typeof empty> = {
  [ERROR_CODE.OLD_NEW_PASSWORD_SAME]: ['password', 'validation.oldAndNewPassCantBeSame'],
  [ERROR_CODE.PASSWORD_MISMATCH]: ['oldPassword', 'validation.oldpasswordisnotcorrect'],
};

const empty = { oldPassword: '', password: '', confirmPassword: '' };

export default function ChangePasswordScreen() {
  const navigation = useStack();
  const { forceUpdatePassword: isForced = false, userData, tokenVal = '', email } = useParams<'ChangePassword'>();
  const isLogin = useSelector(isLoginSelector);
  const [reset, isResetting] = useCall(setResetPassword, { quiet: true });
  const [change, isChanging] = useCall(changePassword, { quiet: true });
  const [signOut, isSigningOut] = useCall(userLogout, { quiet: true });
  const [isDone, setDone] = useState(false);
  const isBusy = isResetting || isChanging || isSigningOut;

  const form = useForm('change', empty, (values) => ({
    oldPassword: isForced ? anyPasswordProblem(values.oldPassword) : undefined,
    ...passwordRules(values),
  }));
  const { dialog, showRefusal } = useRefusals(form, WORDING);

  useEffect(() => {
    // Opened by its address, or anew: the code that leads here is good for one visit.
    if (isForced || tokenVal) return;
    if (isLogin) navigation.replace('Profile');
    else navigation.replace('Forgot', { email });
  }, []);

  async function toLogin() {
    await signOut();
    navigation.replace('Login');
  }

  async function submit() {
    if (isBusy || !form.submit()) return;
    const { oldPassword, password } = form.values;
    const changed = isForced
      ? await change({ data: { email: userData!.email, oldPassword, newPassword: password } })
      : await reset({ data: { token: tokenVal, password } });
    if (!changed.ok) return showRefusal(changed, submit);
    if (!isForced) return setDone(true);
    await toLogin();
    alertBox(localize('common.success'), localize('success.passwordChangedSuccessfully'));
  }

  const goOn = () => {
    setDone(false);
    if (isLogin) navigation.navigate('HomeTab', { screen: 'Home' });
    else {
      freshPassword.keep(form.values.password);
      navigation.popTo('Login', { email });
    }
  };

  return (
    <Screen
      header={<CustomHeader titleText="" onBackPressHandler={isForced ? toLogin : undefined} />}
      footer={<RoundedButton title={localize('auth.setPassword')} loader={isBusy} onPress={submit} />}
    >
      <ScreenTitleHeading title={localize('auth.resetPassword')} />
      <Form username={userData?.email ?? email} passwordRules={PASSWORD_RULES}>
        {isForced && (
          <PasswordField {...form.field('oldPassword', 'password')} label={localize('auth.oldPassword')} autoFocus />
        )}
        <NewPassword
          form={form}
          labels={['auth.newPassword', 'auth.confirmPassword']}
          autoFocus={!isForced}
          onSubmit={submit}
        />
      </Form>
      {dialog}
      <ResultCard
        visible={isDone}
        onClose={goOn}
        image={images.lockWithSuccessTick}
        title={localize('success.passwordChangedSuccessfully')}
        buttons={[{ title: localize(isLogin ? 'auth.gotoDashboard' : 'auth.gotoLogin'), onPress: goOn }]}
      />
    </Screen>
  );
}
