import { LONGEST_TEXT, LONGEST_TITLE } from '@contract/codes';
import type { AppInquiry } from '@contract/support';
import { useState } from 'react';
import { CustomDatePicker } from '@/components/dates/CustomDatePicker';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { useParams, useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { BabyTag } from '@/features/babies/BabyTag';
import { useBaby } from '@/features/babies/useBaby';
import { FormPage } from '@/features/forms/FormPage';
import { noQuestion } from '@/features/forms/useLeaving';
import { usePageForm } from '@/features/forms/usePageForm';
import { postAppInquiry } from '@/features/helpCentre/calls';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { dobRequest } from './dobRequest';
import { useAttachment } from './useAttachment';
import { useContactEmail } from './useContactEmail';

/** A question to the support; or the wish to change a date of birth, of which the app writes the words. */
export default function RaiseRequest() {
  const { title = '', changeDob, babyDetails } = useParams<'RaiseRequest'>();
  const navigation = useStack();
  const baby = useBaby(babyDetails);
  const [post] = useCall(postAppInquiry, { quiet: true });
  const [sent, setSent] = useState<AppInquiry>();
  const isAboutDob = !!changeDob;
  const form = usePageForm({
    subject: isAboutDob ? ['request', baby.id, String(changeDob)] : ['request'],
    title: 'helpCenter.raiseRequest',
    initial: {
      title,
      text: '',
      dob: changeDob ? new Date(changeDob).toISOString() : '',
      file: '',
    },
    problemsOf: (values) => ({ title: values.title.trim() ? undefined : 'helpCenter.enterTitle' }),
    question: noQuestion,
  });
  const { values } = form;
  const file = useAttachment(form, values.file, (value) => form.set('file', value));
  const contact = useContactEmail();

  function send() {
    if (!file.hasArrived()) return;
    if (!contact.email) {
      if (form.submit()) contact.confirm();
      return;
    }
    const content = isAboutDob ? dobRequest(baby.firstName, values.dob) : values.text.trim();
    const data = { title: values.title.trim(), content, email: contact.email, imageId: file.imageId };
    form.send((stamp) => post({ data: { ...data, ...stamp } }), setSent);
  }
  const toRequest = ({ id }: AppInquiry) => navigation.replace('ServiceRequestDetails', { appInquiryId: id });

  return (
    <FormPage
      title={localize(isAboutDob ? 'common.requestToUpdateDob' : 'helpCenter.raiseRequest')}
      saveTitle={localize('helpCenter.submitRequest')}
      onSave={send}
      isWaiting={file.isRunning}
      form={form}
      over={
        <ResultCard
          visible={!!sent}
          onClose={navigation.goBack}
          badge="done"
          title={localize('helpCenter.requestRaisedSuccess')}
          text={localize('helpCenter.requestHasBeen', { email: contact.email })}
          buttons={[
            { title: localize('common.done'), onPress: navigation.goBack },
            { title: localize('helpCenter.seeDetails'), onPress: () => sent && toRequest(sent) },
          ]}
        />
      }
    >
      {isAboutDob ? (
        <>
          <BabyTag baby={baby} />
          <CustomDatePicker
            label={localize('helpCenter.babyDob')}
            mode="datetime"
            value={values.dob}
            onChange={(date) => form.set('dob', date.toISOString())}
            maximumDate={new Date()}
          />
          <CustomText {...type.quiet}>{localize('helpCenter.dobIsChecked')}</CustomText>
        </>
      ) : (
        <>
          <CustomTextInput
            {...form.field('title', 'text')}
            label={localize('helpCenter.title')}
            maxLength={LONGEST_TITLE}
          />
          <CustomTextInput
            {...form.field('text')}
            label={localize('helpCenter.issueDescription')}
            multiline
            maxLength={LONGEST_TEXT}
            hint={localize('helpCenter.maxChar', { count: LONGEST_TEXT })}
          />
          {file.field}
        </>
      )}
      {contact.field}
    </FormPage>
  );
}
