import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { navigate } from '@/foundation/navigation';
import { RfH, RfW, responsiveFontSize, surface } from '@/foundation/theme';
import { Byline } from './Byline';
import { HashTags } from './HashTags';
import { HelpForWriter } from './Help';
import { PostMenu } from './menus';
import { PollView } from './PollView';
import { PostActions } from './PostActions';
import { PostMedia } from './PostMedia';
import type { ShownPost } from './records';
import { TopComment } from './TopComment';

interface PostCardProps {
  post: ShownPost;
  /** On the page of its author. */
  isDated?: boolean;
}

/** A post among others. */
export const PostCard = memo(function PostCard({ post, isDated }: PostCardProps) {
  const { title, content, tags, media, poll, topComment } = post;
  const open = () => navigate('Post_details', { postId: post.id });
  return (
    <View role="article" aria-label={title} style={styles.card}>
      <View style={styles.head}>
        <Byline post={post} isDated={isDated} />
        <PostMenu post={post} />
      </View>
      <Touch role="link" onPress={open} style={styles.words}>
        <CustomText {...type.section} fontSize={responsiveFontSize(20)} numberOfLines={3}>
          {title}
        </CustomText>
        <CustomText {...type.body} numberOfLines={5}>
          {content.replace(/\n+/g, '\n')}
        </CustomText>
        <HashTags tags={tags} />
      </Touch>
      <HelpForWriter written={post} />
      {poll && <PollView post={post} />}
      {!!media?.length && <PostMedia media={media} />}
      <PostActions post={post} onPressComment={open} showsViews />
      {topComment && <TopComment comment={topComment} post={post} onPress={open} />}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { ...surface, paddingHorizontal: RfW(14), paddingTop: RfH(6), marginBottom: RfH(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: RfW(4), marginRight: -RfW(8) },
  words: { gap: RfH(8), minHeight: 44, paddingTop: RfH(4), paddingBottom: RfH(12) },
});
