import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touch } from '@/components/buttons/Touch';
import { useReducedMotion } from '@/components/motion';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize } from '@/foundation/theme';

interface StepStripProps {
  count: number;
  at: number;
  onPress: (at: number) => void;
}

const EDGE = Math.max(44, RfW(54));
const GAP = RfW(12);

/** All steps by their numbers; the one that is open stays in sight. */
export function StepStrip({ count, at, onPress }: StepStripProps) {
  const insets = useSafeAreaInsets();
  const strip = useRef<ScrollView>(null);
  const animated = !useReducedMotion();
  const comeIntoSight = () => strip.current?.scrollTo({ x: Math.max(0, (at - 2) * (EDGE + GAP)), animated });
  useEffect(comeIntoSight, [at]);
  return (
    <View style={[styles.bar, { paddingBottom: insets.bottom + RfH(18) }]}>
      <CustomText {...type.quiet} color={colors.white} style={styles.hint}>
        {localize(at === count - 1 ? 'recipes.tapLeftEdges' : 'recipes.tapRightEdges')}
      </CustomText>
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        aria-label={localize('recipes.instructions')}
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={comeIntoSight}
        contentContainerStyle={styles.row}
      >
        {Array.from({ length: count }, (_, index) => (
          <Touch
            key={index}
            role="tab"
            label={localize('recipes.step', { step: index + 1 })}
            aria-selected={index === at}
            onPress={() => onPress(index)}
            style={[styles.number, index === at && styles.open]}
          >
            <CustomText
              fontSize={responsiveFontSize(17)}
              fontFamily={fonts.fontSemibold}
              color={index === at ? colors.jetBlack : colors.white}
              maxFontSizeMultiplier={1.4}
            >
              {String(index + 1).padStart(2, '0')}
            </CustomText>
          </Touch>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: RfH(12), paddingTop: RfH(12), backgroundColor: colors.secondary },
  hint: { textAlign: 'center', paddingHorizontal: RfW(16) },
  row: { flexGrow: 1, justifyContent: 'center', gap: GAP, paddingHorizontal: RfW(16) },
  number: {
    width: EDGE,
    height: EDGE,
    borderRadius: RfH(14),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getColorWithOpacity(colors.white, 0.14),
  },
  open: { backgroundColor: colors.orange },
});
