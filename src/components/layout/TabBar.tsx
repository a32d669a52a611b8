import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, SCREEN_WIDTH, SHARE, tones } from '@/foundation/theme';
import { letterSize } from '@/platform/letters';
import { Touch } from '../buttons/Touch';
import { CustomText, type } from '../words/CustomText';

interface TabBarProps<Id extends string> {
  /** The title is a key, or stands as it is. */
  tabList: readonly { id: Id; title: string }[];
  selectedTab: Id;
  onPress: (id: Id) => void;
}

const MOST_IN_A_ROW = 4;
/** A tab with less room would break its word. */
const NARROWEST = 78;

/** Parts of one page, of which one shows. For an answer take `Choices`. */
export function TabBar<Id extends string>({ tabList, selectedTab, onPress }: TabBarProps<Id>) {
  const strip = useRef<ScrollView>(null);
  const starts = useRef<Record<string, number>>({});
  const scrolls = tabList.length > MOST_IN_A_ROW;
  // Two by two: nobody looks for a tab beyond the edge.
  const isTight = tabList.length === MOST_IN_A_ROW && SCREEN_WIDTH / MOST_IN_A_ROW / letterSize < NARROWEST;

  // After each drawing: the strip comes back to its tab when the content below has changed.
  useEffect(() => {
    const x = starts.current[selectedTab];
    if (!scrolls || x === undefined) return;
    const later = setTimeout(() => strip.current?.scrollTo({ x, animated: true }), 1000);
    return () => clearTimeout(later);
  });

  const tabs = tabList.map(({ id, title }) => {
    const on = id === selectedTab;
    return (
      <Touch
        key={id}
        role="tab"
        aria-selected={on}
        onPress={() => onPress(id)}
        onLayout={({ nativeEvent }) => {
          starts.current[id] = nativeEvent.layout.x;
        }}
        style={[styles.tab, scrolls ? styles.wide : styles.shared, isTight && styles.half, on && styles.on]}
      >
        <CustomText
          {...type.quiet}
          fontFamily={on ? fonts.fontMedium : fonts.fontRegular}
          color={on ? colors.primary : tones.quiet}
          style={styles.title}
        >
          {capitalizeFirstLetter(localize(title))}
        </CustomText>
      </Touch>
    );
  });
  return (
    <View role="tablist" style={styles.bar}>
      {scrolls ? (
        <ScrollView
          ref={strip}
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {tabs}
        </ScrollView>
      ) : (
        <View style={[styles.row, styles.wrapped]}>{tabs}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: tones.trough, borderRadius: RfH(12), padding: 2, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 2, flexGrow: 1 },
  tab: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: RfH(6),
    borderRadius: RfH(10),
  },
  wrapped: { flexWrap: 'wrap' },
  shared: { ...SHARE, paddingHorizontal: RfW(4) },
  half: { flexBasis: '40%' },
  wide: { paddingHorizontal: RfW(20) },
  on: { backgroundColor: colors.white, boxShadow: '0 1px 3px rgba(48, 49, 54, 0.14)' },
  title: { textAlign: 'center', maxWidth: '100%' },
});
