import { CONTACT_SOURCE, MESSAGE_LENGTH } from '@contract/codes';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useParams } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { FormPage } from '@/features/forms/FormPage';
import { noQuestion } from '@/features/forms/useLeaving';
import { usePageForm } from '@/features/forms/usePageForm';
import { submitFeedback } from '@/features/helpCentre/calls';
import { userSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { SentCard } from './SentCard';

const SUPPORT = {
  source: CONTACT_SOURCE.CUSTOMER_SUPPORT,
  /** For the support, in one language. */
  subject: 'Contact Customer Support',
  title: 'common.contactCustomerSupport',
  picture: images.contactFeedback,
  heading: 'feedbackAndSupport.customerSupportContentDescription',
  text: 'feedbackAndSupport.customerSupportContentSubDescription',
  thanks: 'success.thankYouForFeedback',
};
const FEEDBACK = {
  source: CONTACT_SOURCE.FEEDBACK,
  subject: 'Help and Support',
  title: 'profile.helpAndSupport',
  picture: images.shareFeedback,
  heading: 'feedbackAndSupport.feedbackContentDescription',
  text: 'feedbackAndSupport.feedbackContentSubDescription',
  thanks: 'success.thankYouForFeedback',
};
const SUGGESTION = {
  source: CONTACT_SOURCE.FEATURE_SUGGESTION,
  subject: 'Suggest a Feature',
  title: 'profile.suggestAFeature',
  picture: images.suggestFeature,
  heading: 'feedbackAndSupport.featureSuggestionContentDescription',
  text: 'feedbackAndSupport.featureSuggestionContentSubDescription',
  thanks: 'success.thankYouForSuggestions',
};

/** A free word to us: an idea, an opinion, a wish to the support. */
export default function SupportAndFeedBack() {
  const params = useParams<'SupportAndFeedBack'>();
  const { firstName, email, phoneNumber = '' } = useSelector(userSelector);
  const [submit] = useCall(submitFeedback, { quiet: true });
  const [isSent, setSent] = useState(false);
  const content = [FEEDBACK, SUGGESTION].find(({ source }) => source === params.source) ?? SUPPORT;
  const { source, subject, title, picture, heading, text, thanks } = content;
  const form = usePageForm({
    subject: ['message', source],
    title,
    initial: { message: params.preFilledMessage ?? '' },
    problemsOf: ({ message }) => ({ message: message.trim() ? undefined : 'user.addSomeFeedback' }),
    question: noQuestion,
  });

  function send() {
    const message = form.values.message.trim();
    const data = { source, name: firstName, email, phoneNumber, subject, message };
    form.send(
      (stamp) => submit({ data: { ...data, ...stamp } }),
      () => setSent(true),
    );
  }
  return (
    <FormPage
      title={localize(title)}
      saveTitle={localize('user.send')}
      onSave={send}
      form={form}
      over={<SentCard isSent={isSent} title={thanks} text="success.wewillHaveALookItForSure" />}
    >
      <Disc size={RfH(96)} style={styles.round}>
        <CustomImage image={picture} width={RfH(44)} />
      </Disc>
      <SectionHeading title={localize(heading)} text={localize(text)} />
      <CustomTextInput
        {...form.field('message')}
        label={localize('user.enterDetailsHere')}
        maxLength={MESSAGE_LENGTH}
        multiline
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  round: { alignSelf: 'center' },
});
