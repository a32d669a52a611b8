import type { Appointment } from '@contract/appointments';
import { BANNER_PLACEMENT as Placement } from '@contract/codes';
import type { Iso } from '@contract/types';
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingActionButton } from '@/components/buttons/FloatingActionButton';
import { useNow } from '@/components/dates/useNow';
import { useToday } from '@/components/dates/useToday';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useStack } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { Together } from '@/components/waiting/Together';
import { CustomText, type } from '@/components/words/CustomText';
import { CustomDynamicHeaderForBaby } from '@/features/babies/CustomDynamicHeaderForBaby';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { getEndOfday, getStartOfday } from '@/foundation/dates';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { searchAppointment } from './calls';
import type { VisitKind } from './kinds';
import { VisitCard } from './VisitCard';

const DAYS_AHEAD = 14;
/** More of them are found in the calendar. */
const SHOWN = 4;

/** Today's visits or events and those of the next two weeks. `children` follow them. */
export function VisitsHome({ kind, children }: { kind: VisitKind; children?: ReactNode }) {
  const baby = useBabyOfScreen();
  const navigation = useStack();
  const { isEvent, type: activityType, routes, banners, words } = kind;
  const text = (key: string) => localize(`${words}.${key}`);
  const today = dayjs(useToday());
  const search = (startDate: Iso, endDate: Iso) =>
    baby.id
      ? {
          data: {
            page: 1,
            size: 10,
            patientId: baby.id,
            isEvent,
            startDate,
            endDate,
            sortBy: 'startDate',
            sortOrder: 0,
          },
        }
      : undefined;
  const now = useNow(baby.id);
  const ofToday = useQuery(searchAppointment, search(getStartOfday(today), getEndOfday(today)));
  const later = useQuery(
    searchAppointment,
    search(getStartOfday(today.add(1, 'day')), getEndOfday(today.add(DAYS_AHEAD, 'day'))),
  );
  const [all, soon] = [ofToday.data?.results ?? [], later.data?.results ?? []];
  const next = [...all, ...soon].find(({ isCheckedIn, startDate }) => !isCheckedIn && new Date(startDate) > now);

  const card = (visit: Appointment) => (
    <VisitCard
      key={visit.id}
      visit={visit}
      now={now}
      isNext={visit.id === next?.id}
      hidesDay={all.includes(visit)}
      onPress={() => navigation.navigate(routes.details, { appointmentId: visit.id })}
    />
  );
  const section = (
    title: string,
    nothing: string,
    query: typeof ofToday,
    visits: Appointment[],
    seeAll?: () => void,
  ) => (
    <View style={styles.section}>
      <SectionHeading
        title={text(title)}
        action={seeAll && localize('common.seeAll')}
        actionLabel={`${localize('common.seeAll')}: ${text(title)}`}
        onPress={seeAll}
      />
      {visits.map(card)}
      {query.hasFailed && !query.data ? (
        <LoadFailed onRetry={query.reload} />
      ) : !query.data ? (
        <ListViewSkeleton lines={1} height={RfH(110)} />
      ) : (
        !visits.length && <CustomText {...type.quiet}>{localize(nothing)}</CustomText>
      )}
    </View>
  );
  const toCalendar = () => navigation.navigate('Calendar', { selectedDateForCalender: new Date().toISOString() });
  return (
    <Screen
      header={
        <CustomDynamicHeaderForBaby
          subHeaderExist
          babyDetails={baby}
          activityType={activityType}
          subHeaderTitle={text('homeTitle')}
        />
      }
      floating={
        <FloatingActionButton
          label={text('add')}
          onPress={() => navigation.navigate(routes.edit, { babyDetails: baby })}
        />
      }
    >
      <Together answers={[ofToday, later]} skeleton={<ListViewSkeleton lines={4} height={RfH(110)} />}>
        {section('today', isEvent ? 'noData.noEventsToday' : 'noData.noAppointmentsToday', ofToday, all)}
        {section(
          'upcoming',
          isEvent ? 'noData.noUpcomingEvents' : 'noData.noUpcomingAppointments',
          later,
          soon.slice(0, SHOWN),
          soon.length >= SHOWN ? toCalendar : undefined,
        )}
        {children}
        <BannerComponent screen_name={banners} section={Placement.TOP} />
        <BannerComponent screen_name={banners} section={Placement.BOTTOM} />
      </Together>
    </Screen>
  );
}

const styles = StyleSheet.create({
  section: { gap: RfH(10) },
});
