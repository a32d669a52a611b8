import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { Skeleton } from '@/components/waiting/Skeleton';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Found } from '../MemberList';
import { type ListFrame, PagedList } from '../PagedList';
import { PostCard } from './PostCard';
import type { PostListOf } from './postLists';
import { usePosts } from './usePosts';

interface PostListProps extends ListFrame {
  /** Nothing for a moment, while it isn't known yet what to look for. */
  of: PostListOf | undefined;
  /** What to say where there are none. */
  empty?: ReactElement;
}

/** Posts, page after page: the feed, and all that stands on the pages of groups and members. */
export function PostList({ of, header, empty = <NoPosts in={of?.show} />, ...frame }: PostListProps) {
  const list = usePosts(of);
  const found = of?.show === 'found' && (
    <Found name="community.result_found" count={list.data?.pagination?.totalCount} />
  );
  return (
    <PagedList
      {...frame}
      list={list}
      name={JSON.stringify(of)}
      header={header ?? found}
      renderRow={(post) => <PostCard post={post} isDated={of?.show === 'member'} />}
      skeleton={(isFirst) => <FeedListSkeleton cards={isFirst ? 3 : 1} />}
      empty={empty}
    />
  );
}

/** What to say of an empty list, and how it fills. Of all others: what they are for is seen above them. */
const EMPTY: Partial<Record<PostListOf['show'], string>> = {
  favourites: 'community.nothingSaved',
  reported: 'community.nothingReported',
  member: 'community.nothingWritten',
};

const NoPosts = ({ in: show }: { in?: PostListOf['show'] }) => (
  <ActivityPlaceholder
    placeHolderMainImage={images.bg_list_empty}
    titleText={localize((show && EMPTY[show]) || 'community.noPosts')}
  />
);

/** Posts that are about to come. */
export const FeedListSkeleton = ({ cards }: { cards: number }) => (
  <>
    {Array.from({ length: cards }, (_, at) => (
      <Skeleton key={at} bones={BONES} style={styles.bones} />
    ))}
  </>
);

const BONES = [
  {
    flexDirection: 'row' as const,
    alignItems: 'center' as const,
    gap: RfW(10),
    children: [
      { width: 40, height: 40, borderRadius: 20 },
      { width: '46%' as const, height: 18 },
    ],
  },
  { width: '88%' as const, height: 24 },
  { width: '100%' as const, height: 64 },
  { width: '40%' as const, height: 20 },
];

const styles = StyleSheet.create({
  bones: {
    gap: RfH(14),
    padding: RfW(14),
    marginBottom: RfH(12),
    borderRadius: RfH(16),
    backgroundColor: colors.white,
  },
});
