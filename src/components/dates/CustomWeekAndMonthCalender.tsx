import dayjs from 'dayjs';
import { memo, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatDate, getYearMontAndDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH } from '@/foundation/theme';
import { onKeys } from '../buttons/keys';
import { Touch } from '../buttons/Touch';
import { Stepper } from '../choices/Stepper';
import { CustomText, type } from '../words/CustomText';
import { type Bounds, daysFrom, isWithin, keyOf, weekStart } from './calendarDays';
import { MonthGrid } from './MonthGrid';

type MonthRecord = ReturnType<typeof getYearMontAndDate>;

export interface CalendarOperations {
  triggerWeekScrollEnd: (date?: Date | string) => void;
  triggerMonthScrollEnd: (date?: Date | string) => void;
  handleNextWeek: () => void;
  handlePreviousWeek: () => void;
}

interface CustomWeekAndMonthCalenderProps {
  ref?: Ref<CalendarOperations>;
  /** "date" is a week in week mode, else a month; anything else shows the header alone. */
  calenderViewType?: string;
  isWeekMode?: boolean;
  /** Its month shows first. */
  initialDate?: string;
  minimumDate?: Date | string;
  maximumDate?: Date | string;
  hideDayNames?: boolean;
  monthFormat?: string;
  firstDay?: number;
  selectedDate?: string;
  onPressDate?: (day: { dateString: string }) => void;
  isShowCustomHeader?: boolean;
  customCalenderHeader?: () => ReactNode;
  firstAndLastDateOfMonth?: (month?: MonthRecord) => void;
  onWeekChangedInCalender?: (first: string, last: string) => void;
  unSelectTheSelectedDate?: () => void;
  /** By day: "2026-12-22". */
  markedDates?: Record<string, unknown>;
  showMarkedDates?: boolean;
  calendarContainer?: StyleProp<ViewStyle>;
  weekViewCalenderStyle?: StyleProp<ViewStyle>;
}

/** The days of a week or a month, to go to one of them. */
export const CustomWeekAndMonthCalender = memo(function CustomWeekAndMonthCalender({
  ref,
  calenderViewType = 'month',
  isWeekMode = false,
  initialDate,
  minimumDate,
  maximumDate,
  hideDayNames = false,
  monthFormat = 'MMMM, YYYY',
  firstDay = 1,
  selectedDate = '',
  onPressDate,
  isShowCustomHeader = false,
  customCalenderHeader,
  firstAndLastDateOfMonth,
  onWeekChangedInCalender,
  unSelectTheSelectedDate,
  markedDates = {},
  showMarkedDates = true,
  calendarContainer,
  weekViewCalenderStyle,
}: CustomWeekAndMonthCalenderProps) {
  const asWeek = calenderViewType === 'week' || (calenderViewType === 'date' && isWeekMode);
  const asMonth = calenderViewType === 'month' || (calenderViewType === 'date' && !isWeekMode);
  const [month, setMonth] = useState<MonthRecord>();
  const [opened] = useState(() => keyOf());
  const [week, setWeek] = useState(() => weekStart(selectedDate || undefined, firstDay));
  const bounds = { from: minimumDate, to: maximumDate };
  const isMarked = (day: string) => showMarkedDates && day in markedDates;
  const press = (day: Date) => onPressDate?.({ dateString: keyOf(day) });

  const reportWeek = (start: dayjs.Dayjs) =>
    onWeekChangedInCalender?.(start.toISOString(), start.add(6, 'day').toISOString());
  function showWeek(start: dayjs.Dayjs) {
    setWeek(start);
    if (calenderViewType === 'date') reportWeek(start);
  }
  function showMonth(date: Date) {
    const record = getYearMontAndDate(date);
    setMonth(record);
    unSelectTheSelectedDate?.();
    firstAndLastDateOfMonth?.(record);
  }

  useImperativeHandle(ref, () => ({
    triggerWeekScrollEnd: (date) => asWeek && date && showWeek(weekStart(date, firstDay)),
    triggerMonthScrollEnd(date) {
      setMonth(getYearMontAndDate(date));
      unSelectTheSelectedDate?.();
    },
    handleNextWeek: () => asWeek && showWeek(week.add(1, 'week')),
    handlePreviousWeek: () => asWeek && showWeek(week.subtract(1, 'week')),
  }));

  useEffect(() => {
    if (selectedDate) setWeek(weekStart(selectedDate, firstDay));
    else if (!isWeekMode) firstAndLastDateOfMonth?.(month);
  }, [selectedDate, month]);
  useEffect(() => {
    if (asWeek) reportWeek(week);
  }, []);

  const shown = month?.dateString ?? (initialDate || opened);
  const turnMonth = (by: number) => showMonth(dayjs(shown).add(by, 'month').toDate());
  return (
    <>
      {isShowCustomHeader && customCalenderHeader?.()}
      <View style={calendarContainer}>
        {asWeek && (
          <Week
            {...bounds}
            start={week}
            onWeek={showWeek}
            selected={selectedDate}
            onDay={press}
            isMarked={isMarked}
            style={weekViewCalenderStyle}
          />
        )}
        {asMonth && (
          <Swiped onSwipe={turnMonth}>
            {!isShowCustomHeader && (
              <Stepper
                title={formatDate(shown, monthFormat)}
                names={[localize('common.previousMonth'), localize('common.nextMonth')]}
                onStep={turnMonth}
              />
            )}
            <MonthGrid
              {...bounds}
              month={shown}
              onMonth={showMonth}
              selected={selectedDate || undefined}
              onDay={press}
              firstDay={firstDay}
              isMarked={isMarked}
              weekdays={!hideDayNames}
            />
          </Swiped>
        )}
      </View>
    </>
  );
});

