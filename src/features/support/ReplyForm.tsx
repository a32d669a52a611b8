import { LONGEST_TEXT } from '@contract/codes';
import type { Id } from '@contract/types';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { noQuestion } from '@/features/forms/useLeaving';
import { usePageForm } from '@/features/forms/usePageForm';
import { postReplyAppInquiry } from '@/features/helpCentre/calls';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { useAttachment } from './useAttachment';

interface ReplyFormProps {
  inquiryId: Id;
  onSent: () => void;
}

/** The next message to the support, which stays here until it is sent. */
export function ReplyForm({ inquiryId, onSent }: ReplyFormProps) {
  const [post] = useCall(postReplyAppInquiry, { quiet: true });
  const form = usePageForm({
    subject: ['reply', inquiryId],
    title: 'helpCenter.postReply',
    initial: { text: '', file: '' },
    problemsOf: ({ text }) => ({ text: text.trim() ? undefined : 'helpCenter.enterReply' }),
    question: noQuestion,
  });
  const file = useAttachment(form.name, form.values.file, (value) => form.set('file', value));
  const isSending = form.isSending;

  function send() {
    const data = { content: form.values.text.trim(), imageId: file.imageId };
    form.send((stamp) => post({ inquiryId, data: { ...data, ...stamp } }), onSent);
  }
  return (
    <>
      <CustomTextInput
        {...form.field('text')}
        label={localize('helpCenter.postReply')}
        multiline
        maxLength={LONGEST_TEXT}
        editable={!isSending}
        hint={localize('helpCenter.maxChar', { count: LONGEST_TEXT })}
      />
      {file.field}
      <RoundedButton
        title={localize('helpCenter.sendReply')}
        loader={isSending || file.isRunning}
        disabled={file.hasFailed}
        onPress={send}
      />
      {form.dialogs}
    </>
  );
}
