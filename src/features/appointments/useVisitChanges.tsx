import type { Appointment } from '@contract/appointments';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useDayNames } from '@/components/dates/useDayNames';
import type { MenuOption } from '@/components/dialogs/MoreOptionCardWithIcon';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { useClosing, useStack } from '@/components/navigation';
import { useBaby } from '@/features/babies/useBaby';
import { isUserEditDeleteActivity } from '@/foundation/activity';
import { userSelector } from '@/foundation/app/selectors';
import { askToDelete, askToLose } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { deleteAppointment } from './calls';
import { removeCopies } from './deviceCalendar';
import { kindOf, titleOf } from './kinds';
import { type Action, type Scope, SeriesChoice } from './SeriesChoice';

/** Changing and deleting a visit: of a series, after asking whether it is meant for this one alone. */
export function useVisitChanges(visit: Appointment) {
  const { id, masterAppointmentId, isCheckedIn, createdById } = visit;
  const { routes, words } = kindOf(visit);
  const navigation = useStack();
  const closePage = useClosing();
  const { dayAndTime } = useDayNames();
  const baby = useBaby({ id: visit.patientId });
  const user = useSelector(userSelector);
  const [remove, isDeleting] = useCall(deleteAppointment, { quiet: true });
  const errors = useErrorDialog();
  const [action, setAction] = useState<Action>('edit');
  const [isAsking, setAsking] = useState(false);
  const mayChange = isUserEditDeleteActivity(baby, user, { createdBy: { id: createdById } });

  async function removeAs(scope: Scope) {
    const answer = await remove({ appointmentId: scope === '2' ? masterAppointmentId! : id });
    if (!answer.ok) return errors.showRefusal(answer, () => removeAs(scope));
    removeCopies(visit, scope);
    showToast({ text1: localize(`${words}.${scope === '2' ? 'deletedAll' : 'deleted'}`) });
    closePage();
  }
  const go: Record<Action, (scope: Scope) => void> = {
    edit: (editOneOrAllAppointment) =>
      navigation.navigate(routes.edit, { babyDetails: baby, appointmentId: id, editOneOrAllAppointment }),
    delete: (scope) =>
      scope === '2'
        ? askToLose(
            localize(`${words}.deleteAll`),
            localize('appointment.deleteAllText'),
            localize('common.delete'),
            () => removeAs(scope),
          )
        : askToDelete(`${titleOf(visit)}, ${dayAndTime(visit.startDate)}`, () => removeAs(scope)),
  };
  function start(next: Action) {
    if (!masterAppointmentId) return go[next]('1');
    setAction(next);
    setAsking(true);
  }

  const options: MenuOption[] = mayChange
    ? [{ title: localize(`${words}.delete`), icon: 'trash', danger: true, onPress: () => start('delete') }]
    : [];
  return {
    options,
    /** A visit that took place is not moved any more. */
    edit: mayChange && !isCheckedIn ? () => start('edit') : undefined,
    isDeleting,
    dialogs: (
      <>
        <SeriesChoice visible={isAsking} onClose={() => setAsking(false)} action={action} onChoose={go[action]} />
        {errors.dialog}
      </>
    ),
  };
}
