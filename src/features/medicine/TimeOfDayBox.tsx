import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { Card } from '@/components/layout/Card';
import { Separator } from '@/components/layout/FormRows';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { optionText } from '@/features/activities/options';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatTimeText } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { cityOf, hasSameClock, ownTimezone, timeHere } from '@/foundation/timezones';
import { doseAmount } from './forms';
import { timeOfDayList } from './options';
import type { DoseRow } from './planForm';

interface TimeOfDayBoxProps {
  rows: DoseRow[];
  /** Of the medicine. */
  form?: string;
  /** Whose clocks the times follow, where they are to be read on the device's. */
  zone?: string;
  /** Without these it only shows them. */
  onTime?: (row: DoseRow) => void;
  onAmount?: (row: DoseRow) => void;
  onDelete?: (row: DoseRow) => void;
  onAdd?: () => void;
}

/** The day's list has the moment of a dose by the clock of the device: its plan says the same, and why. */
function timeText(time: string, pattern: string, zone: string | undefined) {
  const planned = formatTimeText(time, pattern);
  if (!zone || hasSameClock(zone, ownTimezone())) return planned;
  return localize('medicine.timeHereAndThere', {
    here: formatTimeText(timeHere(time, zone), pattern),
    there: planned,
    zone: cityOf(zone),
  });
}

/** The doses of a day: when, and how much. */
export function TimeOfDayBox({ rows, form, zone, onTime, onAmount, onDelete, onAdd }: TimeOfDayBoxProps) {
  const pattern = useSelector(timePatternSelector);
  return (
    <Card style={styles.card}>
      {rows.map((row, at) => {
        const slot = optionText(timeOfDayList, row.timeOfDay) ?? '';
        const time = timeText(row.time, pattern, zone);
        const amount = row.amount ? doseAmount({ ...row, amount: Number(row.amount) }, form) : '';
        const words = (
          <View style={styles.words}>
            <CustomText {...type.value}>{slot}</CustomText>
            <CustomText {...type.quiet}>{time}</CustomText>
          </View>
        );
        return (
          <View key={`${row.timeOfDay} ${row.time}`}>
            {at > 0 && <Separator />}
            <View style={styles.row}>
              {onDelete && rows.length > 1 && (
                <Touch
                  label={`${localize('common.delete')}: ${slot}, ${time}`}
                  onPress={() => onDelete(row)}
                  style={styles.icon}
                >
                  <Icon name="circle-minus" size={22} color={tones.danger} />
                </Touch>
              )}
              {onTime ? (
                <Touch label={`${slot}, ${time}`} onPress={() => onTime(row)} style={styles.time}>
                  {words}
                  <Icon name="chevron-down" size={16} color={tones.quiet} />
                </Touch>
              ) : (
                words
              )}
              {onAmount ? (
                <Touch
                  label={`${localize('label.amount')}: ${amount || localize('medicine.notSet')}`}
                  onPress={() => onAmount(row)}
                  style={[styles.amount, !amount && styles.missing]}
                >
                  <CustomText {...type.link}>{amount || localize('medicine.howMuch')}</CustomText>
                </Touch>
              ) : (
                <CustomText {...type.value}>{amount}</CustomText>
              )}
            </View>
          </View>
        );
      })}
      {onAdd && (
        <>
          <Separator />
          <Touch onPress={onAdd} style={styles.add}>
            <Icon name="circle-plus" size={22} color={tones.good} />
            <CustomText {...type.value} color={tones.good}>
              {localize('medicine.addATime')}
            </CustomText>
          </Touch>
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: RfH(4) },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: RfW(8),
    minHeight: RfH(68),
  },
  icon: { width: 44, height: 44, marginLeft: -10, alignItems: 'center', justifyContent: 'center' },
  time: {
    flex: 1,
    minWidth: 130 * LETTER_SCALE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(6),
    minHeight: 44,
  },
  words: { flexGrow: 1, flexShrink: 1, gap: 2 },
  amount: {
    minWidth: RfW(78),
    minHeight: 44,
    paddingHorizontal: RfW(14),
    borderRadius: RfH(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.tint,
  },
  missing: { backgroundColor: colors.white, borderWidth: 1.5, borderStyle: 'dashed', borderColor: colors.primary },
  add: { flexDirection: 'row', alignItems: 'center', gap: RfW(14), minHeight: RfH(56) },
});
