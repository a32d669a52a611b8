import dayjs from 'dayjs';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatDate } from '@/foundation/dates';
import { colors, fonts, RfH } from '@/foundation/theme';
import { onKeys } from '../buttons/keys';
import { Touch } from '../buttons/Touch';
import { CustomText, type } from '../words/CustomText';
import { type Bounds, daysFrom, isWithin, keyOf, weekStart } from './calendarDays';
import { MonthGrid } from './MonthGrid';

interface CustomWeekAndMonthCalenderProps extends Bounds {
  /** The days of a week in a row, or those of a month. Days are those of the phone: "2026-12-22". */
  calenderViewType?: 'week' | 'month';
  /** Any day of the week or month to show. */
  shown: string;
  /** A finger or a key turned to another week or month. */
  onShow: (day: string) => void;
  selectedDate?: string;
  onPressDate: (day: string) => void;
  /** Have a dot. */
  markedDates?: readonly string[];
  /** 0 for Sunday. */
  firstDay?: number;
  style?: StyleProp<ViewStyle>;
}

/** Days to choose one from. The title and the arrows are the screen's own. */
export function CustomWeekAndMonthCalender({
  calenderViewType = 'week',
  shown,
  onShow,
  selectedDate,
  onPressDate,
  markedDates,
  firstDay = 0,
  style,
  ...bounds
}: CustomWeekAndMonthCalenderProps) {
  const turn = (by: 1 | -1) => onShow(keyOf(dayjs(shown).add(by, calenderViewType)));
  const isMarked = (day: string) => markedDates?.includes(day) === true;
  return (
    <Swiped onSwipe={turn} style={style}>
      {calenderViewType === 'week' ? (
        <View
          style={styles.week}
          role="radiogroup"
          aria-label={formatDate(shown, 'MMMM YYYY')}
          {...onKeys({ PageUp: () => turn(-1), PageDown: () => turn(1) })}
        >
          {daysFrom(weekStart(shown, firstDay), 7).map((date) => {
            const day = keyOf(date);
            const on = day === selectedDate;
            const allowed = isWithin(date, bounds);
            return (
              <Touch
                key={day}
                role="radio"
                aria-checked={on}
                label={formatDate(date, 'dddd, D MMMM YYYY')}
                disabled={!allowed}
                onPress={() => onPressDate(day)}
                style={[styles.day, !allowed && styles.off]}
              >
                <CustomText {...type.caption}>{formatDate(date, 'ddd')}</CustomText>
                <View style={[styles.number, on && styles.on]}>
                  <CustomText
                    {...type.value}
                    fontFamily={fonts.fontMedium}
                    color={on ? colors.white : colors.secondary}
                  >
                    {date.date()}
                  </CustomText>
                </View>
                {markedDates && <View style={[styles.dot, isMarked(day) && styles.marked]} />}
              </Touch>
            );
          })}
        </View>
      ) : (
        <MonthGrid
          {...bounds}
          month={shown}
          onMonth={(month) => onShow(keyOf(month))}
          selected={selectedDate}
          onDay={(day) => onPressDate(keyOf(day))}
          firstDay={firstDay}
          isMarked={isMarked}
        />
      )}
    </Swiped>
  );
}

const SWIPE = 40;

interface SwipedProps {
  /** 1 for the next page, -1 for the one before. */
  onSwipe: (by: 1 | -1) => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

function Swiped({ onSwipe, children, style }: SwipedProps) {
  const turn = useRef(onSwipe);
  useEffect(() => {
    turn.current = onSwipe;
  });
  const [pan] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) > SWIPE) turn.current(dx < 0 ? 1 : -1);
      },
    }),
  );
  return (
    <View {...pan.panHandlers} style={style}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  day: { flex: 1, minHeight: RfH(72), alignItems: 'center', justifyContent: 'center', gap: 4 },
  off: { opacity: 0.3 },
  number: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  on: { backgroundColor: colors.secondary },
  dot: { width: 5, height: 5, borderRadius: 3 },
  marked: { backgroundColor: colors.primary },
});
