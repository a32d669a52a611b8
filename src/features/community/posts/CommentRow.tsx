import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { userSelector } from '@/foundation/app/selectors';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { openMember } from '../members';
import type { Post } from '../types';
import { commenterOf } from './Byline';
import type { Commenting } from './CommentComposer';
import { useCommentLike } from './changes';
import { Face } from './Face';
import { HelpForWriter } from './Help';
import { LikeButton } from './LikeButton';
import { CommentMenu } from './menus';
import { CommentMedium } from './PostMedia';
import type { ShownComment } from './records';
import { useAgo } from './useAgo';

/** More of them have a page of their own. */
const REPLIES_SHOWN = 3;

interface CommentRowProps {
  comment: ShownComment;
  post: Post;
  write: (commenting: Commenting) => void;
  /** On the page of its replies, where they stand below it. */
  isAlone?: boolean;
  /** To another comment. */
  isReply?: boolean;
  onDeleted?: () => void;
}

/** A comment, with the first of its replies. */
export const CommentRow = memo(function CommentRow({
  comment,
  post,
  write,
  isAlone = false,
  isReply = false,
  onDeleted,
}: CommentRowProps) {
  const { id: userId } = useSelector(userSelector);
  const { createdBy, createdById, createdDate, content, media, replies, replyCount, isLikedByAuthor } = comment;
  const ago = useAgo(createdDate);
  const { isLiked, toggle, count } = useCommentLike(comment);
  const isAuthor = createdById === post.createdById;
  // Deleted, but others have answered it.
  const isGone = !content && !createdById;
  const isOwn = createdById === userId;
  const { name, author } = commenterOf(comment, post, userId);
  const openAuthor = () => createdById && openMember(createdById);
  const answers = !isAlone && (
    <>
      {replies.map((reply) => (
        <CommentRow key={reply.id} comment={reply} post={post} write={write} isReply />
      ))}
      {replyCount > REPLIES_SHOWN && (
        <RoundedButton
          look="text"
          title={localize('community.allReplies', { count: replyCount })}
          onPress={() => navigate('comment_list', { postId: post.id, comment, post })}
          style={styles.all}
        />
      )}
    </>
  );
  if (isGone) {
    return (
      <View style={styles.gone}>
        <CustomText {...type.quiet}>{localize('community.commentGone')}</CustomText>
        {answers}
      </View>
    );
  }
  return (
    <View style={[styles.row, isReply && styles.reply]}>
      <Face
        name={name}
        author={author}
        size={isReply ? 34 : 40}
        onPress={createdBy ? openAuthor : undefined}
        isOnlyWay
      />
      <View style={styles.fill}>
        <View style={styles.head}>
          <CustomText {...type.value} numberOfLines={1} style={styles.name}>
            {name}
          </CustomText>
          {isAuthor && (
            <CustomText {...type.caption} color={tones.good}>
              {localize('community.author')}
            </CustomText>
          )}
          <CustomText {...type.caption} style={styles.when}>
            {ago}
          </CustomText>
        </View>
        <View style={styles.said}>
          <CustomText {...type.body} selectable>
            {content}
          </CustomText>
          <HelpForWriter written={comment} />
        </View>
        {media?.original && <CommentMedium media={media} />}
        <View style={styles.actions}>
          <LikeButton isOn={isLiked} count={count} onPress={toggle} />
          {!isReply && (
            <Touch onPress={() => write({ answers: comment })} style={styles.action}>
              <CustomText {...type.quiet}>{localize('community.reply')}</CustomText>
            </Touch>
          )}
          {isLikedByAuthor && (
            <CustomText {...type.caption} color={tones.good}>
              {localize('community.authorLikedThis')}
            </CustomText>
          )}
          <View style={styles.fill} />
          {isOwn && <CommentMenu comment={comment} onEdit={() => write({ edited: comment })} onDeleted={onDeleted} />}
        </View>
        {answers}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: RfW(10), paddingTop: RfH(12) },
  reply: { paddingTop: RfH(4) },
  gone: { paddingTop: RfH(16), paddingLeft: 40 + RfW(10) },
  fill: { flex: 1 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: RfW(8) },
  name: { flexShrink: 1 },
  when: { marginLeft: 'auto' },
  said: { gap: RfH(8) },
  actions: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), marginLeft: -RfW(4) },
  action: { minHeight: 44, minWidth: 44, justifyContent: 'center', paddingHorizontal: RfW(6) },
  all: { alignSelf: 'flex-start', paddingHorizontal: 0 },
});
