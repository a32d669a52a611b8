import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useTabBar } from '@/components/layout/tabBar';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import type { Pages } from '@/foundation/store/usePages';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';

/** Stands above the rows, and stays in sight while they scroll. */
const PINNED = { id: 'pinned' };

/** What a page puts above a list of its own. */
export interface ListFrame {
  /** Scrolls with the rows. */
  header?: ReactNode;
  pinned?: ReactElement;
  onScrolled?: (offset: number) => void;
}

interface PagedListProps<Row> extends ListFrame {
  list: Pages<Row> & { data?: unknown };
  /** A list of another name begins at its top. */
  name: string;
  renderRow: (row: Row) => ReactElement;
  /** Rows that are about to come. */
  skeleton: (isFirst: boolean) => ReactElement;
  /** What to say where there are none. */
  empty: ReactElement;
}

/** Rows, page after page. */
export function PagedList<Row extends { id: string | number }>({
  list,
  name,
  renderRow,
  skeleton,
  empty,
  header,
  pinned,
  onScrolled,
}: PagedListProps<Row>) {
  const hideTabs = useTabBar();
  const { data, items, isLoading, hasFailed } = list;
  const rows: (Row | typeof PINNED)[] = pinned ? [PINNED, ...items] : items;
  return (
    <FlatList
      {...list.paging}
      key={name}
      data={rows}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) =>
        item === PINNED ? <View style={styles.pinned}>{pinned}</View> : renderRow(item as Row)
      }
      stickyHeaderIndices={pinned ? [header ? 1 : 0] : undefined}
      onScroll={(event) => {
        list.paging.onScroll?.(event);
        hideTabs(event);
        onScrolled?.(event.nativeEvent.contentOffset.y);
      }}
      scrollEventThrottle={16}
      initialNumToRender={5}
      maxToRenderPerBatch={5}
      windowSize={9}
      onRefresh={list.reload}
      refreshing={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
      ListHeaderComponent={header ? <View style={styles.top}>{header}</View> : undefined}
      ListFooterComponent={
        <>
          {isLoading && (!data || list.hasMore) && skeleton(!data)}
          {hasFailed && !isLoading && (
            <LoadFailed
              text={data ? localize('activity.couldNotLoadMore') : undefined}
              onRetry={data ? list.more : list.reload}
            />
          )}
          {!!data && !items.length && empty}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  top: { paddingBottom: RfH(6) },
  page: { paddingHorizontal: RfW(16), paddingBottom: RfH(90), flexGrow: 1 },
  pinned: { backgroundColor: colors.pageBackground, paddingVertical: RfH(6), marginBottom: RfH(6) },
});
