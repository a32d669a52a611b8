import { StyleSheet, View } from 'react-native';
import { colors, fonts, getColorWithOpacity, RfW, tones } from '@/foundation/theme';
import { Icon, type IconName } from '../pictures/Icon';
import { CustomText, type } from './CustomText';

const LOOKS = {
  done: { icon: 'check', color: tones.good },
  due: { icon: 'clock', color: colors.primary },
  overdue: { icon: 'alarm-clock', color: tones.danger },
  waiting: { icon: 'clock', color: colors.pendingText },
  skipped: { icon: 'x', color: tones.quiet },
} satisfies Record<string, { icon: IconName; color: string }>;

export type Status = keyof typeof LOOKS;

interface StatusChipProps {
  status: Status;
  /** What that is called here: a medicine is taken, a visit is over. */
  text: string;
}

/** How something stands that was planned: never by its colour alone. Overdue is only what a child's health needs. */
export function StatusChip({ status, text }: StatusChipProps) {
  const { icon, color } = LOOKS[status];
  return (
    <View style={[styles.chip, { backgroundColor: getColorWithOpacity(color, 0.1) }]}>
      <Icon name={icon} size={14} color={color} strokeWidth={2.2} />
      <CustomText {...type.caption} fontFamily={fonts.fontMedium} color={color}>
        {text}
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
    paddingLeft: RfW(7),
    paddingRight: RfW(9),
    borderRadius: 12,
  },
});
