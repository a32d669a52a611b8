import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { HighFeverContentModal } from './HighFeverContentModal';
import { isNewborn } from './reading';

/** Warns of a high fever, and leads to what can be done about it. */
export function TemperatureAlertCard({ baby }: { baby: Baby }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.card}>
      <CustomImage image={images.fever} width={32} />
      <View style={styles.words}>
        <View role="alert">
          <CustomText {...type.section} fontSize={responsiveFontSize(16)}>
            {localize('label.temperatureIsHigh', { babyName: baby.firstName })}
          </CustomText>
          <CustomText {...type.quiet} color={colors.secondary}>
            {localize(isNewborn(baby) ? 'temperature.newborn' : 'label.babyTempHighConsultDoctor')}
          </CustomText>
        </View>
        <Touch onPress={() => setOpen(true)} style={styles.link}>
          <CustomText {...type.link} fontFamily={fonts.fontMedium} style={styles.linkText}>
            {localize('temperature.whatToDo')}
          </CustomText>
          <Icon name="chevron-right" size={18} color={colors.primary} />
        </Touch>
      </View>
      <HighFeverContentModal visible={isOpen} onClose={() => setOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: RfW(12),
    paddingHorizontal: RfW(14),
    paddingTop: RfH(14),
    paddingBottom: RfH(4),
    borderRadius: RfH(16),
    backgroundColor: getColorWithOpacity(colors.salmonPink, 0.16),
  },
  words: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  linkText: { flexShrink: 1 },
});
