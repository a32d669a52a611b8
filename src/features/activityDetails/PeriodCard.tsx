import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Stepper } from '@/components/choices/Stepper';
import { CustomWeekAndMonthCalender } from '@/components/dates/CustomWeekAndMonthCalender';
import { keyOf } from '@/components/dates/calendarDays';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { useToday } from '@/components/dates/useToday';
import { Card } from '@/components/layout/Card';
import { TabBar } from '@/components/layout/TabBar';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { type Period, stepped, titleOf } from './period';
import type { Review } from './useActivityDetails';

interface PeriodCardProps {
  review: Review;
  /** The chart; it is left out when nothing could be loaded. */
  children: ReactNode;
}

const MODES: { id: Period['mode']; title: string }[] = [
  { id: 'day', title: 'common.day' },
  { id: 'week', title: 'common.week' },
  { id: 'month', title: 'common.month' },
];
const STEPS = {
  day: ['common.previousDay', 'common.nextDay'],
  week: ['common.previousWeek', 'common.nextWeek'],
  month: ['common.previousMonth', 'common.nextMonth'],
} as const;

/** A chart with the way to other days, weeks and months. */
export function PeriodCard({ review: { period, setPeriod, isEmpty, hasFailed }, children }: PeriodCardProps) {
  const { mode, day } = period;
  const [back, next] = STEPS[mode];
  const today = useToday();
  const [isPicking, setPicking] = useState(false);
  const show = (day: string) => setPeriod({ mode, day });
  if (isEmpty) return null;
  return (
    <>
      <TabBar tabList={MODES} selectedTab={mode} onPress={(id) => setPeriod({ mode: id, day })} />
      <Card style={styles.card}>
        <Stepper
          title={titleOf(period, today)}
          names={[localize(back), localize(next)]}
          onStep={(by) => setPeriod(stepped(period, by))}
          onPress={() => setPicking(true)}
          open={isPicking}
        />
        {!hasFailed && children}
        {mode === 'day' && (
          <CustomWeekAndMonthCalender shown={day} onShow={show} selectedDate={day} onPressDate={show} />
        )}
      </Card>
      <DateTimePicker
        modalOpen={isPicking}
        setOpen={setPicking}
        mode="date"
        date={day}
        setDate={(date) => show(keyOf(date))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(8), paddingTop: RfH(4), paddingBottom: RfH(10), paddingHorizontal: RfW(12) },
});
