import { StyleSheet, View } from 'react-native';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { CustomText, type } from '../words/CustomText';

interface RadioCardProps {
  title: string;
  subTitle: string;
  isSelected: boolean;
  onPress: () => void;
}

/** One of a few answers, with a line that explains it. */
export const ListCardWithRadioButtonComponent = ({ title, subTitle, isSelected, onPress }: RadioCardProps) => (
  <Touch role="radio" aria-checked={isSelected} onPress={onPress} style={[styles.card, isSelected && styles.on]}>
    <View style={[styles.ring, isSelected && styles.ringOn]} />
    <View style={styles.texts}>
      <CustomText {...type.value}>{title}</CustomText>
      <CustomText {...type.quiet}>{subTitle}</CustomText>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(14),
    padding: RfW(16),
    backgroundColor: colors.white,
    borderRadius: RfH(16),
    borderWidth: 1,
    borderColor: tones.fieldEdge,
  },
  on: { borderColor: colors.primary, backgroundColor: tones.tint },
  ring: { width: 20, height: 20, borderRadius: 10, borderWidth: 2, borderColor: tones.faint },
  ringOn: { borderWidth: 6, borderColor: colors.primary },
  texts: { flex: 1, gap: 2 },
});
