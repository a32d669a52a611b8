import { ROUTINE_TITLE_LENGTH, type RoutineType } from '@contract/codes';
import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { useSelector } from 'react-redux';
import { animations } from '@/assets/animations';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Choices } from '@/components/choices/Choices';
import { WithError } from '@/components/choices/WithError';
import { keyOf } from '@/components/dates/calendarDays';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { useDayNames } from '@/components/dates/useDayNames';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Fields } from '@/components/layout/Fields';
import { FormRows } from '@/components/layout/FormRows';
import { Screen } from '@/components/layout/Screen';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { ActivityIcon } from '@/features/activities/ActivityIcon';
import { useActivityTypes } from '@/features/activities/useActivityTypes';
import { activityName } from '@/features/activities/visual';
import { BabyTag } from '@/features/babies/BabyTag';
import { useBabyOfForm } from '@/features/babies/useBaby';
import { Kept } from '@/features/forms/Kept';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { offerOf } from './kinds';
import { useRoutineForm } from './useRoutineForm';

/** Adds something to the daily routine: what, when, and on which days. */
export default function AddActivityBabySchedule() {
  const baby = useBabyOfForm();
  const { data: types, hasFailed, reload } = useActivityTypes(baby.id);
  const { types: offered, kindsOf } = offerOf(types);
  const form = useRoutineForm(baby, (activityType) => kindsOf(activityType).length > 0);
  const { values, set, isSending, isDone, problemOf } = form;
  const kinds = kindsOf(values.activityType);
  return (
    <Screen
      header={<CustomHeader titleText={localize('label.addActivity')} />}
      footer={<RoundedButton title={localize('babySchedule.save')} loader={isSending} onPress={form.submit} />}
    >
      <Fields isHeld={isSending}>
        <BabyTag baby={baby} />
        <Kept form={form} />
        {types ? (
          <Question title="activity.activityType" refKey="routine-activityType" problem={problemOf('activityType')}>
            <Choices
              look="tiles"
              label={localize('activity.activityType')}
              items={offered.map((activityType) => ({
                value: activityType,
                title: activityName(activityType),
                picture: <ActivityIcon of={activityType} size={RfH(36)} />,
              }))}
              isOn={(activityType) => activityType === values.activityType}
              onPress={(activityType: RoutineType) => form.choose({ activityType, kind: '' })}
            />
          </Question>
        ) : hasFailed ? (
          <LoadFailed onRetry={reload} />
        ) : (
          <ListViewSkeleton lines={2} height={RfH(84)} />
        )}
        {kinds.length > 0 && (
          <Question title="activity.subActivityType" refKey="routine-kind" problem={problemOf('kind')}>
            <Choices
              label={localize('activity.subActivityType')}
              items={kinds.map((kind) => ({
                value: kind,
                title:
                  values.activityType === 'feeding' ? localize(`enum.feedingOptionList.${kind}`) : activityName(kind),
              }))}
              isOn={(kind) => kind === values.kind}
              onPress={(kind) => form.choose({ ...values, kind })}
            />
          </Question>
        )}
        <CustomTextInput
          label={localize('label.title')}
          value={values.title}
          onChangeText={(title) => set({ title })}
          maxLength={ROUTINE_TITLE_LENGTH}
          refKey="routine-title"
          error={problemOf('title')}
        />
        <Times form={form} />
      </Fields>
      <ResultCard
        visible={isDone}
        onClose={form.leave}
        closes={{ outside: false }}
        animation={animations['activity-lottie-success']}
        title={localize('success.YourRoutineAddedSuccessfully')}
        buttons={[{ title: localize('common.done'), onPress: form.leave }]}
      />
      {form.dialogs}
    </Screen>
  );
}

interface QuestionProps {
  title: string;
  refKey: string;
  problem?: string;
  children: ReactNode;
}

const Question = ({ title, refKey, problem, children }: QuestionProps) => (
  <WithError refKey={refKey} error={problem}>
    <CustomText {...type.quiet}>{localize(title)}</CustomText>
    {children}
  </WithError>
);

const [MONTHS_AHEAD, YEARS] = [2, 1];

function Times({ form: { values, set, setFirst, problemOf } }: { form: ReturnType<typeof useRoutineForm> }) {
  const pattern = useSelector(timePatternSelector);
  const { dayName } = useDayNames();
  const [open, setOpen] = useState<'time' | 'first' | 'last'>();
  const { time, first, last } = values;
  const at = dayjs(`${first}T${time}`).toDate();
  const picker = (field: typeof open) => ({ modalOpen: open === field, setOpen: () => setOpen(undefined) });
  return (
    <>
      <FormRows
        rows={[
          {
            key: 'time',
            label: localize('label.time'),
            value: formatDate(at, pattern),
            onPress: () => setOpen('time'),
          },
          {
            key: 'first',
            label: localize('medicine.startDate'),
            value: dayName(first),
            onPress: () => setOpen('first'),
          },
          {
            key: 'last',
            label: localize('label.endDate'),
            value: formatDate(last),
            onPress: () => setOpen('last'),
            refKey: 'routine-last',
            error: problemOf('last'),
          },
        ]}
      />
      <DateTimePicker
        {...picker('time')}
        mode="time"
        minuteInterval={5}
        date={at}
        setDate={(date) => set({ time: dayjs(date).format('HH:mm') })}
      />
      <DateTimePicker
        {...picker('first')}
        mode="date"
        date={first}
        minimumDate={dayjs().startOf('day').toISOString()}
        maximumDate={dayjs().add(MONTHS_AHEAD, 'month').toISOString()}
        setDate={(date) => setFirst(keyOf(date))}
      />
      <DateTimePicker
        {...picker('last')}
        mode="date"
        date={last}
        minimumDate={first}
        maximumDate={dayjs(first).add(YEARS, 'year').toISOString()}
        setDate={(date) => set({ last: keyOf(date) })}
      />
    </>
  );
}