const SWIPE = 40;

/** Turns the page by a finger: 1 for the next, -1 for the one before. */
function Swiped({ onSwipe, children }: { onSwipe: (by: 1 | -1) => void; children: ReactNode }) {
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

interface WeekProps extends Bounds {
  start: dayjs.Dayjs;
  onWeek: (start: dayjs.Dayjs) => void;
  selected: string;
  onDay: (day: Date) => void;
  isMarked: (day: string) => boolean;
  style?: StyleProp<ViewStyle>;
}

function Week({ start, onWeek, selected, onDay, isMarked, style, from, to }: WeekProps) {
  const chosen = selected && keyOf(selected);
  return (
    <Swiped onSwipe={(by) => onWeek(start.add(by, 'week'))}>
      <View
        style={[styles.week, style]}
        role="radiogroup"
        aria-label={formatDate(start, 'MMMM YYYY')}
        {...onKeys({ PageUp: () => onWeek(start.subtract(1, 'week')), PageDown: () => onWeek(start.add(1, 'week')) })}
      >
        {daysFrom(start, 7).map((day) => {
          const key = keyOf(day);
          const on = key === chosen;
          const allowed = isWithin(day, { from, to });
          return (
            <Touch
              key={key}
              role="radio"
              aria-checked={on}
              label={formatDate(day, 'dddd, D MMMM YYYY')}
              disabled={!allowed}
              onPress={() => onDay(day.toDate())}
              style={[styles.day, !allowed && styles.off]}
            >
              <CustomText {...type.caption}>{formatDate(day, 'ddd')}</CustomText>
              <View style={[styles.number, on && styles.on]}>
                <CustomText {...type.value} fontFamily={fonts.fontMedium} color={on ? colors.white : colors.secondary}>
                  {day.date()}
                </CustomText>
              </View>
              <View style={[styles.dot, isMarked(key) && styles.marked]} />
            </Touch>
          );
        })}
      </View>
    </Swiped>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', backgroundColor: colors.pageBackground },
  day: { flex: 1, minHeight: RfH(80), alignItems: 'center', justifyContent: 'center', gap: 4 },
  off: { opacity: 0.3 },
  number: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  on: { backgroundColor: colors.secondary },
  dot: { width: 5, height: 5, borderRadius: 3 },
  marked: { backgroundColor: colors.primary },
});
