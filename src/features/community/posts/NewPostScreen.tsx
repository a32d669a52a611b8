import { MOST_FILES, POST_LENGTHS } from '@contract/rules/community';
import type { Id } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { TimeList } from '@/components/choices/TimeList';
import { CustomTextInput, focusField } from '@/components/entries/CustomTextInput';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Fields } from '@/components/layout/Fields';
import { Screen } from '@/components/layout/Screen';
import { useParams, useStack } from '@/components/navigation';
import { MediaStrip } from '@/components/photos/MediaStrip';
import { UploadDocumentMultiple } from '@/components/photos/UploadDocumentMultiple';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { LeavingQuestion } from '@/features/forms/LeavingQuestion';
import { losesForm, type Question, useLeaving } from '@/features/forms/useLeaving';
import { userSelector } from '@/foundation/app/selectors';
import { ask } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { COMMUNITY_ADD_POST, COMMUNITY_POST_UPDATE } from '../documents';
import { Face } from './Face';
import { draftOf, emptyPoll, inputOf, type PostDraft, problemsOf } from './newPost';
import { FIRST_ANSWER, PollEditor } from './PollEditor';
import { useMyGroups, type Writable } from './useMyGroups';
import { useWriting } from './useWriting';

const FIELDS = ['groupId', 'title', 'content', 'poll'] as const;
const keyOf = (field: string) => (field === 'poll' ? FIRST_ANSWER : `post-${field}`);

/** A post being written: words, with photos or a poll, for one of the writer's groups. */
export default function NewPostScreen() {
  const { postItem: edited, groupItem } = useParams<'New_post'>();
  const { setParams } = useStack();
  const [from] = useState(edited?.group ?? groupItem);
  const user = useSelector(userSelector);
  const [isPicking, setPicking] = useState(false);
  const [isTried, setTried] = useState(false);

  const writing = useWriting<PostDraft>({
    name: ['post', edited?.id].join(),
    initial: draftOf(edited),
    given: groupItem && { groupId: groupItem.id },
    send: (values, draftId) =>
      edited
        ? ask(COMMUNITY_POST_UPDATE, { postId: edited.id, createDTO: inputOf(values) })
        : ask(COMMUNITY_ADD_POST, { createDTO: { ...inputOf(values), draftId } }),
    said: edited ? 'success.post_updated_successfully' : 'success.post_added_successfully',
    onSent: () => leaving.leave(),
  });
  const { values, set, media, isSending, hasChanges } = writing;
  const groups = useMyGroups(from, values.groupId);
  const notPostedYet: Question = {
    title: 'community.notPostedYet',
    text: localize('community.keptForLater'),
    ways: [
      { title: 'community.goOnLater', look: 'filled' },
      { title: 'common.delete', look: 'danger', first: writing.forget },
    ],
  };
  const leaving = useLeaving(writing.isOnItsWay ? losesForm(true) : hasChanges ? notPostedYet : undefined);

  function chooseGroup(groupId: Id) {
    set({ groupId });
    setParams({ groupItem: undefined }); // after a reload the page must not go back to where the writer came from
  }
  const problems = problemsOf(values);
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
    else writing.send();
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
    <Screen
      header={<CustomHeader titleText={localize(edited ? 'community.editPost' : 'community.newPost')} />}
      footer={
        <>
          {!!writing.problem && (
            <CustomText {...type.quiet} color={tones.danger} role="alert" style={styles.center}>
              {writing.problem}
            </CustomText>
          )}
          <RoundedButton
            title={localize(edited ? 'common.update' : 'community.post')}
            loader={isSending}
            onPress={post}
          />
        </>
      }
    >
      <Fields isHeld={isSending}>
        <TimeList
          rows={[
            {
              key: 'group',
              refKey: keyOf('groupId'),
              label: localize('community.postTo'),
              placeholder: localize('community.selectGroup'),
              error: errorOf('groupId'),
              one: {
                items: groups.map((each) =>
                  needsName(each) ? { ...each, note: localize('community.onlyWithName') } : each,
                ),
                value: values.groupId,
                search: localize('community.searchForaGroup'),
                onSelect: ({ value }) => chooseGroup(String(value)),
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
        {hasPhotos && (
          <MediaStrip
            media={values.media}
            upload={media}
            add={values.media.length < MOST_FILES ? () => setPicking(true) : undefined}
          />
        )}
        {values.poll && <PollEditor poll={values.poll} onChange={(poll) => set({ poll })} error={errorOf('poll')} />}
        <View style={styles.more}>
          {!hasPhotos && !values.poll && (
            <More icon="image-plus" title="community.photo" onPress={() => setPicking(true)} />
          )}
          {!values.poll && <More icon="chart" title="community.addPoll" onPress={startPoll} />}
          {values.poll && <More icon="trash" title="community.removePoll" onPress={removePoll} />}
        </View>
      </Fields>
      <UploadDocumentMultiple
        isVisible={isPicking}
        handleClose={() => setPicking(false)}
        handleUpload={media.add}
        setLoading={media.setTaking}
        snapCount={MOST_FILES - values.media.length}
        mediaType="any"
      />
      <LeavingQuestion leaving={leaving} />
    </Screen>
  );
}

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
  center: { textAlign: 'center' },
  title: { fontSize: responsiveFontSize(19) },
  text: { minHeight: RfH(130) },
  more: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  one: { flexGrow: 1 },
});
