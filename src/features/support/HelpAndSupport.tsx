import { CONTACT_SOURCE, type ContactSource, MESSAGE_LENGTH } from '@contract/codes';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { Question } from '@/components/choices/Question';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { PhoneField } from '@/components/entries/PhoneField';
import { MenuCard } from '@/components/layout/MenuCard';
import type { MenuListProps } from '@/components/layout/MenuListComponent';
import { EmailField } from '@/features/auth/EmailField';
import { emailProblem } from '@/features/auth/rules';
import { FormPage } from '@/features/forms/FormPage';
import { noQuestion } from '@/features/forms/useLeaving';
import { usePageForm } from '@/features/forms/usePageForm';
import { submitFeedback } from '@/features/helpCentre/calls';
import { userSelector } from '@/foundation/app/selectors';
import { SOCIAL_PAGES, SUPPORT_ADDRESS, SUPPORT_EMAIL } from '@/foundation/config';
import { openExternalUrl } from '@/foundation/files';
import { phoneProblem } from '@/foundation/phone';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { SentCard } from './SentCard';

const TYPES: [source: ContactSource, name: string][] = [
  [CONTACT_SOURCE.GENERAL, 'user.generalInquiry'],
  [CONTACT_SOURCE.EDITORIAL, 'user.editorial'],
  [CONTACT_SOURCE.ADVERTISEMENT, 'user.advertisement'],
  [CONTACT_SOURCE.PUBLIC_RELATION, 'user.publicRelation'],
];

const needed = (text: string, problem: string) => (text.trim() ? undefined : problem);

/** What whoever runs the app has told of themselves. */
const contactRows = (): MenuListProps[] => [
  ...(SUPPORT_EMAIL
    ? [
        {
          title: SUPPORT_EMAIL,
          category: localize('user.email_firstLetterUpperCase'),
          iconName: 'mail' as const,
          onPress: () => openExternalUrl(`mailto:${SUPPORT_EMAIL}`),
        },
      ]
    : []),
  ...(SUPPORT_ADDRESS
    ? [
        {
          title: SUPPORT_ADDRESS,
          category: localize('user.address'),
          iconName: 'map-pin' as const,
          isHideRightIcon: true,
        },
      ]
    : []),
  ...SOCIAL_PAGES.flatMap(({ name, url }) =>
    url ? [{ title: name, iconName: 'external-link' as const, onPress: () => openExternalUrl(url) }] : [],
  ),
];

/** Where we can be reached, and a letter to us. */
export default function HelpAndSupport() {
  const contact = contactRows();
  const user = useSelector(userSelector);
  const [submit] = useCall(submitFeedback, { quiet: true });
  const [isSent, setSent] = useState(false);
  const form = usePageForm({
    subject: ['inquiry'],
    title: 'profile.helpAndSupport',
    initial: {
      type: '',
      name: user.firstName,
      email: user.email,
      phone: user.phoneNumber ?? '',
      subject: '',
      message: '',
    },
    problemsOf: ({ type, name, email, phone, subject, message }) => ({
      type: needed(type, 'user.selectInquiryType'),
      name: needed(name, 'user.provideName'),
      email: emailProblem(email),
      phone: phoneProblem(phone),
      subject: needed(subject, 'user.provideSubject'),
      message: needed(message, 'user.provideMessage'),
    }),
    question: noQuestion,
  });
  const type = form.field('type');

  function send() {
    const { name, email, phone, subject, message } = form.values;
    const [source, label] = TYPES.find(([value]) => value === type.value) ?? TYPES[0]!;
    const data = {
      ...{ source, name: name.trim(), email, phoneNumber: phone, subject: subject.trim(), message: message.trim() },
      type: { value: source, label: localize(label) },
    };
    form.send(
      (stamp) => submit({ data: { ...data, ...stamp } }),
      () => setSent(true),
    );
  }
  return (
    <FormPage
      title={localize('profile.helpAndSupport')}
      saveTitle={localize('user.submit')}
      onSave={send}
      form={form}
      over={<SentCard isSent={isSent} title="user.success" text="user.submittedSuccessfully" />}
    >
      {contact.length > 0 && <MenuCard items={contact} />}
      <Question
        label={localize('user.inquiry')}
        items={TYPES.map(([value, name]) => ({ value, title: localize(name) }))}
        value={type.value}
        onSelect={(value) => form.set('type', value)}
        error={type.error}
        refKey={type.refKey}
      />
      <CustomTextInput {...form.field('name', 'email')} label={localize('label.name')} autoComplete="name" />
      <EmailField {...form.field('email', 'subject')} autoComplete="email" textContentType="emailAddress" />
      <PhoneField {...form.field('phone', 'subject')} label={localize('user.phone_Optional')} />
      <CustomTextInput {...form.field('subject', 'message')} label={localize('user.subject')} maxLength={200} />
      <CustomTextInput
        {...form.field('message')}
        label={localize('user.message')}
        maxLength={MESSAGE_LENGTH}
        multiline
      />
    </FormPage>
  );
}
