import type { Baby } from '@contract/babies';
import type { Day } from '@contract/types';
import { useEffect, useState } from 'react';
import { keyOf } from '@/components/dates/calendarDays';
import { useInFront, useParams, useStack } from '@/components/navigation';
import { useBaby, useBabyOfForm } from '@/features/babies/useBaby';
import { useKeptForm } from '@/features/forms/useKeptForm';
import { type FormToLeave, noQuestion, type Question } from '@/features/forms/useLeaving';
import { uuid } from '@/foundation/uuid';
import { newPlan, type PlanValues, valuesOf } from './planForm';

interface StepOptions {
  question?: (form: FormToLeave<PlanValues>, baby: Baby) => Question | undefined;
  onClose?: () => void;
  day?: Day;
  isNeeded?: boolean;
}

/** A plan is about its medicine. */
const TRIFLES = Object.keys(newPlan('')) as (keyof PlanValues)[];

/** The plan that three steps work on. Whoever adds another medicine begins another plan. */
export function usePlanForm({ day, isNeeded, question = noQuestion, onClose }: StepOptions = {}) {
  const { medicineData = {} } = useParams<'Medicine'>();
  const { setParams } = useStack();
  const begun = useBabyOfForm();
  const baby = useBaby(medicineData.babyDetails ?? begun);
  const plan = medicineData.editMedicine;
  const [draftId] = useState(() => medicineData.draftId ?? uuid());
  const [initial] = useState(() => (plan ? valuesOf(plan) : newPlan(day ?? keyOf(), isNeeded)));
  /** What each step hands to the next one. */
  const handed = { medicineData: { babyDetails: baby, editMedicine: plan, draftId } };
  useEffect(() => setParams(handed), []); // also to itself, for a reload

  const form = useKeptForm<PlanValues>({
    // What was begun before somebody else changed the plan shows amounts that hold no longer.
    subject: ['plan', baby.id, plan?.id ?? draftId, plan?.version],
    title: ({ medicine }) => medicine?.name ?? 'activity.medicine',
    ...{ baby, initial, onClose },
    question: (now) => question(now, baby),
    record: plan && { updatedDate: plan.version },
    trifles: plan ? [] : TRIFLES,
    reopensWith: handed,
    conflict: { title: 'medicine.planChangedMeanwhile', text: 'medicine.planChangedMeanwhileText' },
  });
  useInFront(form.reread);
  return { baby, plan, form, handed };
}
