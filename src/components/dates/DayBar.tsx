import type { Day } from '@contract/types';
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { type Bounds, clamped, isWithin, keyOf, weekStart } from './calendarDays';
import { DateTimePicker } from './DateTimePicker';
import { useToday } from './useToday';
import { WeekStrip } from './WeekStrip';

interface DayBarProps {
  /** The one that is chosen: the week around it is in sight. */
  day: Day;
  onDay: (day: Day) => void;
  /** Have a dot. */
  marked?: readonly Day[];
  /** Days that can be chosen. */
  from?: string;
  to?: string;
}

/** "December 2026", or "Dec – Jan 2027" where a week belongs to both. */
function monthsOf(day: Day) {
  const first = weekStart(day);
  const last = first.add(6, 'day');
  return first.isSame(last, 'month')
    ? formatDate(first, 'MMMM YYYY')
    : `${formatDate(first, 'MMM')} – ${formatDate(last, 'MMM YYYY')}`;
}

/** The days of a week to choose one from, with the ways to any other day. */
export function DayBar({ day, onDay, marked, from, to }: DayBarProps) {
  const [isPicking, setPicking] = useState(false);
  const today = useToday();
  const bounds: Bounds = { from, to };
  const show = (next: Day) => onDay(keyOf(clamped(next, bounds)));
  const arrow = (by: 1 | -1) => {
    const week = dayjs(day).add(by, 'week');
    const hasDays = isWithin(by < 0 ? weekStart(week).add(6, 'day') : weekStart(week), bounds);
    return (
      <Touch
        label={localize(by < 0 ? 'common.previousWeek' : 'common.nextWeek')}
        disabled={!hasDays}
        onPress={() => show(keyOf(week))}
        style={[styles.button, !hasDays && styles.off]}
      >
        <Icon name={by < 0 ? 'chevron-left' : 'chevron-right'} size={20} color={colors.primary} />
      </Touch>
    );
  };
  return (
    <View>
      <View style={styles.header}>
        <View style={styles.months}>
          <Touch onPress={() => setPicking(true)} aria-expanded={isPicking} style={styles.month}>
            <CustomText {...type.value} style={styles.name}>
              {monthsOf(day)}
            </CustomText>
            <Icon name={isPicking ? 'chevron-up' : 'chevron-down'} size={18} color={tones.quiet} />
          </Touch>
        </View>
        {day !== today && (
          <Touch onPress={() => onDay(today)} style={styles.button}>
            <CustomText {...type.link}>{localize('common.today')}</CustomText>
          </Touch>
        )}
        {arrow(-1)}
        {arrow(1)}
      </View>
      <WeekStrip {...bounds} day={day} onDay={show} marked={marked} />
      <DateTimePicker
        modalOpen={isPicking}
        setOpen={setPicking}
        mode="date"
        date={day}
        setDate={(date) => onDay(keyOf(date))}
        minimumDate={from}
        maximumDate={to}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: RfW(4), minHeight: RfH(44) },
  months: { flex: 1, flexDirection: 'row' },
  month: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  name: { flexShrink: 1 },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.3 },
});
