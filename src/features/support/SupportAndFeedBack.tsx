import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useParams, useStack } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { FormPage } from '@/features/forms/FormPage';
import { usePageForm } from '@/features/forms/usePageForm';
import { submitFeedback } from '@/features/helpCentre/calls';
import { userSelector } from '@/foundation/app/selectors';
import {
  wfd_customer_support_content,
  wfd_feature_suggestion_content,
  wfd_feedback_content,
} from '@/foundation/config';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH, tones } from '@/foundation/theme';
import { KEPT_FOR } from './kept';

const CONTENTS = [wfd_customer_support_content, wfd_feature_suggestion_content, wfd_feedback_content];

/** A free word to us: an idea, an opinion, a wish to the support. */
export default function SupportAndFeedBack() {
  const params = useParams<'SupportAndFeedBack'>();
  const navigation = useStack();
  const { firstName, email, phoneNumber = '' } = useSelector(userSelector);
  const [submit] = useCall(submitFeedback, { quiet: true });
  const [isSent, setSent] = useState(false);
  const content = CONTENTS.find(({ source }) => source === params.source) ?? wfd_customer_support_content;
  const { source, title: subject } = content;
  const form = usePageForm({
    name: `message,${source}`,
    initial: { message: params.preFilledMessage ?? '' },
    problemsOf: ({ message }) => ({ message: message.trim() ? undefined : 'user.addSomeFeedback' }),
    staysFor: KEPT_FOR,
  });

  function send() {
    const message = form.values.message.trim();
    const data = { source, name: firstName, email, phoneNumber, subject, message };
    form.send(
      (draftId) => submit({ data: { ...data, draftId } }),
      () => setSent(true),
    );
  }
  return (
    <FormPage
      title={localize(content.titleTranslatioinKey)}
      saveTitle={localize('user.send')}
      onSave={send}
      form={form}
      over={
        <ResultCard
          visible={isSent}
          onClose={navigation.goBack}
          badge="done"
          title={localize(content.successMessage)}
          text={localize('success.wewillHaveALookItForSure')}
          buttons={[{ title: localize('common.continue'), onPress: navigation.goBack }]}
        />
      }
    >
      <View style={styles.round}>
        <CustomImage image={images[content.illustration]} width={RfH(44)} />
      </View>
      <SectionHeading title={localize(content.description)} text={localize(content.subDescriptions)} />
      <CustomTextInput {...form.field('message')} label={localize('user.enterDetailsHere')} multiline />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  round: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: RfH(96),
    height: RfH(96),
    borderRadius: RfH(48),
    backgroundColor: tones.tint,
  },
});
