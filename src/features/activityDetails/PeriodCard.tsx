import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Stepper } from '@/components/choices/Stepper';
import { CustomWeekAndMonthCalender } from '@/components/dates/CustomWeekAndMonthCalender';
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
];
const STEPS = {
  day: ['common.previousDay', 'common.nextDay'],
  week: ['activity.previousWeek', 'activity.nextWeek'],
} as const;

/** A chart with the way to other days and weeks. */
export function PeriodCard({ review: { period, setPeriod, isEmpty, hasFailed }, children }: PeriodCardProps) {
  const { mode, day } = period;
  const [back, next] = STEPS[mode];
  const today = useToday();
  if (isEmpty) return null;
  return (
    <>
      <TabBar tabList={MODES} selectedTab={mode} onPress={(id) => setPeriod({ mode: id, day })} />
      <Card style={styles.card}>
        <Stepper
          title={titleOf(period, today)}
          names={[localize(back), localize(next)]}
          onStep={(by) => setPeriod(stepped(period, by))}
        />
        {!hasFailed && children}
        {mode === 'day' && (
          <CustomWeekAndMonthCalender
            firstDay={0}
            shown={day}
            onShow={(day) => setPeriod({ mode, day })}
            selectedDate={day}
            onPressDate={(day) => setPeriod({ mode, day })}
          />
        )}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(8), paddingTop: RfH(4), paddingBottom: RfH(10), paddingHorizontal: RfW(12) },
});
