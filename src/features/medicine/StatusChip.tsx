import { ACTIVITY_STATUS, type ActivityStatus } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, tones } from '@/foundation/theme';

type Look = { icon: IconName; color: string; text: string };

const LOOKS: Record<ActivityStatus | 'overdue', Look> = {
  [ACTIVITY_STATUS.PENDING]: { icon: 'clock', color: colors.primary, text: 'medicine.due' },
  [ACTIVITY_STATUS.COMPLETED]: { icon: 'check', color: tones.good, text: 'common.taken' },
  [ACTIVITY_STATUS.NOT_COMPLETE]: { icon: 'x', color: colors.secondary, text: 'common.skipped' },
  overdue: { icon: 'alarm-clock', color: tones.danger, text: 'common.overdue' },
};

/** How a dose stands, by a sign and a word: never by its colour alone. */
export function StatusChip({ status, text }: { status: keyof typeof LOOKS; text?: string }) {
  const { icon, color, text: usual } = LOOKS[status];
  return (
    <View style={[styles.chip, { backgroundColor: getColorWithOpacity(color, 0.1) }]}>
      <Icon name={icon} size={14} color={color} strokeWidth={2.2} />
      <CustomText {...type.caption} fontFamily={fonts.fontMedium} color={color}>
        {text ?? localize(usual)}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 26,
    paddingHorizontal: 10,
    borderRadius: 13,
  },
});
