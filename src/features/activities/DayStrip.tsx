import dayjs from 'dayjs';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { type CalendarOperations, CustomWeekAndMonthCalender } from '@/components/dates/CustomWeekAndMonthCalender';
import { keyOf } from '@/components/dates/calendarDays';
import { useToday } from '@/components/dates/useToday';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';

/** One day, or the whole week while none is chosen. */
export interface Days {
  day?: string;
  week: [first: string, last: string];
}

interface DayStripProps {
  days: Days;
  onChange: (days: Days) => void;
}

/** A week to choose a day from; a second tap on the day takes the choice back. */
export function DayStrip({ days, onChange }: DayStripProps) {
  const today = useToday();
  const strip = useRef<CalendarOperations>(null);
  const { day, week } = days;
  const turn = (by: 1 | -1) => {
    if (day) onChange({ ...days, day: keyOf(dayjs(day).add(by, 'week')) });
    else if (by > 0) strip.current?.handleNextWeek();
    else strip.current?.handlePreviousWeek();
  };
  return (
    <View>
      <View style={styles.header}>
        <CustomText {...type.value} style={styles.month}>
          {formatDate(day ?? week[0], 'MMMM YYYY')}
        </CustomText>
        {day !== today && (
          <Touch onPress={() => onChange({ ...days, day: today })} style={styles.button}>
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
        ref={strip}
        calenderViewType="date"
        isWeekMode
        selectedDate={day ?? ''}
        onPressDate={({ dateString }) => onChange({ ...days, day: dateString === day ? undefined : dateString })}
        onWeekChangedInCalender={(first, last) => onChange({ ...days, week: [first, last] })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: RfW(4), minHeight: RfH(44) },
  month: { flex: 1 },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
