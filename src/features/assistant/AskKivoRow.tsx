import { StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { openAssistant } from './open';

/** Stands in the page and not over it: whatever floats hides what somebody is about to press. */
export const AskKivoRow = () => (
  <Touch label={localize('askKivo.askKivo')} onPress={openAssistant} style={styles.row}>
    <Icon name="sparkles" size={20} color={colors.primary} />
    <CustomText {...type.link} fontFamily={fonts.fontSemibold}>
      {localize('askKivo.askKivo')}
    </CustomText>
    <CustomText {...type.quiet} style={styles.question}>
      {localize('askKivo.howCanIAssistYouToday')}
    </CustomText>
  </Touch>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: RfW(10),
    alignContent: 'center',
    minHeight: 48,
    paddingVertical: RfH(8),
    paddingHorizontal: RfW(16),
    borderRadius: 24,
    borderWidth: 1,
    borderColor: tones.edge,
    backgroundColor: colors.white,
  },
  question: { flex: 1, minWidth: 130 * LETTER_SCALE },
});
