import { LONGEST_TEXT } from '@contract/codes';
import type { AppInquiry } from '@contract/support';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { noQuestion } from '@/features/forms/useLeaving';
import { usePageForm } from '@/features/forms/usePageForm';
import { postAppInquiry, postReplyAppInquiry } from '@/features/helpCentre/calls';
import { userSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { provedEmail } from './contactAddress';
import { useAttachment } from './useAttachment';

interface ReplyFormProps {
  inquiry: AppInquiry;
  onSent: () => void;
}

/** The next message to the support, which stays here until it is sent. Once the request is closed, it begins a new one. */
export function ReplyForm({ inquiry: { id: inquiryId, title, isClosed }, onSent }: ReplyFormProps) {
  const user = useSelector(userSelector);
  const navigation = useStack();
  const [reply] = useCall(postReplyAppInquiry, { quiet: true });
  const [ask] = useCall(postAppInquiry, { quiet: true });
  const form = usePageForm({
    subject: ['reply', inquiryId],
    title: 'helpCenter.postReply',
    initial: { text: '', file: '' },
    problemsOf: ({ text }) => ({ text: text.trim() ? undefined : 'helpCenter.enterReply' }),
    question: noQuestion,
  });
  const file = useAttachment(form, form.values.file, (value) => form.set('file', value));
  const isSending = form.isSending;
  const toRequest = ({ id }: AppInquiry) =>
    form.leaving.leave(() => navigation.replace('ServiceRequestDetails', { appInquiryId: id }));

  function send() {
    if (!file.hasArrived()) return;
    const data = { content: form.values.text.trim(), imageId: file.imageId };
    if (!isClosed) return form.send((stamp) => reply({ inquiryId, data: { ...data, ...stamp } }), onSent);
    const request = { ...data, title, email: provedEmail(user) };
    form.send((stamp) => ask({ data: { ...request, ...stamp } }), toRequest);
  }
  return (
    <>
      {isClosed && <CustomText {...type.quiet}>{localize('helpCenter.isClosed')}</CustomText>}
      <CustomTextInput
        {...form.field('text')}
        label={localize(isClosed ? 'helpCenter.issueDescription' : 'helpCenter.postReply')}
        multiline
        maxLength={LONGEST_TEXT}
        editable={!isSending}
        hint={localize('helpCenter.maxChar', { count: LONGEST_TEXT })}
      />
      {file.field}
      <RoundedButton
        title={localize(isClosed ? 'helpCenter.submitRequest' : 'helpCenter.sendReply')}
        loader={isSending || file.isRunning}
        onPress={send}
      />
      {form.dialogs}
    </>
  );
}
