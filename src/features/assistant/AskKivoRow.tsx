import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, HAS_LARGE_LETTERS, LETTER_SCALE, RfW, tones } from '@/foundation/theme';
import { openAssistant } from './open';

/** Looks like the field that it leads to. Where there is no room for the question, the name stands alone. */
export const AskKivoRow = () => (
  <Touch label={localize('askKivo.askKivo')} onPress={openAssistant} style={styles.row}>
    <View style={[styles.line, styles.name]}>
      <Icon name="sparkles" size={20} color={colors.primary} />
      <CustomText {...type.link} fontFamily={fonts.fontSemibold}>
        {localize('askKivo.askKivo')}
      </CustomText>
    </View>
    {!HAS_LARGE_LETTERS && (
      <View style={[styles.line, styles.question]}>
        <CustomText {...type.quiet}>{localize('askKivo.howCanIAssistYouToday')}</CustomText>
      </View>
    )}
  </Touch>
);

const HEIGHT = HAS_LARGE_LETTERS ? 56 : 52 * LETTER_SCALE;

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: RfW(10),
    height: HEIGHT,
    paddingHorizontal: RfW(16),
    borderRadius: HEIGHT / 2,
    boxShadow: `inset 0 0 0 1px ${tones.edge}`,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  line: { flexDirection: 'row', alignItems: 'center', height: HEIGHT },
  name: { gap: RfW(10) },
  question: { flex: 1, minWidth: 100 * LETTER_SCALE },
});
