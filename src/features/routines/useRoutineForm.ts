import type { Baby } from '@contract/babies';
import type { RoutineType } from '@contract/codes';
import type { Day, Time } from '@contract/types';
import dayjs from 'dayjs';
import { useState } from 'react';
import { keyOf } from '@/components/dates/calendarDays';
import { focusField } from '@/components/entries/CustomTextInput';
import { activityName } from '@/features/activities/visual';
import { useKeptForm } from '@/features/forms/useKeptForm';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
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
  const form = useKeptForm<Values>({
    subject: ['routine', baby.id],
    title: 'label.babyRoutineTitle',
    baby,
    initial,
    beginsAnew: ['otherSubject', 'startedOver', 'hourLater'],
    trifles: ['kind', 'time', 'first', 'last'],
  });
  const { values, set } = form;
  const [isTried, setTried] = useState(false);
  const [save] = useCall(postBabyScheduleData, { quiet: true });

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
    const days = { startDate: noonOf(first), endDate: noonOf(last) };
    const data = { activityType, otherActivityType: kind, title: title.trim(), time, ...days };
    await form.send((stamp) => save({ patientId: baby.id, data: { ...data, ...stamp } }));
  }

  return {
    ...form,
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
  };
}
