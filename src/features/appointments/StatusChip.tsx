import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { fonts, getColorWithOpacity, RfW, tones } from '@/foundation/theme';

const STATES = {
  checkedIn: { text: 'appointment.checkedIn', icon: 'check', color: tones.good },
  overdue: { text: 'common.overdue', icon: 'clock', color: tones.danger },
} satisfies Record<string, { text: string; icon: IconName; color: string }>;

/** How a visit stands, in a word and a colour. */
export function StatusChip({ state }: { state: keyof typeof STATES }) {
  const { text, icon, color } = STATES[state];
  return (
    <View style={[styles.chip, { backgroundColor: getColorWithOpacity(color, 0.1) }]}>
      <Icon name={icon} size={14} color={color} strokeWidth={2.2} />
      <CustomText {...type.caption} fontFamily={fonts.fontMedium} color={color}>
        {localize(text)}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 24,
    paddingHorizontal: RfW(8),
    borderRadius: 12,
  },
});
