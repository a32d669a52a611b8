import type { Baby } from '@contract/babies';
import { ACTIVITY_STATUS, type ActivityStatus, DOSE_TOLD_AHEAD } from '@contract/codes';
import type { Dose } from '@contract/schedules';
import type { Id, Iso } from '@contract/types';
import dayjs from 'dayjs';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { deleteActivity } from '@/features/activities/calls';
import { armUpdateCard } from '@/features/reminders/records';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { todayDate } from '@/foundation/dates';
import { alertBox } from '@/foundation/helpers';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { uuid } from '@/foundation/uuid';
import { submitDose } from './calls';
import { isDue, isNeededOnly, isOpen, medicineOf, statusOf } from './doses';

const { COMPLETED, NOT_COMPLETE } = ACTIVITY_STATUS;
/** What is older was given so long ago that nobody knows the hour. */
export const DAYS_BACK = 30;

export interface Given {
  baby: Baby;
  dose: Dose;
  given: Iso;
  notes: string;
  /** The form stays what it was while the dose is on its way, and while it says that all went well. */
  hold: (dose?: Dose) => void;
  onRefused: () => void;
}

/** Gives, skips and deletes a dose, and asks before what could harm. */
export function useDoseLog({ baby, dose, given, notes, hold, onRefused }: Given) {
  const units = useSelector(defaultUnitsSelector);
  const [save, isSaving] = useCall(submitDose, { quiet: true });
  const [remove, isDeleting] = useCall(deleteActivity, { quiet: true });
  const [draftId] = useState(uuid);
  const [saved, setSaved] = useState<ActivityStatus>();
  const [isGone, setGone] = useState(false);
  const open = isOpen(dose);
  const needed = isNeededOnly(dose);

  const told = (error?: Parameters<typeof refusalMessage>[0]) => {
    const said = refusalMessage(error);
    onRefused();
    alertBox(said || localize('log.notSaved'), said ? '' : localize('log.nothingLost'));
  };

  async function send(status: ActivityStatus, knownDoses: Id[] = []) {
    const { btMedicineId, timeOfDay } = dose.medicine;
    hold(dose);
    const answer = await save({
      patientId: baby.id,
      editId: dose.id ?? '',
      data: {
        activityType: 'medicine',
        startDate: given,
        status,
        notes,
        medicine: { btMedicineId, timeOfDay, taken: status === COMPLETED },
        shownStatus: statusOf(dose),
        knownDoses,
        ...(!dose.id && { draftId }),
      },
    });
    if (answer.ok) {
      if (status === COMPLETED) armUpdateCard(baby.id, 'FamilyHistory');
      return setSaved(status);
    }
    hold();
    if (answer.superseded) return;
    const close = answer.error?.doses;
    if (!close) return told(answer.error);
    alertBox(localize('medicine.giveAllTheSame'), refusalMessage(answer.error), {
      positiveText: localize('medicine.dontGive'),
      negativeText: localize('medicine.giveAnyway'),
      onNegativeClick: () => send(status, [...knownDoses, ...close]),
      cancelable: true,
    });
  }

  /** What isn't due yet may be given, but not by a slip of the thumb. */
  function give() {
    if (open && dayjs().diff(given, 'day') > DAYS_BACK) {
      return alertBox('', localize('validation.pleasechoosedatewithin30days'));
    }
    if (!open || needed || isDue(dose, dayjs().add(DOSE_TOLD_AHEAD, 'minute').toDate())) return send(COMPLETED);
    alertBox(localize('medicine.giveEarly'), localize('medicine.dueAt', { time: todayDate(dose.startDate, units) }), {
      positiveText: localize('medicine.giveNow'),
      onPositiveClick: () => send(COMPLETED),
      negativeText: localize('common.cancel'),
      cancelable: true,
    });
  }

  const askToDelete = () =>
    alertBox(
      localize('constantMessages.deleteMessageTitle'),
      localize(
        open
          ? 'constantMessages.deleteMedicineInstance'
          : needed
            ? 'constantMessages.deleteMessageDescription'
            : 'medicine.dueAgain',
      ),
      {
        positiveText: localize('common.cancel'),
        negativeText: localize('common.yes'),
        async onNegativeClick() {
          const answer = await remove({ activityId: dose.id! });
          if (!answer.ok) return answer.superseded ? undefined : told(answer.error);
          showToast({ text1: localize('medicine.doseDeleted', { medicineName: medicineOf(dose).name }) });
          setGone(true);
        },
      },
    );

  return { give, skip: () => send(NOT_COMPLETE), askToDelete, saved, isGone, setGone, isSaving, isDeleting };
}
