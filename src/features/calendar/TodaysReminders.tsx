import { useSelector } from 'react-redux';
import { useToday } from '@/components/dates/useToday';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { BabyTag } from '@/features/babies/BabyTag';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { CalendersTimeline } from './CalendersTimeline';
import { ofDay } from './reminders';
import { useReminders } from './useReminders';

/** What is planned for the baby today, and nothing else. */
export default function TodaysReminders() {
  const baby = useSelector(babyDetailSelector);
  const today = useToday();
  const { items, hasFailed, reload } = useReminders(baby, today);
  const reminders = items && ofDay(items, today);
  return (
    <Screen header={<CustomHeader titleText={localize('calender.todaysReminders')} />}>
      <BabyTag baby={baby} />
      {!reminders ? (
        hasFailed ? (
          <LoadFailed onRetry={reload} />
        ) : (
          <ListViewSkeleton lines={4} height={RfH(62)} />
        )
      ) : reminders.length ? (
        <CalendersTimeline reminders={reminders} day={today} baby={baby} />
      ) : (
        <ActivityPlaceholder
          titleText={localize('noData.noReminders')}
          subTitleText={localize('calender.addMedicationsAndAppointmentsToGetReminders')}
        />
      )}
    </Screen>
  );
}
