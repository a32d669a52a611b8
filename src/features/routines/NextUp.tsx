import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatDate, timeUntil } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW, responsiveFontSize, SCREEN_WIDTH } from '@/foundation/theme';
import type { Planned } from './routine';

interface NextUpProps {
  planned: Planned;
  now: Date;
  onLog: () => void;
}

/** What the family gets ready for. */
export function NextUp({ planned: { item, at }, now, onLog }: NextUpProps) {
  const pattern = useSelector(timePatternSelector);
  const what = localize('babySchedule.titleAt', { title: item.title, time: formatDate(at, pattern) });
  return (
    <View style={styles.card}>
      <View style={styles.words}>
        <CustomText {...type.quiet} color={colors.white}>
          {localize('label.nextupin', { time: timeUntil(at, now) })}
        </CustomText>
        <CustomText {...type.section} color={colors.white} fontSize={responsiveFontSize(22)}>
          {what}
        </CustomText>
      </View>
      <RoundedButton
        look="outline"
        title={localize('babySchedule.log')}
        label={`${localize('babySchedule.log')}: ${what}`}
        left={<Icon name="plus" size={18} color={colors.secondary} />}
        onPress={onLog}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: RfW(12),
    padding: RfW(16),
    borderRadius: RfH(16),
    backgroundColor: colors.dusk,
  },
  words: { flex: 1, minWidth: Math.min(150 * LETTER_SCALE, SCREEN_WIDTH - RfW(64)), gap: 2 },
  button: { minHeight: 46, borderRadius: 23, borderColor: 'transparent' },
});
