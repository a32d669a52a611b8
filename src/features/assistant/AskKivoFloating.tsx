import { Animated, StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, tones } from '@/foundation/theme';
import { openAssistant } from './open';

const SIZE = 56;
const WIDE = 140;
/** It narrows while the page is scrolled from here to there. */
const SCROLLED = [20, 100];

/** Floats in the corner that the other buttons leave free, and gives way to what is read. */
export function AskKivoFloating({ scrollY }: { scrollY: Animated.Value }) {
  const width = scrollY.interpolate({ inputRange: SCROLLED, outputRange: [WIDE, SIZE], extrapolate: 'clamp' });
  const opacity = scrollY.interpolate({ inputRange: SCROLLED, outputRange: [1, 0], extrapolate: 'clamp' });
  return (
    <Animated.View style={[styles.place, { width }]}>
      <Touch label={localize('askKivo.askKivo')} onPress={openAssistant} style={styles.button}>
        <Icon name="sparkles" size={24} color={colors.primary} />
        <Animated.View style={{ opacity }}>
          <CustomText {...type.link} fontFamily={fonts.fontSemibold} numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {localize('askKivo.askKivo')}
          </CustomText>
        </Animated.View>
      </Touch>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    zIndex: 10,
    bottom: RfH(20),
    left: RfW(16),
    height: SIZE,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: tones.ring,
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), height: SIZE - 2, width: WIDE, paddingLeft: 15 },
});
