import type { Day } from '@contract/types';
import dayjs from 'dayjs';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH } from '@/foundation/theme';
import { onKeys } from '../buttons/keys';
import { Touch } from '../buttons/Touch';
import { CustomText, type } from '../words/CustomText';
import { type Bounds, daysFrom, isWithin, keyOf, weekStart } from './calendarDays';

interface WeekStripProps extends Bounds {
  /** The chosen one: its week is in sight. Days are those of the phone. */
  day: Day;
  onDay: (day: Day) => void;
  /** Have a dot. */
  marked?: readonly Day[];
}

/** The days of a week to choose one from. The title and the arrows are the screen's own. */
export function WeekStrip({ day, onDay, marked, ...bounds }: WeekStripProps) {
  const turn = (by: 1 | -1) => onDay(keyOf(dayjs(day).add(by, 'week')));
  return (
    <Swiped onSwipe={turn}>
      <View
        style={styles.week}
        role="radiogroup"
        aria-label={formatDate(day, 'MMMM YYYY')}
        {...onKeys({ PageUp: () => turn(-1), PageDown: () => turn(1) })}
      >
        {daysFrom(weekStart(day), 7).map((date) => {
          const key = keyOf(date);
          const on = key === day;
          const isMarked = marked?.includes(key);
          const name = formatDate(date, 'dddd, D MMMM YYYY');
          const allowed = isWithin(date, bounds);
          return (
            <Touch
              key={key}
              role="radio"
              aria-checked={on}
              label={isMarked ? localize('calendar.marked', { day: name }) : name}
              disabled={!allowed}
              onPress={() => onDay(key)}
              style={[styles.day, !allowed && styles.off]}
            >
              <CustomText {...type.caption} maxFontSizeMultiplier={1.5}>
                {formatDate(date, 'ddd')}
              </CustomText>
              <View style={[styles.number, on && styles.on]}>
                <CustomText {...type.value} color={on ? colors.white : colors.secondary} maxFontSizeMultiplier={1.5}>
                  {date.date()}
                </CustomText>
              </View>
              {marked && <View style={[styles.dot, isMarked && styles.marked]} />}
            </Touch>
          );
        })}
      </View>
    </Swiped>
  );
}

const SWIPE = 40;

interface SwipedProps {
  /** 1 for the next page, -1 for the one before. */
  onSwipe: (by: 1 | -1) => void;
  children: ReactNode;
}

function Swiped({ onSwipe, children }: SwipedProps) {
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
  return <View {...pan.panHandlers}>{children}</View>;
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
