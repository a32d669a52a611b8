import { ERROR_CODE } from '@contract/codes';
import { useRoute } from '@react-navigation/native';
import { Button } from '@/components/Button';
import { CustomHeader } from '@/components/CustomHeader';
import { Screen } from '@/components/Screen';
import { ScreenTitleHeading } from '@/components/ScreenTitleHeading';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { Form } from '@/platform/form';
import { EmailField } from './EmailField';
import { useStack } from './navigation';
import { emailProblem } from './rules';
import { sendEmailOtp } from './slice';
import { useErrorDialog } from './useErrorDialog';
import { useForm } from './useForm';

export default function ForgotPasswordScreen() {
  const navigation = useStack();
  const [sendCode, isSending] = useCall(sendEmailOtp, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog({ [ERROR_CODE.USER_NOT_FOUND]: 'validation.emailNotRegistered' });
  const { email: typed = '' } = (useRoute().params ?? {}) as { email?: string };
  const form = useForm('forgot', { email: typed }, ({ email }) => ({ email: emailProblem(email) }));

  async function submit() {
    if (isSending || !form.submit()) return;
    const { email } = form.values;
    const sent = await sendCode({ data: { email } });
    if (sent.ok) navigation.navigate('Otp', { email });
    else showRefusal(sent.error);
  }

  return (
    <Screen
      header={<CustomHeader titleText="" />}
      footer={<Button title={localize('common.continue')} loader={isSending} onPress={submit} />}
    >
      <ScreenTitleHeading
        title={localize('auth.resetYourPassword')}
        description={localize('auth.enterEmailSubtitle')}
      />
      <Form>
        <EmailField {...form.field('email')} onSubmitEditing={submit} autoFocus />
      </Form>
      {dialog}
    </Screen>
  );
}
