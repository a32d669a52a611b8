import { ERROR_CODE } from '@contract/codes';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useForm } from '@/components/entries/useForm';
import { useRefusals } from '@/components/entries/useRefusals';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ScreenTitleHeading } from '@/components/layout/ScreenTitleHeading';
import { useParams, useStack } from '@/components/navigation';
import { localize } from '@/foundation/texts';
import { Form } from '@/platform/form';
import { EmailField } from './EmailField';
import { NextStep } from './lines';
import { emailProblem } from './rules';
import { useCodeByMail } from './useCodeByMail';
import { useTypedAgain } from './useTypedAgain';

export default function ForgotPasswordScreen() {
  const navigation = useStack();
  const { email: typed = '' } = useParams<'Forgot'>();
  const form = useForm('forgot', { email: typed }, ({ email }) => ({ email: emailProblem(email) }));
  const { dialog, showRefusal } = useRefusals(form, {
    [ERROR_CODE.USER_NOT_FOUND]: ['email', 'validation.emailNotRegistered'],
  });
  const [sendCode, isSending] = useCodeByMail(showRefusal);
  useTypedAgain(form.values);

  const submit = () => {
    if (!isSending && form.submit()) sendCode(form.values.email);
  };

  return (
    <Screen
      header={<CustomHeader titleText="" />}
      footer={<RoundedButton title={localize('common.continue')} loader={isSending} onPress={submit} />}
    >
      <ScreenTitleHeading
        title={localize('auth.resetYourPassword')}
        description={localize('auth.enterEmailSubtitle')}
      />
      <Form>
        <EmailField {...form.field('email')} onSubmitEditing={submit} autoFocus />
      </Form>
      {form.refused && (
        <NextStep
          title={localize('auth.signUp')}
          onPress={() => navigation.navigate('SignUp', { email: form.values.email })}
        />
      )}
      {dialog}
    </Screen>
  );
}
