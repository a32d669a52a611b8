import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { useTabBar } from '@/components/layout/tabBar';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { PostCard } from './PostCard';
import type { PostListOf } from './postLists';
import type { ShownPost } from './records';
import { usePosts } from './usePosts';

/** Stands above the posts, and stays in sight while they scroll. */
const PINNED = { id: 'pinned' };
type Row = ShownPost | typeof PINNED;

interface PostListProps {
  /** Nothing for a moment, while it isn't known yet what to look for. */
  of: PostListOf | undefined;
  /** Scrolls with the posts. */
  header?: ReactNode;
  pinned?: ReactElement;
  /** What to say where there are none. */
  empty?: ReactElement;
}

/** Posts, page after page: the feed, and all that stands on the pages of groups and members. */
export function PostList({ of, header, pinned, empty }: PostListProps) {
  const list = usePosts(of);
  const hideTabs = useTabBar();
  const { data, items, isLoading, hasFailed } = list;
  const rows: Row[] = pinned ? [PINNED, ...items] : items;
  const count = data?.pagination?.totalCount;
  const top =
    header ??
    (of?.show === 'found' && !!count && (
      <CustomText {...type.quiet}>{localize('community.result_found', { count })}</CustomText>
    ));
  return (
    <FlatList
      {...list.paging}
      key={JSON.stringify(of)} // each begins at its top
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) =>
        'title' in item ? (
          <PostCard post={item} isDated={of?.show === 'member'} />
        ) : (
          <View style={styles.pinned}>{pinned}</View>
        )
      }
      stickyHeaderIndices={pinned ? [top ? 1 : 0] : undefined}
      onScroll={(event) => {
        list.paging.onScroll?.(event);
        hideTabs(event);
      }}
      scrollEventThrottle={16}
      initialNumToRender={5}
      maxToRenderPerBatch={5}
      windowSize={9}
      onRefresh={list.reload}
      refreshing={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
      ListHeaderComponent={top ? <View style={styles.top}>{top}</View> : undefined}
      ListFooterComponent={
        <>
          {isLoading && (!data || list.hasMore) && <FeedListSkeleton cards={data ? 1 : 3} />}
          {hasFailed && !isLoading && (
            <LoadFailed text={data && localize('activity.couldNotLoadMore')} onRetry={data ? list.more : list.reload} />
          )}
          {data && !items.length && (empty ?? <NoPosts />)}
        </>
      }
    />
  );
}

const NoPosts = () => (
  <ActivityPlaceholder
    placeHolderMainImage={images.bg_list_empty}
    titleText={localize('community.noPosts')}
    subTitleText={localize('community.noPostsHint')}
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
  top: { paddingBottom: RfH(6) },
  page: { paddingHorizontal: RfW(16), paddingBottom: RfH(90), flexGrow: 1 },
  pinned: { backgroundColor: colors.pageBackground, paddingVertical: RfH(6), marginBottom: RfH(6) },
  bones: {
    gap: RfH(14),
    padding: RfW(14),
    marginBottom: RfH(12),
    borderRadius: RfH(16),
    backgroundColor: colors.white,
  },
});
