import type { Appointment } from '@contract/appointments';
import { StyleSheet } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useNow } from '@/components/dates/useNow';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { useBaby } from '@/features/babies/useBaby';
import { alertBox } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { getAppointmentDetails, markAppointmentComplete } from './calls';
import { isAhead } from './checkIn';
import { addVisitToCalendar } from './deviceCalendar';
import { kindOf } from './kinds';
import { LinkedRecords } from './LinkedRecords';
import { useVisitChanges } from './useVisitChanges';
import { VisitHead, VisitPeople, VisitWays } from './VisitHead';
import { NotesLeft, VisitNotes } from './VisitNotes';

/** A visit to a doctor or an event, with everything that belongs to it. */
export default function VisitDetail() {
  const { appointmentId } = useParams<'APPOINTMENTS_DETAILS'>();
  const { data, hasFailed, isGone, reload } = useQuery(
    getAppointmentDetails,
    appointmentId ? { appointmentId } : undefined,
  );
  if (data && !isGone) return <Visit key={data.id} visit={data} reload={reload} />;
  return (
    <Screen header={<CustomHeader titleText="" />}>
      {hasFailed || !appointmentId ? (
        <LoadFailed isGone={isGone || !appointmentId} onRetry={reload} />
      ) : (
        <ListViewSkeleton lines={4} height={RfH(110)} />
      )}
      {isGone && appointmentId && <NotesLeft appointmentId={appointmentId} />}
    </Screen>
  );
}

function Visit({ visit, reload }: { visit: Appointment; reload: () => void }) {
  const baby = useBaby({ id: visit.patientId });
  const now = useNow(visit);
  const { options, edit, isDeleting, dialogs } = useVisitChanges(visit);
  const [mark, isMarking] = useCall(markAppointmentComplete, { quiet: true });
  const errors = useErrorDialog();
  const isLocked = isAhead(visit, now);

  async function checkIn(then?: () => void) {
    const answer = await mark({ appointmentId: visit.id });
    if (answer.ok) then?.();
    else errors.showRefusal(answer, () => checkIn(then));
  }
  /** What was wanted follows at once. */
  const afterCheckIn = (then: () => void) =>
    alertBox(localize('appointment.pleaseCheckInFirst'), '', {
      positiveText: localize('appointment.checkIn'),
      onPositiveClick: () => checkIn(then),
      middleText: localize('common.cancel'),
    });

  return (
    <Screen
      header={<CustomHeader titleText={localize(`${kindOf(visit).words}.detail`)} dataForMoreOption={options} />}
      footer={
        !visit.isCheckedIn && (
          <>
            {isLocked && (
              <CustomText {...type.quiet} style={styles.center}>
                {localize('appointment.opensLater')}
              </CustomText>
            )}
            <RoundedButton
              title={localize('appointment.checkIn')}
              disabled={isLocked}
              loader={isMarking}
              onPress={() => checkIn()}
            />
          </>
        )
      }
    >
      <VisitHead visit={visit} now={now} />
      {!visit.isCheckedIn && (
        <VisitWays
          ways={[
            edit && { icon: 'pencil', title: localize('appointment.reschedule'), onPress: edit },
            {
              icon: 'calendar-plus',
              title: localize('calendar.add'),
              onPress: () => addVisitToCalendar(visit, baby),
            },
          ]}
        />
      )}
      <VisitPeople visit={visit} baby={baby} />
      <LinkedRecords visit={visit} baby={baby} now={now} afterCheckIn={afterCheckIn} reload={reload} />
      <VisitNotes visit={visit} />
      <InPlaceLoader isLoading={isDeleting} />
      {dialogs}
      {errors.dialog}
    </Screen>
  );
}

const styles = StyleSheet.create({ center: { textAlign: 'center' } });
