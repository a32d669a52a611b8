import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { Stepper } from '../choices/Stepper';
import { Card } from '../layout/Card';
import { TabBar } from '../layout/TabBar';
import { keyOf } from './calendarDays';
import { DateTimePicker } from './DateTimePicker';
import { type Period, stepped, titleOf } from './period';
import { useToday } from './useToday';
import { WeekStrip } from './WeekStrip';

interface PeriodBarProps {
  period: Period;
  onChange: (period: Period) => void;
  /** A chart of the period. */
  children?: ReactNode;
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

/** A day, week or month, and the way to any other. */
export const PeriodBar = ({ period, onChange, children }: PeriodBarProps) => (
  <>
    <TabBar tabList={MODES} selectedTab={period.mode} onPress={(mode) => onChange({ ...period, mode })} />
    <PeriodSteps period={period} onChange={onChange}>
      {children}
    </PeriodSteps>
  </>
);

/** The same without the choice between day, week and month. */
export function PeriodSteps({ period, onChange, children }: PeriodBarProps) {
  const { mode, day } = period;
  const [back, next] = STEPS[mode];
  const today = useToday();
  const [isPicking, setPicking] = useState(false);
  const show = (day: string) => onChange({ mode, day });
  return (
    <>
      <Card style={styles.card}>
        <Stepper
          title={titleOf(period, today)}
          names={[localize(back), localize(next)]}
          onStep={(by) => onChange(stepped(period, by))}
          onPress={() => setPicking(true)}
          open={isPicking}
        />
        {mode === 'day' && <WeekStrip day={day} onDay={show} />}
        {children}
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
