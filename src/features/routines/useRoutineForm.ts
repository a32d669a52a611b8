import type { Baby } from '@contract/babies';
import type { RoutineType } from '@contract/codes';
import type { Day, Time } from '@contract/types';
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { keyOf } from '@/components/dates/calendarDays';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { focusField } from '@/components/entries/CustomTextInput';
import { activityName } from '@/features/activities/visual';
import { losesForm, useLeaving } from '@/features/forms/useLeaving';
import { saveOutcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { ownTimezone } from '@/foundation/timezones';
import { useDraft } from '@/foundation/useDraft';
import { postBabyScheduleData } from './calls';

interface Values {
  activityType: RoutineType | '';
  /** The kind of feed, or which of the other activities. */
  kind: string;
  title: string;
  time: Time;
  first: Day;
  last: Day;
}

const DAYS = 7;
const STEP = 5;
const weekAfter = (day: Day) => keyOf(dayjs(day).add(DAYS, 'day'));

function emptyForm(): Values {
  const now = dayjs();
  const time = now.minute(Math.floor(now.minute() / STEP) * STEP).format('HH:mm');
  return { activityType: '', kind: '', title: '', time, first: keyOf(now), last: weekAfter(keyOf(now)) };
}

/** What an item is called as long as the parent has no name of their own for it. */
const nameOf = ({ activityType, kind }: Pick<Values, 'activityType' | 'kind'>) =>
  activityType && activityName(activityType === 'other' ? kind : activityType);

const noonOf = (day: Day) => dayjs(`${day}T12:00`).toISOString();

export function useRoutineForm(baby: Baby, needsKind: (type: RoutineType | '') => boolean) {
  const [initial] = useState(emptyForm);
  const draft = useDraft<Values>(`routine,${baby.id}`);
  const [values, setValues] = useState({ ...initial, ...draft.found?.values });
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const [isTried, setTried] = useState(false);
  const [isSaved, setSaved] = useState(false);
  const [save, isSaving] = useCall(postBabyScheduleData, { quiet: true });
  const errors = useErrorDialog();
  const set = (changes: Partial<Values>) => !isSaving && setValues((before) => ({ ...before, ...changes }));

  const hasChanges = !!values.activityType || !!values.title;
  useEffect(() => {
    if (hasChanges && !isSaved) draft.keep(values, isSent);
    else draft.drop();
  }, [values, isSent, isSaved]);
  const leaving = useLeaving(hasChanges && !isSaved ? losesForm(isSaving, draft.drop) : undefined);

  const { activityType, kind, title, time, first, last } = values;
  /** By field, the key of the sentence that says what is missing. */
  const problems = {
    activityType: !activityType && 'validation.pleaseSelectActivityType',
    kind: needsKind(activityType) && !kind && 'validation.pleaseSelectSubActivityType',
    title: !title.trim() && 'validation.titleRequired',
    last: last < first && 'babySchedule.EndDateLessThanStartDate',
  };
  type Field = keyof typeof problems;

  async function submit() {
    setTried(true);
    const wrong = Object.entries(problems).find(([, problem]) => problem)?.[0];
    if (wrong || !activityType) return focusField(`routine-${wrong}`);
    setSent(true);
    const days = { startDate: noonOf(first), endDate: noonOf(last), timezone: ownTimezone() };
    const data = { activityType, otherActivityType: kind, title: title.trim(), time, ...days, draftId: draft.id };
    const answer = await save({ patientId: baby.id, data });
    if (answer.ok && saveOutcome(answer) === 'saved') {
      draft.drop();
      setSaved(true);
    } else errors.showRefusal(answer, submit);
  }

  return {
    values,
    set,
    /** Its name follows, until the parent gives it one. */
    choose(chosen: Pick<Values, 'activityType' | 'kind'>) {
      const isOwnTitle = !!title && title !== nameOf(values);
      set({ ...chosen, ...(!isOwnTitle && { title: nameOf(chosen) }) });
    },
    setFirst: (day: Day) => set({ first: day, last: weekAfter(day) }),
    problemOf(field: Field) {
      const problem = isTried && problems[field];
      return problem ? localize(problem) : undefined;
    },
    submit,
    isSaving,
    isSaved,
    leaving,
    errors,
  };
}
