import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { LAST_MONTH } from './teeth';

interface MonthScrollerProps {
  /** Of age; 0 stands for all of them. */
  month: number;
  onPressTab: (month: number) => void;
}

export const monthName = (month: number) =>
  month ? localize('teething.month', { month }) : localize('helpCenter.All');

/** Up to which month of age to look back or ahead. */
export function MonthScroller({ month, onPressTab }: MonthScrollerProps) {
  const strip = useRef<ScrollView>(null);
  const starts = useRef<number[]>([]);
  function press(at: number) {
    onPressTab(at);
    strip.current?.scrollTo({ x: starts.current[at]! - SCREEN_WIDTH / 3, animated: true }); // its neighbours stay in sight
  }
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      aria-label={localize('teething.upTo')}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {Array.from({ length: LAST_MONTH + 1 }, (_, at) => (
        <Touch
          key={at}
          role="radio"
          aria-checked={at === month}
          onPress={() => press(at)}
          onLayout={({ nativeEvent }) => {
            starts.current[at] = nativeEvent.layout.x;
          }}
          style={[styles.pill, at === month && styles.on]}
        >
          <CustomText
            {...type.quiet}
            fontFamily={at === month ? fonts.fontMedium : fonts.fontRegular}
            color={at === month ? colors.white : colors.secondary}
          >
            {monthName(at)}
          </CustomText>
        </Touch>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -RfW(16), flexGrow: 0 }, // to the edges of the screen
  row: { gap: RfW(8), paddingHorizontal: RfW(16), paddingVertical: 3 },
  pill: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: RfW(16),
    paddingVertical: RfH(8),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    backgroundColor: colors.white,
  },
  on: { backgroundColor: colors.secondary, borderColor: colors.secondary },
});
