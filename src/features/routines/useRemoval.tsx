import { ERROR_CODE } from '@contract/codes';
import type { RoutineItem } from '@contract/routines';
import type { Day } from '@contract/types';
import { useState } from 'react';
import { keyOf } from '@/components/dates/calendarDays';
import { MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { formatDate } from '@/foundation/dates';
import { alertBox, askToDelete, askToLose } from '@/foundation/helpers';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { deleteAllRoutine, deleteBabyScheduleData } from './calls';

/** Takes an item out of the routine: for good, or from the day after the one that is shown. */
export function useRemoval(day: Day) {
  const [asked, setAsked] = useState<{ item: RoutineItem; isOpen: boolean }>();
  const [remove, isDeleting] = useCall(deleteBabyScheduleData, { quiet: true });
  const [stop, isStopping] = useCall(deleteAllRoutine, { quiet: true });
  const errors = useErrorDialog();
  const date = formatDate(day, 'D MMMM');
  const isLastDay = ({ endDate }: RoutineItem) => keyOf(endDate) <= day;

  async function end(item: RoutineItem) {
    const answer = await stop({ routineId: item.id, data: { endDate: day } });
    if (answer.ok) showToast({ text1: localize('constantMessages.stopAllRoutine', { title: item.title, date }) });
    else errors.showRefusal(answer, () => end(item));
  }
  async function drop(item: RoutineItem) {
    const answer = await remove({ routineId: item.id });
    if (answer.ok) return;
    if (refusalMessage(answer.error) !== ERROR_CODE.ACTIVITIES_CREATED) {
      return errors.showRefusal(answer, () => drop(item));
    }
    const text = localize('constantMessages.deleteRoutine');
    if (isLastDay(item)) return alertBox(item.title, text);
    alertBox(item.title, text, {
      positiveText: localize('babySchedule.deleteAllRoutine', { date }),
      onPositiveClick: () => end(item),
      negativeText: localize('common.cancel'),
      cancelable: true,
    });
  }

  const askToDrop = (item: RoutineItem) =>
    askToDelete(item.title, () => drop(item), localize('constantMessages.deleteThisRoutineMessageDescription'));
  const askToEnd = (item: RoutineItem) =>
    askToLose(
      localize('babySchedule.endIt', { title: item.title, date }),
      localize('constantMessages.deleteAllRoutineMessageDescription'),
      localize('babySchedule.end'),
      () => end(item),
    );

  return {
    /** On its last day there is nothing to end. */
    ask: (item: RoutineItem) => (isLastDay(item) ? askToDrop(item) : setAsked({ item, isOpen: true })),
    isRemoving: isDeleting || isStopping,
    dialogs: (
      <>
        {asked && (
          <MoreOptionCardWithIcon
            visible={asked.isOpen}
            onClose={() => setAsked({ ...asked, isOpen: false })}
            title={asked.item.title}
            options={[
              {
                title: localize('babySchedule.deleteAllRoutine', { date }),
                icon: 'calendar',
                onPress: () => askToEnd(asked.item),
              },
              {
                title: localize('babySchedule.deleteThisRoutine'),
                icon: 'trash',
                danger: true,
                onPress: () => askToDrop(asked.item),
              },
            ]}
          />
        )}
        {errors.dialog}
      </>
    ),
  };
}
