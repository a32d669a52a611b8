import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomWeekAndMonthCalender } from '@/components/dates/CustomWeekAndMonthCalender';
import { keyOf } from '@/components/dates/calendarDays';
import { useToday } from '@/components/dates/useToday';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';

/** A day, or the whole week around it. */
export interface Days {
  day: string;
  isWeek?: boolean;
}

interface DayStripProps {
  days: Days;
  onChange: (days: Days) => void;
}

/** A week to choose a day from; a second tap on the day takes the choice back. */
export function DayStrip({ days, onChange }: DayStripProps) {
  const { day, isWeek } = days;
  const isToday = day === useToday() && !isWeek;
  const show = (next: string) => onChange({ ...days, day: next });
  const turn = (by: 1 | -1) => show(keyOf(dayjs(day).add(by, 'week')));
  return (
    <View>
      <View style={styles.header}>
        <CustomText {...type.value} style={styles.month}>
          {formatDate(day, 'MMMM YYYY')}
        </CustomText>
        {!isToday && (
          <Touch onPress={() => onChange({ day: keyOf() })} style={styles.button}>
            <CustomText {...type.link}>{localize('common.today')}</CustomText>
          </Touch>
        )}
        <Touch label={localize('activity.previousWeek')} onPress={() => turn(-1)} style={styles.button}>
          <Icon name="chevron-left" size={20} color={colors.primary} />
        </Touch>
        <Touch label={localize('activity.nextWeek')} onPress={() => turn(1)} style={styles.button}>
          <Icon name="chevron-right" size={20} color={colors.primary} />
        </Touch>
      </View>
      <CustomWeekAndMonthCalender
        shown={day}
        onShow={show}
        selectedDate={isWeek ? undefined : day}
        onPressDate={(next) => onChange({ day: next, isWeek: next === day && !isWeek })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: RfW(4), minHeight: RfH(44) },
  month: { flex: 1 },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
