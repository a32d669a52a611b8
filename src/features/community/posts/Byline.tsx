import type { UserId } from '@contract/types';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { userSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfW } from '@/foundation/theme';
import { openMember } from '../members';
import type { Comment, Post } from '../types';
import { Face } from './Face';
import { useAgo } from './useAgo';

/** What a post is signed with. Its own author alone learns from the server whose it is. */
export function signatureOf({ isAnonymous, createdBy }: Pick<Post, 'isAnonymous' | 'createdBy'>, isOwn: boolean) {
  if (isAnonymous) return localize(isOwn ? 'community.youAnonymous' : 'community.anonymous');
  return createdBy?.displayName || localize('community.anonymous');
}

/** Who said something to a post. Under one's own anonymous post one is as unknown as in it. */
export function commenterOf({ createdBy, createdById }: Comment, post: Post, readerId: UserId) {
  const isAnonymous = post.isAnonymous && createdById === post.createdById;
  return {
    name: signatureOf({ createdBy, isAnonymous }, createdById === readerId),
    author: isAnonymous ? undefined : createdBy,
  };
}

interface BylineProps {
  post: Post;
  /** On the page of its author, who needn't be named again: the day is. */
  isDated?: boolean;
}

/** Who wrote a post, in which group and when. */
export function Byline({ post, isDated = false }: BylineProps) {
  const { id: userId } = useSelector(userSelector);
  const { createdById, createdBy, createdDate, isAnonymous, group } = post;
  const ago = useAgo(createdDate);
  const name = signatureOf(post, createdById === userId);
  const author = isAnonymous || createdById <= 0 ? undefined : createdById;
  const openAuthor = () => author && openMember(author);
  return (
    <View style={styles.row}>
      {!isDated && (
        <Face name={name} author={isAnonymous ? undefined : createdBy} onPress={author ? openAuthor : undefined} />
      )}
      <View style={styles.words}>
        <Touch
          disabled={!author || isDated}
          role={author && !isDated ? 'link' : 'none'}
          onPress={openAuthor}
          style={styles.above}
        >
          <CustomText {...type.value} numberOfLines={1}>
            {isDated ? formatDate(createdDate) : name}
          </CustomText>
        </Touch>
        <Touch
          role="link"
          label={group?.name}
          onPress={() => group && navigate('Group_profile', { groupId: group.id })}
          style={styles.below}
        >
          <CustomText {...type.caption} numberOfLines={1}>
            {[group?.name, isDated ? isAnonymous && localize('community.withoutName') : ago].filter(Boolean).join(', ')}
          </CustomText>
        </Touch>
      </View>
    </View>
  );
}

/** Two lines that lead to different places, each with the room that a thumb needs: it reaches beyond the words. */
const REACH = Math.max(0, 36 - 20 * LETTER_SCALE);
const line = { minHeight: 44, minWidth: 44, alignSelf: 'flex-start', maxWidth: '100%' } as const;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: RfW(10), minHeight: 44 },
  words: { flex: 1 },
  above: { ...line, justifyContent: 'flex-end', marginTop: -REACH },
  below: { ...line, justifyContent: 'flex-start', marginBottom: -REACH },
});
