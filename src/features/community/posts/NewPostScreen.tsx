import { FILE_FOR } from '@contract/codes';
import { MOST_FILES, POST_LENGTHS } from '@contract/rules/community';
import type { Id } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { TimeList } from '@/components/choices/TimeList';
import { useNow } from '@/components/dates/useNow';
import { CustomTextInput, focusField } from '@/components/entries/CustomTextInput';
import { useParams, useStack } from '@/components/navigation';
import { MediaStrip } from '@/components/photos/MediaStrip';
import { UploadDocumentMultiple } from '@/components/photos/UploadDocumentMultiple';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { FormPage } from '@/features/forms/FormPage';
import { mayGoOnLater, type Question } from '@/features/forms/useLeaving';
import { useMediaForm } from '@/features/forms/useMediaForm';
import { userSelector } from '@/foundation/app/selectors';
import { ask, useChange } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';
import { letterSizeLeft } from '@/platform/letters';
import { COMMUNITY_ADD_POST, COMMUNITY_POST_UPDATE } from '../documents';
import { Face } from './Face';
import { HelpBeside } from './Help';
import { draftOf, emptyPoll, inputOf, losesVotes, type PostDraft, problemsOf } from './newPost';
import { FIRST_ANSWER, POLL_END, PollEditor } from './PollEditor';
import { useMyGroups, type Writable } from './useMyGroups';

const FIELDS = ['groupId', 'title', 'content', 'poll', 'pollEnd'] as const;
const KEYS: Record<string, string> = { poll: FIRST_ANSWER, pollEnd: POLL_END };
const keyOf = (field: string) => KEYS[field] ?? `post-${field}`;

type Stored = { community_post_add?: { id: Id }; community_post_update?: { id: Id } };

