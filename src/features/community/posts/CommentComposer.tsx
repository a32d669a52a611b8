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
import { ask } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { COMMUNITY_POST_COMMENT_ADD, COMMUNITY_POST_COMMENT_UPDATE } from '../documents';
import type { Comment } from '../types';
import { useWriting } from './useWriting';

/** What is being written: a comment on the post, an answer to somebody's, or one's own anew. */
export type Commenting = { answers?: Comment; edited?: Comment };

interface CommentComposerProps {
  postId: Id;
  /** The writer's name is to be seen nowhere under this post, which is theirs. */
  isAnonymous?: boolean;
  /** Nothing while it is closed. */
  commenting: Commenting | undefined;
  onClose: () => void;
  onSent?: (commenting: Commenting, content: string) => void;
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

interface Values {
  content: string;
  media: Medium[];
}

const valuesOf = (edited?: Comment): Values => ({
  content: edited?.content ?? '',
  media: edited?.media ? [storedMedium(edited.media)] : [],
});

function Form({ postId, isAnonymous, commenting, onClose, onSent }: CommentComposerProps & { commenting: Commenting }) {
  const { answers, edited } = commenting;
  const [isPicking, setPicking] = useState(false);

  function send({ content, media }: Values, draftId: Id) {
    const createDTO = {
      postId,
      content: content.trim(),
      mediaId: media[0]?.stored?.id ?? NO_FILE,
      ...(answers && { isReplyToComment: true as const, commentId: answers.id }),
    };
    return edited
      ? ask(COMMUNITY_POST_COMMENT_UPDATE, { commentId: edited.id, createDTO })
      : ask(COMMUNITY_POST_COMMENT_ADD, { createDTO: { ...createDTO, draftId } });
  }
  const writing = useWriting({
    name: ['comment', postId, answers?.id, edited?.id].join(),
    initial: valuesOf(edited),
    send,
    said: edited ? 'success.comment_updated_successfully' : 'success.comment_added_successfully',
    onSent() {
      onClose();
      onSent?.(commenting, writing.values.content);
    },
  });
  const { values, set, media, isSending, problem } = writing;
  return (
    <View style={styles.form}>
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
      {!!problem && (
        <CustomText {...type.quiet} color={tones.danger} role="alert">
          {problem}
        </CustomText>
      )}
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
          loader={isSending}
          onPress={writing.send}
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
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: RfH(14) },
  foot: { flexDirection: 'row', alignItems: 'center', gap: RfW(14) },
  send: { flex: 1 },
});
