import { useEffect, useRef } from 'react';
import { PixelRatio, ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { CustomText, type } from '../words/CustomText';

export interface TabItem {
  id: string | number;
  title: string;
  translationKey?: string;
}

interface TabBarProps {
  tabList: readonly TabItem[];
  selectedTab?: TabItem['id'] | null;
  /** Gets the title as it stands in the list, not its translation. */
  onPress: (id: any, title: string) => void;
  /** Scrolls sideways, as more than four tabs always do. */
  renderInFlatlist?: boolean;
  bounces?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  activeTabContainer?: StyleProp<ViewStyle>;
  inActiveTabContainer?: StyleProp<ViewStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const MOST_IN_A_ROW = 4;
/** A tab with less room would break its word. */
const NARROWEST = 78;

export function TabBar({
  tabList,
  selectedTab,
  onPress,
  renderInFlatlist = false,
  bounces = true,
  containerStyle,
  activeTabContainer,
  inActiveTabContainer,
  activeTextStyle,
  textStyle,
}: TabBarProps) {
  const strip = useRef<ScrollView>(null);
  const starts = useRef<Record<string, number>>({});
  const room = SCREEN_WIDTH / tabList.length / PixelRatio.getFontScale();
  const scrolls = renderInFlatlist || tabList.length > MOST_IN_A_ROW || room < NARROWEST;
  const isOn = (id: TabItem['id']) => !!selectedTab && id === selectedTab;

  // After each drawing: the strip comes back to its tab when the content below has changed.
  useEffect(() => {
    const x = selectedTab ? starts.current[selectedTab] : undefined;
    if (!scrolls || x === undefined) return;
    const later = setTimeout(() => strip.current?.scrollTo({ x, animated: true }), 1000);
    return () => clearTimeout(later);
  });

  const tabs = tabList.map((tab) => {
    const on = isOn(tab.id);
    return (
      <Touch
        key={tab.id}
        role="tab"
        aria-selected={on}
        onPress={() => onPress(tab.id, tab.title)}
        onLayout={({ nativeEvent }) => {
          starts.current[tab.id] = nativeEvent.layout.x;
        }}
        style={[
          styles.tab,
          scrolls ? styles.wide : styles.shared,
          on && styles.on,
          on ? activeTabContainer : inActiveTabContainer,
        ]}
      >
        <CustomText
          {...type.quiet}
          fontFamily={on ? fonts.fontMedium : fonts.fontRegular}
          color={on ? colors.primary : tones.quiet}
          style={[styles.title, on ? (activeTextStyle ?? textStyle) : textStyle]}
        >
          {capitalizeFirstLetter(localize(tab.translationKey || tab.title))}
        </CustomText>
      </Touch>
    );
  });
  return (
    <View role="tablist" style={[styles.bar, containerStyle]}>
      {scrolls ? (
        <ScrollView
          ref={strip}
          horizontal
          bounces={bounces}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {tabs}
        </ScrollView>
      ) : (
        <View style={styles.row}>{tabs}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: tones.trough, borderRadius: RfH(12), padding: 3, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 2, flexGrow: 1 },
  tab: {
    minHeight: RfH(40),
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: RfH(6),
    borderRadius: RfH(10),
  },
  shared: { flex: 1, paddingHorizontal: RfW(4) },
  wide: { paddingHorizontal: RfW(20) },
  on: { backgroundColor: colors.white, boxShadow: '0 1px 3px rgba(48, 49, 54, 0.14)' },
  title: { textAlign: 'center', maxWidth: '100%' },
});
