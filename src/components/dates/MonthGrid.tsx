import dayjs, { type ConfigType } from 'dayjs';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH } from '@/foundation/theme';
import { onKeys } from '../buttons/keys';
import { Touch } from '../buttons/Touch';
import { CustomText, type } from '../words/CustomText';
import { type Bounds, daysFrom, isWithin, keyOf, monthWeeks, weekStart } from './calendarDays';
import { useToday } from './useToday';

interface MonthGridProps extends Bounds {
  /** Any moment of the month to show. */
  month: ConfigType;
  onMonth: (month: Date) => void;
  selected?: ConfigType;
  onChange: (day: Date) => void;
  /** A day was pressed: the answer is complete. */
  onDay: () => void;
}

/** The days of a month. The arrow keys choose one after the other, in the months around as well. */
export function MonthGrid({ month, onMonth, selected, onChange, onDay, from, to }: MonthGridProps) {
  const today = useToday();
  const chosen = selected ? keyOf(selected) : undefined;
  const inMonth = (date: ConfigType) => !!date && dayjs(date).isSame(month, 'month');
  const [focus, setFocus] = useState<string>();
  const [cells] = useState(() => new Map<string, View>());
  // One day takes part in the order of the tab key: the one walked to, else the selected one, else today.
  const reachable = keyOf([focus, selected, today].find(inMonth) ?? dayjs(month).startOf('month'));

  useEffect(() => {
    if (focus) cells.get(focus)?.focus();
  }, [focus]);

  const walk = (count: number, unit: 'day' | 'month' = 'day') => {
    const next = dayjs(reachable).add(count, unit);
    if (!isWithin(next, { from, to })) return;
    if (!inMonth(next)) onMonth(next.toDate());
    setFocus(keyOf(next));
    onChange(next.toDate());
  };

  return (
    <View
      role="radiogroup"
      aria-label={formatDate(month, 'MMMM YYYY')}
      {...onKeys({
        ArrowLeft: () => walk(-1),
        ArrowRight: () => walk(1),
        ArrowUp: () => walk(-7),
        ArrowDown: () => walk(7),
        PageUp: () => walk(-1, 'month'),
        PageDown: () => walk(1, 'month'),
      })}
    >
      <View style={styles.week} aria-hidden>
        {daysFrom(weekStart(), 7).map((day) => (
          <CustomText key={day.day()} {...type.caption} style={styles.weekday}>
            {formatDate(day, 'dd')}
          </CustomText>
        ))}
      </View>
      {monthWeeks(month).map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((day, at) => {
            if (!day) return <View key={at} style={styles.place} />;
            const key = keyOf(day);
            const on = key === chosen;
            const allowed = isWithin(day, { from, to });
            return (
              <Touch
                key={at}
                ref={(cell) => {
                  if (cell) cells.set(key, cell);
                  return () => void cells.delete(key);
                }}
                role="radio"
                aria-checked={on}
                label={`${formatDate(day, 'dddd, D MMMM YYYY')}${key === today ? `, ${localize('common.today')}` : ''}`}
                disabled={!allowed}
                tabIndex={key === reachable ? 0 : -1}
                onPress={() => {
                  onChange(day.toDate());
                  onDay();
                }}
                style={styles.place}
              >
                <View style={[styles.day, key === today && styles.today, on && styles.on, !allowed && styles.off]}>
                  <CustomText
                    {...type.body}
                    fontFamily={on || key === today ? fonts.fontSemibold : fonts.fontRegular}
                    color={on ? colors.white : key === today ? colors.primary : colors.secondary}
                  >
                    {day.date()}
                  </CustomText>
                </View>
              </Touch>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  weekday: { flex: 1, textAlign: 'center', paddingVertical: RfH(6) },
  place: { flex: 1, alignItems: 'center', paddingVertical: 2, borderRadius: 14 },
  day: { width: '100%', maxWidth: 42, height: 42, borderRadius: 21, alignItems: 'center', justifyContent: 'center' },
  today: { backgroundColor: getColorWithOpacity(colors.primary, 0.1) },
  on: { backgroundColor: colors.primary },
  off: { opacity: 0.3 },
});
