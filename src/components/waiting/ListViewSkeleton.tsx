import { memo } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { Bones } from './Bones';

interface ListViewSkeletonProps {
  loading?: boolean;
  color?: string;
  isShowHeader?: boolean;
  listViewLength?: number;
  isHorizontalSkeleton?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** The grey box of a card: also a single bone of any size. */
  skeletonLayoutStyle?: ViewStyle;
  itemContainer?: StyleProp<ViewStyle>;
}

/** Grey cards while a list loads. */
export const ListViewSkeleton = memo(function ListViewSkeleton({
  loading = false,
  color = tones.bone,
  isShowHeader = false,
  listViewLength = 1,
  isHorizontalSkeleton = false,
  containerStyle,
  skeletonLayoutStyle,
  itemContainer,
}: ListViewSkeletonProps) {
  if (!loading) return null;
  const card = { width: SCREEN_WIDTH - RfW(32), height: RfH(123), borderRadius: RfH(16), ...skeletonLayoutStyle };
  const cards = Array.from({ length: listViewLength }, (_, index) => (
    <View key={index} style={[styles.item, itemContainer]}>
      <Bones bones={[card]} boneColor={color} />
    </View>
  ));
  return (
    <View style={[styles.frame, containerStyle]}>
      {isShowHeader && (
        <Bones
          boneColor={color}
          style={styles.header}
          bones={[
            { width: 154, height: 25 },
            { width: 46, height: 20 },
          ]}
        />
      )}
      {isHorizontalSkeleton ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {cards}
        </ScrollView>
      ) : (
        cards
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { marginHorizontal: RfW(16) },
  header: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', marginBottom: RfH(15) },
  item: { alignItems: 'flex-end', marginBottom: RfH(15) },
  row: { gap: RfW(12) },
});
