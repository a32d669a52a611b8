import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/words/CustomText';
import { clockFigures } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfW, responsiveFontSize, SCREEN_WIDTH, tones } from '@/foundation/theme';

const UNITS = ['sleep.hr', 'pumping.min', 'pumping.sec'];

/** Minutes and seconds, after an hour hours too, large enough to read across a dark room. */
export function Figures({ seconds }: { seconds: number }) {
  const figures = clockFigures(seconds);
  const units = UNITS.slice(-figures.length);
  return (
    <View role="timer" accessible style={styles.row}>
      {figures.map((figure, place) => (
        <View key={units[place]} style={styles.row}>
          {place > 0 && (
            <CustomText {...number} color={tones.faint} fontFamily={fonts.fontRegular} aria-hidden>
              :
            </CustomText>
          )}
          <View style={styles.part}>
            <CustomText {...number} style={styles.figure}>
              {figure}
            </CustomText>
            <CustomText {...type.quiet}>{localize(units[place]!)}</CustomText>
          </View>
        </View>
      ))}
    </View>
  );
}

const SIZE = Math.min(responsiveFontSize(52), SCREEN_WIDTH * 0.135); // also fits a page that was zoomed in
const number = { fontSize: SIZE, maxFontSizeMultiplier: 1.2, fontFamily: fonts.fontSemibold, color: colors.secondary };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: RfW(10) },
  part: { alignItems: 'center', minWidth: SIZE * 1.38 },
  figure: { fontVariant: ['tabular-nums'] },
});