/** A post being written: words, with photos or a poll, for one of the writer's groups. */
export default function NewPostScreen() {
  const { postItem: edited, groupItem } = useParams<'New_post'>();
  const user = useSelector(userSelector);
  const [isPicking, setPicking] = useState(false);
  const [isTried, setTried] = useState(false);
  const [needsHelp, setNeedsHelp] = useState(false);
  const navigation = useStack();

  const change = useChange();
  const form = useMediaForm<PostDraft, Stored>({
    subject: ['post', edited?.id, groupItem?.id],
    title: edited ? 'community.editPost' : 'community.newPost',
    initial: { ...draftOf(edited), ...(groupItem && { groupId: groupItem.id }) },
    record: edited,
    question: mayGoOnLater,
    forType: FILE_FOR.RECORD,
    request: (entered, { draftId }) =>
      change<Stored>(
        edited
          ? ask(COMMUNITY_POST_UPDATE, { postId: edited.id, createDTO: inputOf(entered) })
          : ask(COMMUNITY_ADD_POST, { createDTO: { ...inputOf(entered), draftId } }),
      ),
    onSent(answer) {
      showToast({ text1: localize(edited ? 'success.post_updated_successfully' : 'success.post_added_successfully') });
      const postId = answer.community_post_add?.id;
      // An open keyboard may have covered where help is: there it stands beside the post.
      if (needsHelp && postId) leaving.leave(() => navigation.replace('Post_details', { postId }));
      else form.leave();
    },
  });
  const { values, set, media, leaving } = form;
  const { groups, isKnown, onRetry } = useMyGroups(edited?.group ?? groupItem, values.groupId);
  const now = useNow(values.poll?.endDate);

  const problems = problemsOf(values, now, edited);
  const group = groups.find(({ id }) => id === values.groupId);
  const needsName = ({ isAnonymousPostAllowed }: Pick<Writable, 'isAnonymousPostAllowed'>) =>
    values.isAnonymous && isAnonymousPostAllowed === false;
  const mustSayName = !!group && needsName(group);
  const errorOf = (field: (typeof FIELDS)[number]) => {
    const problem = isTried ? problems[field] : undefined;
    return problem && localize(problem);
  };
  function post() {
    const wrong = mustSayName ? 'as' : FIELDS.find((field) => problems[field]);
    setTried(!!wrong);
    if (wrong) focusField(keyOf(wrong));
    else leaving.askFirst(losesVotes(values, edited) && LOSES_VOTES, form.submit);
  }
  /** Photos or a poll: one makes room for the other, and nothing is lost unasked. */
  function startPoll() {
    const lost = values.media.length > 0 && LOSES_PHOTOS;
    leaving.askFirst(lost, () => {
      values.media.forEach(media.remove);
      set({ poll: emptyPoll() });
      setTimeout(() => focusField(FIRST_ANSWER)); // once it is there
    });
  }
  function removePoll() {
    const hasAnswers = values.poll?.options.some((option) => option.trim());
    leaving.askFirst(hasAnswers && LOSES_ANSWERS, () => set({ poll: undefined }));
  }
  const hasPhotos = values.media.length > 0 || media.isTaking;
  return (
    <FormPage
      title={localize(edited ? 'community.editPost' : 'community.newPost')}
      saveTitle={localize(edited ? 'common.update' : 'community.post')}
      onSave={post}
      isWaiting={form.isWaiting}
      form={form}
      over={
        <UploadDocumentMultiple
          isVisible={isPicking}
          handleClose={() => setPicking(false)}
          handleUpload={media.add}
          setLoading={media.setTaking}
          snapCount={MOST_FILES - values.media.length}
          mediaType="any"
        />
      }
    >
      <TimeList
        rows={[
          {
            key: 'group',
            refKey: keyOf('groupId'),
            label: localize('community.postTo'),
            placeholder: localize('community.selectGroup'),
            error: errorOf('groupId'),
            one: {
              items: isKnown
                ? groups.map((each) => (needsName(each) ? { ...each, note: localize('community.onlyWithName') } : each))
                : undefined,
              onRetry,
              value: values.groupId,
              search: localize('community.searchForaGroup'),
              onSelect: ({ value }) => set({ groupId: String(value) }),
            },
          },
          {
            key: 'as',
            refKey: keyOf('as'),
            error: mustSayName ? localize('community.noAnonymous') : undefined,
            label: localize('community.postAs'),
            one: {
              items: [
                { value: false, title: user.displayName },
                { value: true, title: localize('community.anonymous') },
              ],
              value: values.isAnonymous,
              picture: ({ value }) =>
                value ? (
                  <CustomImage image={images.defaultUser} width={35} />
                ) : (
                  <Face name={user.displayName} author={user} size={35} />
                ),
              onSelect: ({ value }) => set({ isAnonymous: !!value }),
            },
          },
        ]}
      />
      <CustomTextInput
        refKey={keyOf('title')}
        next={keyOf('content')}
        caption="hidden"
        placeholder={localize('community.titleGoesHere')}
        value={values.title}
        onChangeText={(title) => set({ title })}
        maxLength={POST_LENGTHS.title}
        error={errorOf('title')}
        inputStyle={styles.title}
      />
      <CustomTextInput
        refKey={keyOf('content')}
        caption="hidden"
        placeholder={localize('community.hereGoesText')}
        value={values.content}
        onChangeText={(content) => set({ content })}
        maxLength={POST_LENGTHS.text}
        error={errorOf('content')}
        hint={`${values.content.length}/${POST_LENGTHS.text}`}
        multiline
        inputStyle={styles.text}
      />
      <HelpBeside text={`${values.title}\n${values.content}`} onHeard={setNeedsHelp} />
      {hasPhotos && (
        <MediaStrip
          media={values.media}
          upload={media}
          add={values.media.length < MOST_FILES ? () => setPicking(true) : undefined}
        />
      )}
      {values.poll && (
        <PollEditor
          poll={values.poll}
          onChange={(poll) => set({ poll })}
          error={errorOf('poll')}
          endError={errorOf('pollEnd')}
        />
      )}
      <View style={styles.more}>
        {!hasPhotos && !values.poll && (
          <More icon="image-plus" title="community.photo" onPress={() => setPicking(true)} />
        )}
        {!values.poll && <More icon="chart" title="community.addPoll" onPress={startPoll} />}
        {values.poll && <More icon="trash" title="community.removePoll" onPress={removePoll} />}
      </View>
    </FormPage>
  );
}

const LOSES_VOTES: Question = { title: 'community.pollLosesVotes', ways: [{ title: 'common.update', look: 'danger' }] };
const LOSES_PHOTOS: Question = { title: 'community.pollTakesPhotos', ways: [{ title: 'community.addPoll' }] };
const LOSES_ANSWERS: Question = {
  title: 'community.wantToDeletePoll',
  ways: [{ title: 'common.delete', look: 'danger' }],
};

const More = ({ icon, title, onPress }: { icon: IconName; title: string; onPress: () => void }) => (
  <RoundedButton
    look="outline"
    title={localize(title)}
    left={<Icon name={icon} size={20} color={colors.primary} />}
    onPress={onPress}
    style={styles.one}
  />
);

const styles = StyleSheet.create({
  title: { fontSize: responsiveFontSize(19) * letterSizeLeft },
  text: { minHeight: RfH(130) },
  more: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  one: { flexGrow: 1 },
});
