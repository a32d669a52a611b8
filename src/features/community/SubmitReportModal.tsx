import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Choices } from '@/components/choices/Choices';
import { WithError } from '@/components/choices/WithError';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { useForm } from '@/components/entries/useForm';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { publicPage } from '@/foundation/files';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { ask, graphqlOutdated, useAsked } from '@/foundation/store/operations';
import { refusalMessage } from '@/foundation/store/outcome';
import { localize } from '@/foundation/texts';
import { RfH, RfW, SCREEN_HEIGHT } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';
import { WebPage } from '@/platform/webPage';
import { COMMUNITY_POST_REPORT, GET_COMMUNITY_POST_REPORTED, GET_COMMUNITY_REPORT_REASONS } from './documents';
import type { Post } from './types';

interface SubmitReportModalProps {
  visible: boolean;
  onClose: () => void;
  post: Pick<Post, 'id' | 'group'>;
}

/** Tells us that a post should not be there. */
export const SubmitReportModal = ({ post, ...sheet }: SubmitReportModalProps) => (
  <Sheet {...sheet} title={localize('community.submitReport')}>
    <Form post={post} onClose={sheet.onClose} />
  </Sheet>
);

type Rules = 'policy' | 'group';

function Form({ post, onClose }: Omit<SubmitReportModalProps, 'visible'>) {
  const { data, hasFailed, reload } = useAsked(GET_COMMUNITY_REPORT_REASONS, {});
  const dispatch = useDispatch();
  const form = useForm('report', { reason: '', comments: '' }, ({ reason, comments }) => ({
    reason: reason ? undefined : 'validation.chooseOne',
    comments: comments.trim() ? undefined : 'validation.fillIn',
  }));
  const reasons = form.field('reason');
  const [reading, read] = useState<Rules>();
  const [isSending, setSending] = useState(false);

  async function send() {
    if (!form.submit()) return;
    setSending(true);
    const outcome = await ask(COMMUNITY_POST_REPORT, { postId: post.id, details: form.values });
    setSending(false);
    if (!outcome.ok) return form.refuse('comments', refusalMessage(outcome.error) || 'common.couldNotReachUs');
    onClose();
    dispatch(graphqlOutdated(GET_COMMUNITY_POST_REPORTED));
    showToast({ text1: localize('success.post_reported_successfully') });
  }
  if (reading) return <RulesToRead of={reading} group={post.group} onBack={() => read(undefined)} />;
  return (
    <View style={styles.form}>
      <CustomText {...type.quiet}>{localize('community.thanksForLooking')}</CustomText>
      {hasFailed && !data && <LoadFailed onRetry={reload} />}
      <WithError refKey={reasons.refKey} error={reasons.error}>
        <Choices
          label={localize('community.submitReport')}
          items={(data?.community_post_get_report_reasons ?? []).map((value) => ({
            value,
            title: capitalizeFirstLetter(value),
          }))}
          isOn={(value) => value === reasons.value}
          onPress={reasons.onChangeText}
        />
      </WithError>
      <CustomTextInput
        {...form.field('comments')}
        placeholder={localize('community.whatIsWrong')}
        maxLength={500}
        multiline
        editable={!isSending}
      />
      <View style={styles.rules}>
        <CustomText {...type.quiet}>{localize('community.notSureOfSomething')}</CustomText>
        <RoundedButton
          look="text"
          title={localize('community.contentPolicy')}
          onPress={() => read('policy')}
          style={styles.link}
        />
        {!!post.group?.rules && (
          <RoundedButton
            look="text"
            title={localize('community.rules_name', { name: post.group.name })}
            onPress={() => read('group')}
            style={styles.link}
          />
        )}
      </View>
      <RoundedButton title={localize('community.report')} loader={isSending} onPress={send} />
    </View>
  );
}

interface RulesToReadProps extends Pick<Post, 'group'> {
  of: Rules;
  onBack: () => void;
}

/** In the same sheet: what was entered for the report is still there afterwards. */
const RulesToRead = ({ of, group, onBack }: RulesToReadProps) => (
  <View style={styles.form}>
    {of === 'group' ? (
      <CustomRenderHtml source={group?.rules ?? ''} />
    ) : (
      <View style={styles.page}>
        <WebPage uri={publicPage('/privacy-policy')} title={localize('community.contentPolicy')} />
      </View>
    )}
    <RoundedButton look="outline" title={localize('community.backToReport')} onPress={onBack} />
  </View>
);

const styles = StyleSheet.create({
  form: { gap: RfH(14) },
  rules: { alignItems: 'flex-start', gap: RfW(2) },
  link: { paddingHorizontal: 0 },
  page: { height: SCREEN_HEIGHT * 0.55 },
});
