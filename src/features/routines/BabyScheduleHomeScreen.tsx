import type { Baby } from '@contract/babies';
import { BANNER_SCREEN, FAQ_MODULE, BANNER_PLACEMENT as Placement } from '@contract/codes';
import dayjs from 'dayjs';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { keyOf } from '@/components/dates/calendarDays';
import { DayBar } from '@/components/dates/DayBar';
import { useDay } from '@/components/dates/useDay';
import { useNow } from '@/components/dates/useNow';
import { useToday } from '@/components/dates/useToday';
import { helpMenu } from '@/components/dialogs/MoreOptionCardWithIcon';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useStack } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { useIntro } from '@/features/activityDetails/intro';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { birthOf } from '@/foundation/dates';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { CustomBabySchedule } from './CustomBabySchedule';
import { dayOf, getBabyScheduleData } from './calls';
import { plannedOn } from './routine';

const SCREEN = BANNER_SCREEN.BABY_SCHEDULE_DASHBOARD;

/** What the baby does at the same time of every day, and how far this day has come. */
export default function BabyScheduleHomeScreen() {
  const baby = useSelector(babyDetailSelector);
  return <Routine key={baby.id} baby={baby} />;
}

function Routine({ baby }: { baby: Baby }) {
  const navigation = useStack();
  const today = useToday();
  const [day, show] = useDay();
  const { data, hasFailed, reload } = useQuery(getBabyScheduleData, dayOf(baby, day));
  const now = useNow(data);
  const intro = useIntro('routine');
  const hasItems = !!data?.routines.length;
  useEffect(() => {
    if (data && !hasItems && day === today) intro.offer();
  }, [data]);

  return (
    <Screen
      header={
        <CustomHeader
          titleText={localize('label.babyRoutine', { babyName: baby.firstName })}
          dataForMoreOption={helpMenu(
            { module: FAQ_MODULE.ROUTINE, subModule: FAQ_MODULE.ROUTINE },
            { name: localize('label.babyRoutineTitle'), show: intro.show },
          )}
        />
      }
      footer={
        hasItems && (
          <RoundedButton
            look="outline"
            title={localize('label.editRoutine')}
            onPress={() => navigation.navigate('Edit_Baby_Schedule', { selectedDate: day })}
          />
        )
      }
    >
      <DayBar
        day={day}
        onDay={show}
        from={keyOf(birthOf(baby))}
        to={keyOf(dayjs(today).endOf('month').add(1, 'month'))}
      />
      {!data ? (
        hasFailed ? (
          <LoadFailed onRetry={reload} />
        ) : (
          <ListViewSkeleton lines={3} height={RfH(71)} />
        )
      ) : hasItems ? (
        <CustomBabySchedule planned={plannedOn(day, data)} day={day} baby={baby} now={now} />
      ) : (
        <NoRoutine baby={baby} />
      )}
      <BannerComponent screen_name={SCREEN} section={Placement.TOP} />
      <BannerComponent screen_name={SCREEN} section={Placement.BOTTOM} />
      {intro.slides}
    </Screen>
  );
}

function NoRoutine({ baby }: { baby: Baby }) {
  const navigation = useStack();
  return (
    <Card style={styles.empty}>
      <CustomText {...type.section} style={styles.center}>
        {localize('babySchedule.dontHaveAnyRoutine', { babyName: baby.firstName })}
      </CustomText>
      <CustomText {...type.quiet} style={styles.center}>
        {localize('babySchedule.createRoutineAllowsYouTo')}
      </CustomText>
      <RoundedButton
        title={localize('label.addActivity')}
        onPress={() => navigation.navigate('Add_Activity_Baby_Schedule')}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  empty: { gap: RfH(12) },
  center: { textAlign: 'center' },
});
