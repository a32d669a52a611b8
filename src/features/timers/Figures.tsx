import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/CustomText';
import { secondsToMinuteshr } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfW, responsiveFontSize, tones } from '@/foundation/theme';

/** Hours, minutes and seconds, large enough to read across a dark room. */
export function Figures({ seconds }: { seconds: number }) {
  const { totalHours, totalMinutes, totalSeconds } = secondsToMinuteshr(seconds);
  const figures = [
    [totalHours, 'sleep.hr'],
    [totalMinutes, 'pumping.min'],
    [totalSeconds, 'pumping.sec'],
  ] as const;
  return (
    <View role="timer" accessible style={styles.row}>
      {figures.map(([figure, unit], place) => (
        <View key={unit} style={styles.row}>
          {place > 0 && (
            <CustomText {...number} color={tones.faint} fontFamily={fonts.fontRegular} aria-hidden>
              :
            </CustomText>
          )}
          <View style={styles.part}>
            <CustomText {...number} maxFontSizeMultiplier={1.2} style={styles.figure}>
              {figure}
            </CustomText>
            <CustomText {...type.quiet}>{localize(unit)}</CustomText>
          </View>
        </View>
      ))}
    </View>
  );
}

const number = { fontSize: responsiveFontSize(52), fontFamily: fonts.fontSemibold, color: colors.secondary };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: RfW(10) },
  part: { alignItems: 'center', minWidth: RfW(72) },
  figure: { fontVariant: ['tabular-nums'] },
});
