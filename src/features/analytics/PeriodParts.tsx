import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { PeriodSteps } from '@/components/dates/PeriodBar';
import type { Period } from '@/components/dates/period';
import { Card } from '@/components/layout/Card';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { getBackgroundColor } from '@/features/activities/visual';
import { RecordGrid, type RecordGridProps } from '@/features/activityDetails/ActivityCalendar';
import { DayDial } from '@/features/activityDetails/DayDial';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { Compared } from './Compared';
import { Nothing } from './Nothing';
import { activityOrFeedName } from './names';
import type { Analytics } from './useAnalytics';

interface PeriodPartsProps {
  baby: Baby;
  period: Period;
  setPeriod: (period: Period) => void;
  analytics: Analytics;
}

const ROW = RfH(46);

/** A day, week or month: its figures beside those before, and when everything was. */
export function PeriodParts({ baby, period, setPeriod, analytics }: PeriodPartsProps) {
  const { comparisons, rows, records, runs, isEmpty, isChosen, hasFailed, reload } = analytics;
  return (
    <>
      <PeriodSteps period={period} onChange={setPeriod}>
        {hasFailed ? (
          <LoadFailed onRetry={reload} />
        ) : isEmpty ? (
          <Nothing baby={baby} isChosen={isChosen} />
        ) : comparisons ? (
          <Compared key={period.mode} comparisons={comparisons} baby={baby} mode={period.mode} runs={runs} />
        ) : (
          <ListViewSkeleton lines={rows || 5} height={ROW} />
        )}
      </PeriodSteps>
      {!hasFailed && !isEmpty && rows !== undefined && (
        <>
          <SectionHeading title={localize('label.patterns')} text={localize('analytics.entries')} />
          <Card style={styles.chart}>
            {records ? (
              <Patterns baby={baby} period={period} setPeriod={setPeriod} records={records} onDeleted={reload} />
            ) : (
              <ListViewSkeleton lines={1} height={RfH(290)} />
            )}
          </Card>
        </>
      )}
    </>
  );
}

const colorOf = (record: Activity) => getBackgroundColor(record) ?? colors.defaultEventColor;

/** When everything was, and the colours that it has there. */
export const Patterns = (grid: Omit<RecordGridProps, 'colorOf'>) => (
  <>
    {grid.period.mode === 'day' ? (
      <DayDial day={grid.period.day} records={grid.records} colorOf={colorOf}>
        <Count count={grid.records.length} />
      </DayDial>
    ) : (
      <RecordGrid {...grid} colorOf={colorOf} />
    )}
    <ColorKey records={grid.records} />
  </>
);

const Count = ({ count }: { count: number }) => (
  <>
    <CustomText fontSize={responsiveFontSize(24)} fontFamily={fonts.fontSemibold} color={colors.secondary}>
      {String(count)}
    </CustomText>
    <CustomText {...type.quiet}>{localize('analytics.logged', { count })}</CustomText>
  </>
);

/** The colours of what is there. */
function ColorKey({ records }: { records: Activity[] }) {
  const entries = new Map(
    records.map((record) => [
      activityOrFeedName(record.feeding?.feedType ?? record.otherActivityType ?? record.activityType),
      colorOf(record),
    ]),
  );
  return (
    <View style={styles.key}>
      {[...entries].map(([name, backgroundColor]) => (
        <View key={name} style={styles.entry}>
          <View style={[styles.dot, { backgroundColor }]} />
          <CustomText {...type.caption}>{name}</CustomText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { gap: RfH(14), paddingHorizontal: RfW(12) },
  key: { flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(14), rowGap: RfH(6) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: RfW(6) },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
