import { FILE_FOR } from '@contract/codes';
import { NO_FILE, POST_LENGTHS } from '@contract/rules/community';
import type { Id } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { MediaStrip } from '@/components/photos/MediaStrip';
import { type Medium, storedMedium } from '@/components/photos/medium';
import { UploadDocumentMultiple } from '@/components/photos/UploadDocumentMultiple';
import { CustomText, type } from '@/components/words/CustomText';
import { Kept } from '@/features/forms/Kept';
import { noQuestion } from '@/features/forms/useLeaving';
import { useMediaForm } from '@/features/forms/useMediaForm';
import { ask, useChange } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';
import { COMMUNITY_POST_COMMENT_ADD, COMMUNITY_POST_COMMENT_UPDATE } from '../documents';
import type { Comment } from '../types';
import { HelpBeside } from './Help';

/** What is being written: a comment on the post, an answer to somebody's, or one's own anew. */
export type Commenting = { answers?: Comment; edited?: Comment };

interface CommentComposerProps {
  postId: Id;
  /** The writer's name is to be seen nowhere under this post, which is theirs. */
  isAnonymous?: boolean;
  /** Nothing while it is closed. */
  commenting: Commenting | undefined;
  onClose: () => void;
  onSent?: (commenting: Commenting, written: Written) => void;
}

export function CommentComposer({ commenting, onClose, ...rest }: CommentComposerProps) {
  const { answers, edited } = commenting ?? {};
  const name = answers?.createdBy?.displayName ?? localize('community.anonymous');
  const title = edited
    ? localize('community.editComment')
    : answers
      ? localize('community.replyTo', { name })
      : localize('community.postComment');
  return (
    <Sheet visible={!!commenting} onClose={onClose} title={title}>
      {commenting && <Form commenting={commenting} onClose={onClose} {...rest} />}
    </Sheet>
  );
}

export interface Written {
  content: string;
  media: Medium[];
}

const valuesOf = (edited?: Comment): Written => ({
  content: edited?.content ?? '',
  media: edited?.media ? [storedMedium(edited.media)] : [],
});

function Form({ postId, isAnonymous, commenting, onClose, onSent }: CommentComposerProps & { commenting: Commenting }) {
  const { answers, edited } = commenting;
  const [isPicking, setPicking] = useState(false);

  const change = useChange();
  const form = useMediaForm<Written, unknown>({
    subject: ['comment', postId, answers?.id, edited?.id],
    title: answers ? 'community.yourReply' : 'community.postComment',
    initial: valuesOf(edited),
    record: edited,
    question: noQuestion,
    opensOn: 'Post_details',
    reopensWith: { postId, goesOn: commenting },
    onClose,
    forType: FILE_FOR.RECORD,
    request({ content, media }, { draftId }) {
      const createDTO = {
        postId,
        content: content.trim(),
        mediaId: media[0]?.stored?.id ?? NO_FILE,
        ...(answers && { isReplyToComment: true as const, commentId: answers.id }),
      };
      return change<unknown>(
        edited
          ? ask(COMMUNITY_POST_COMMENT_UPDATE, { commentId: edited.id, createDTO })
          : ask(COMMUNITY_POST_COMMENT_ADD, { createDTO: { ...createDTO, draftId } }),
      );
    },
    onSent() {
      showToast({
        text1: localize(edited ? 'success.comment_updated_successfully' : 'success.comment_added_successfully'),
      });
      form.leave();
      onSent?.(commenting, form.values);
    },
  });
  const { values, set, media, isSending } = form;
  return (
    <View style={styles.form}>
      <Kept form={form} />
      <CustomTextInput
        caption="hidden"
        placeholder={localize(answers ? 'community.writeReply' : 'community.writeComment')}
        value={values.content}
        onChangeText={(content) => set({ content })}
        maxLength={POST_LENGTHS.comment}
        multiline
        autoFocus
        editable={!isSending}
      />
      {values.media.length > 0 && <MediaStrip media={values.media} upload={media} isLow />}
      {isAnonymous && <CustomText {...type.quiet}>{localize('community.staysAnonymous')}</CustomText>}
      <HelpBeside text={values.content} />
      <View style={styles.foot}>
        <IconButton
          icon="camera"
          label={localize('common.addAPhoto')}
          size={24}
          circle={48}
          color={colors.primary}
          backgroundColor={tones.tint}
          onPress={() => setPicking(true)}
        />
        <RoundedButton
          title={localize(edited ? 'common.save' : 'community.post')}
          disabled={!values.content.trim()}
          loader={isSending || form.isWaiting}
          onPress={form.submit}
          style={styles.send}
        />
      </View>
      <UploadDocumentMultiple
        isVisible={isPicking}
        handleClose={() => setPicking(false)}
        handleUpload={(files) => {
          for (const one of values.media) media.remove(one); // it holds one alone
          media.add(files);
        }}
        setLoading={media.setTaking}
        mediaType="any"
      />
      {form.dialogs}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: RfH(14) },
  foot: { flexDirection: 'row', alignItems: 'center', gap: RfW(14) },
  send: { flex: 1 },
});
