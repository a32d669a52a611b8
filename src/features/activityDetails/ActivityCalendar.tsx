import type { Activity } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { describe } from '@/features/activities/describe';
import { TimeLineItemDetail } from '@/features/activities/TimeLineItemDetail';
import { activityTypeColorCode } from '@/foundation/activity';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, timePattern } from '@/foundation/dates';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { getBackgroundColor } from './analyticsOptions';
import { DayDial } from './DayDial';
import { PeriodCard } from './PeriodCard';
import { weekOf } from './period';
import { TimeGrid } from './TimeGrid';
import type { Review } from './useActivityDetails';

interface ActivityCalendarProps {
  review: Review;
  /** What the day comes to, in the middle of the dial. */
  total: { value: string; caption: string };
}

/** The records of a day around the clock, or those of a week day by day. */
export function ActivityCalendar({ review, total }: ActivityCalendarProps) {
  const { period, records, details, type: activity, subType } = review;
  const colorOf = (record: Activity) => getBackgroundColor(record) ?? activityTypeColorCode(subType ?? activity);
  return (
    <PeriodCard review={review}>
      {period.mode === 'day' ? (
        <DayDial day={period.day} records={records} colorOf={colorOf}>
          {details ? <Total {...total} /> : <Skeleton bones={[{ width: RfW(90), height: RfH(22) }]} />}
        </DayDial>
      ) : (
        <Week review={review} colorOf={colorOf} />
      )}
    </PeriodCard>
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
  const { baby, period, records, list } = review;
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
          onDeleteTimeLine={list.reload}
        />
      )}
    </>
  );
}
