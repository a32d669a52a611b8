import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { userSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import type { Post } from '../types';
import { commenterOf } from './Byline';
import { useCommentLike } from './changes';
import { Face } from './Face';
import { LikeButton } from './LikeButton';
import type { ShownComment } from './records';

interface TopCommentProps {
  comment: ShownComment;
  post: Post;
  onPress: () => void;
}

/** The comment of a post that most people like. */
export function TopComment({ comment, post, onPress }: TopCommentProps) {
  const { isLiked, toggle, count } = useCommentLike(comment);
  const { id: userId } = useSelector(userSelector);
  const { name, author } = commenterOf(comment, post, userId);
  return (
    <View style={styles.box}>
      <Touch onPress={onPress} style={styles.words}>
        <CustomText {...type.caption}>{localize('community.topComment')}</CustomText>
        <View style={styles.by}>
          <Face name={name} author={author} size={22} />
          <CustomText {...type.quiet} color={colors.secondary} numberOfLines={1} style={styles.name}>
            {name}
          </CustomText>
        </View>
        <CustomText {...type.quiet} color={colors.secondary} numberOfLines={2}>
          {comment.content}
        </CustomText>
      </Touch>
      <LikeButton isOn={isLiked} count={count} onPress={toggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: RfW(8),
    marginBottom: RfH(12),
    paddingLeft: RfW(12),
    borderRadius: RfH(12),
    backgroundColor: colors.cloudWhite,
  },
  words: { flex: 1, gap: RfH(4), paddingVertical: RfH(10) },
  by: { flexDirection: 'row', alignItems: 'center', gap: RfW(7) },
  name: { flexShrink: 1 },
});
