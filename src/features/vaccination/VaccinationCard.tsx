import { ACTIVITY_STATUS } from '@contract/codes';
import type { Id, Iso } from '@contract/types';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { WithError } from '@/components/choices/WithError';
import { CustomDatePicker } from '@/components/dates/CustomDatePicker';
import { useNow } from '@/components/dates/useNow';
import { focusField } from '@/components/entries/CustomTextInput';
import { Card } from '@/components/layout/Card';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { useBabyOfForm } from '@/features/babies/useBaby';
import { FormPage } from '@/features/forms/FormPage';
import { useKeptForm } from '@/features/forms/useKeptForm';
import { birthOf } from '@/foundation/dates';
import { toggled } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';
import { getVaccinationSchedule, recordCard } from './calls';
import { type DoseGroup, groupByAge, isAnswered, stageOf, vaccineName } from './doses';
import { dayOnCard, vaccinationLog } from './vaccinationLog';

const { COMPLETED, PENDING } = ACTIVITY_STATUS;
const ALL = 'all';
const GIVEN = 'vaccination-given';

interface Values {
  given: Id[];
  /** Somebody has tried to save them, and some may be saved. */
  tried?: Id[];
  /** By age: one day for all, as it is shown. What one of them plans may move while the others are saved. */
  days: Record<string, Iso>;
}
const EMPTY: Values = { given: [], days: {} };

/** Whoever joins with an older baby copies its card: what was given at one age, at one stroke. */
export default function VaccinationCard() {
  const baby = useBabyOfForm();
  const { data, hasFailed, reload } = useQuery(getVaccinationSchedule, { patientId: baby.id });
  const now = useNow(data);
  const [isTried, setTried] = useState(false);
  const [save] = useCall(recordCard, { quiet: true });
  const form = useKeptForm({
    subject: ['vaccination-card', baby.id],
    title: 'vaccination.fromCard',
    baby,
    initial: EMPTY,
  });
  const { given, days, tried = [] } = form.values;
  const open = (data?.results ?? []).filter(
    (dose) => tried.includes(dose.id) || (!isAnswered(dose) && stageOf(dose, now) !== 'later'),
  );
  const ages = groupByAge(open);
  const chosen = ages.flatMap(({ id, doses }) =>
    doses
      .filter((dose) => given.includes(dose.id))
      .map((dose) => ({ dose, status: COMPLETED, time: dayOnCard({ startDate: days[id]! }, baby) })),
  );
  const takenBack = open
    .filter(({ id }) => tried.includes(id) && !given.includes(id))
    .map((dose) => ({ dose, status: PENDING, time: dose.startDate }));
  const isEmpty = !chosen.length && !takenBack.length;

  function press({ id: age, doses }: DoseGroup, value: Id) {
    const ids = doses.map(({ id }) => id);
    const others = given.filter((id) => !ids.includes(id));
    const isWhole = ids.every((id) => given.includes(id));
    const [first] = value === ALL ? doses : doses.filter(({ id }) => id === value);
    form.set({
      given: value !== ALL ? toggled(given, value) : isWhole ? others : [...others, ...ids],
      days: { [age]: dayOnCard(first!, baby), ...days },
    });
  }
  async function submit() {
    setTried(true);
    if (isEmpty) return focusField(GIVEN);
    const doses = [...chosen, ...takenBack].map(({ dose: shown, status, time }) => {
      const dose = { ...shown, status: PENDING }; // as it was before the first try: what others have answered since stays
      const log = vaccinationLog({ vaccine: dose.details, baby, mode: 'record', dose, isVisit: false });
      const record = log.toRecord({ status, time, symptoms: [] });
      return { activityId: dose.id, record };
    });
    // What an earlier try has saved is corrected with the rest.
    const saved = await form.send(
      (stamp) =>
        save({
          patientId: baby.id,
          doses: doses.map(({ activityId, record }) => ({ activityId, data: { ...record, ...stamp } })),
        }),
      { settled: { tried: doses.map(({ activityId }) => activityId) } },
    );
    if (!saved.ok) return;
    showToast({ text1: localize('success.Vaccination_recorded_successfully') });
    form.leave();
  }
  const saveTitle = chosen.length
    ? localize('vaccination.saveGiven', { count: chosen.length })
    : localize(isEmpty ? 'vaccination.chooseGiven' : 'common.save');
  return (
    <FormPage title={localize('vaccination.fromCard')} saveTitle={saveTitle} onSave={submit} form={form}>
      {!data && (hasFailed ? <LoadFailed onRetry={reload} /> : <ListViewSkeleton lines={4} height={RfH(150)} />)}
      {data && (
        <WithError
          refKey={GIVEN}
          error={isTried && open.length > 0 && isEmpty ? localize('validation.chooseOne') : undefined}
        >
          <CustomText {...type.body}>
            {localize(open.length ? 'vaccination.tickGiven' : 'vaccination.nothingOpen', { babyName: baby.firstName })}
          </CustomText>
        </WithError>
      )}
      {ages.map(({ id, title, doses }) => (
        <Card key={id} style={styles.age}>
          <CustomText {...type.section} role="heading">
            {title}
          </CustomText>
          <Choices
            multiple
            label={title}
            items={[
              ...(doses.length > 1 ? [{ value: ALL, title: localize('common.all') }] : []),
              ...doses.map((dose) => ({ value: dose.id, title: vaccineName(dose.details) })),
            ]}
            isOn={(value) => (value === ALL ? doses.every((dose) => given.includes(dose.id)) : given.includes(value))}
            onPress={(value) => press({ id, title, doses }, value)}
          />
          {doses.some((dose) => given.includes(dose.id)) && (
            <CustomDatePicker
              label={localize('vaccination.whenGiven')}
              value={days[id]}
              onChange={(day) => form.set({ days: { ...days, [id]: day.toISOString() } })}
              minimumDate={new Date(birthOf(baby))}
              maximumDate={now}
            />
          )}
        </Card>
      ))}
    </FormPage>
  );
}

const styles = StyleSheet.create({ age: { gap: RfH(12) } });
