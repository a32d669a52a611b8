import { memo, type ReactNode, type Ref } from 'react';
import { FlatList, type FlatListProps, RefreshControl, View } from 'react-native';
import { colors } from '@/foundation/theme';

interface VirtualizedListProps
  extends Pick<FlatListProps<never>, 'onScroll' | 'scrollEnabled' | 'contentContainerStyle'> {
  children?: ReactNode;
  /** For scrolling by program. */
  listref?: Ref<FlatList<never>>;
  onRefresh?: () => void;
  isRefreshing?: boolean;
}

/** A page that scrolls as one list, so that lists may stand inside it. */
export const VirtualizedList = memo(function VirtualizedList({
  children,
  listref,
  onRefresh,
  isRefreshing = false,
  ...rest
}: VirtualizedListProps) {
  return (
    <FlatList
      {...rest}
      ref={listref}
      data={[]}
      renderItem={null}
      ListHeaderComponent={<View>{children}</View>}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      refreshControl={
        onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} tintColor={colors.primary} />
      }
    />
  );
});
