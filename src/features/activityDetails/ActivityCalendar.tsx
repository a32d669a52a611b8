import type { Activity } from '@contract/types';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Bones } from '@/components/Bones';
import { Card } from '@/components/Card';
import { CustomText, type } from '@/components/CustomText';
import { CustomWeekAndMonthCalender } from '@/components/CustomWeekAndMonthCalender';
import { Stepper } from '@/components/MonthGrid';
import { TabBar } from '@/components/TabBar';
import { describe } from '@/features/activities/describe';
import { TimeLineItemDetail } from '@/features/activities/TimeLineItemDetail';
import { activityTypeColorCode } from '@/foundation/activity';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, timePattern } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { getBackgroundColor } from './analyticsOptions';
import { DayDial } from './DayDial';
import { type Period, stepped, titleOf, weekOf } from './period';
import { TimeGrid } from './TimeGrid';
import type { Review } from './useActivityDetails';

interface ActivityCalendarProps {
  review: Review;
  /** What the day comes to, in the middle of the dial. */
  total: { value: string; caption: string };
}

const MODES: { id: Period['mode']; title: string }[] = [
  { id: 'day', title: 'common.day' },
  { id: 'week', title: 'common.week' },
];
const STEPS = {
  day: ['common.previousDay', 'common.nextDay'],
  week: ['activity.previousWeek', 'activity.nextWeek'],
} as const;

/** The records of a day around the clock, or those of a week day by day; it also chooses which day or week that is. */
export function ActivityCalendar({ review, total }: ActivityCalendarProps) {
  const { period, setPeriod, records, details, hasFailed, type: activity, subType } = review;
  const { mode, day } = period;
  const [back, next] = STEPS[mode];
  const colorOf = (record: Activity) => getBackgroundColor(record) ?? activityTypeColorCode(subType ?? activity);
  return (
    <>
      <TabBar tabList={MODES} selectedTab={mode} onPress={(id) => setPeriod({ mode: id, day })} />
      <Card style={styles.card}>
        <Stepper
          title={titleOf(period)}
          names={[localize(back), localize(next)]}
          onStep={(by) => setPeriod(stepped(period, by))}
        />
        {mode === 'day' ? (
          <>
            {!hasFailed && (
              <DayDial day={day} records={records} colorOf={colorOf}>
                {details ? <Total {...total} /> : <Bones bones={[{ width: RfW(90), height: RfH(22) }]} />}
              </DayDial>
            )}
            <CustomWeekAndMonthCalender
              calenderViewType="date"
              isWeekMode
              firstDay={0}
              selectedDate={day}
              onPressDate={({ dateString }) => setPeriod({ mode, day: dateString })}
              weekViewCalenderStyle={styles.strip}
            />
          </>
        ) : (
          !hasFailed && <Week review={review} colorOf={colorOf} />
        )}
      </Card>
    </>
  );
}

const Total = ({ value, caption }: { value: string; caption: string }) => (
  <>
    <CustomText fontSize={responsiveFontSize(22)} fontFamily={fonts.fontSemibold} color={colors.secondary}>
      {value}
    </CustomText>
    <CustomText {...type.quiet}>{caption}</CustomText>
  </>
);

/** A press on a record shows it with all that can be done to it. */
function Week({ review, colorOf }: { review: Review; colorOf: (record: Activity) => string }) {
  const { baby, period, records, reload } = review;
  const units = useSelector(defaultUnitsSelector);
  const [opened, setOpened] = useState<Activity>();
  const [isVisible, setVisible] = useState(false);
  const nameOf = (record: Activity) =>
    `${formatDate(record.startDate, `dddd ${timePattern(units)}`)}: ${describe(record, { units, baby }).title}`;
  return (
    <>
      <TimeGrid
        days={weekOf(period.day)}
        records={records}
        colorOf={colorOf}
        nameOf={nameOf}
        onPress={(record) => {
          setOpened(record);
          setVisible(true);
        }}
      />
      {opened && (
        <TimeLineItemDetail
          visible={isVisible}
          activityId={opened.id}
          record={opened}
          babyDetails={baby}
          onCloseModal={() => setVisible(false)}
          onGone={() => setOpened(undefined)}
          onDeleteTimeLine={reload}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(8), paddingTop: RfH(4), paddingBottom: RfH(10), paddingHorizontal: RfW(12) },
  strip: { backgroundColor: colors.white },
});
