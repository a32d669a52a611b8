import { TAXONOMY } from '@contract/codes';
import type { Medicine } from '@contract/medicines';
import { useState } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { TimeList } from '@/components/choices/TimeList';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { NoteField } from '@/components/entries/NoteField';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { useTaxonomy } from '@/features/activities/useTaxonomy';
import { useKeptForm } from '@/features/forms/useKeptForm';
import type { FormToLeave, Question } from '@/features/forms/useLeaving';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { addNewMedicine } from './calls';
import { formName, medicineFormIcon } from './forms';

interface AddNewMedicineProps {
  /** What was searched for. */
  searchValue: string;
  onSuccess: (medicine: Medicine) => void;
  /** Before the page around it is left. */
  question: (form: FormToLeave<{ name: string }>) => Question | undefined;
}

/** A medicine that the directory doesn't have. */
export function AddNewMedicine({ searchValue, onSuccess, question }: AddNewMedicineProps) {
  const [isTried, setTried] = useState(false);
  const [save] = useCall(addNewMedicine, { quiet: true });
  const { data: forms, hasFailed, reload } = useTaxonomy(TAXONOMY.MEDICINE_TYPE);
  const kept = useKeptForm({
    subject: ['medicine', searchValue],
    title: ({ name }) => name,
    initial: { name: searchValue, form: '', notes: '' },
    reopensWith: { newMedicineName: searchValue },
    question,
    refusals: { overlap: 'constantMessages.OVERLAPPING_MEDICINE_MSG' },
  });
  const { set } = kept;
  const { name, form, notes } = kept.values;

  async function next() {
    setTried(true);
    if (!name.trim() || !form) return;
    const own = { isSystemDefined: false as const, name: name.trim(), medicineTypeString: form, notes };
    const saved = await kept.send((stamp) => save({ data: { ...own, compositionData: [], ...stamp } }));
    if (saved.ok) onSuccess(saved.data);
  }

  return (
    <>
      <CustomTextInput
        label={localize('medicine.medicineName')}
        value={name}
        onChangeText={(text) => set({ name: text })}
        maxLength={200}
        error={isTried && !name.trim() ? localize('medicine.pleaseEnterMedicineName') : undefined}
      />
      <TimeList
        rows={[
          {
            key: 'form',
            label: localize('medicine.form'),
            error: isTried && !form ? localize('medicine.pleaseSelectForm') : undefined,
            one: {
              items:
                forms?.results.map((term) => ({
                  title: formName(term.name),
                  value: term.name,
                  image: medicineFormIcon(term.name),
                })) ?? [],
              value: form,
              layout: 'tiles',
              onSelect: ({ value }: { value: string }) => set({ form: value }),
            },
          },
        ]}
      />
      {hasFailed && !forms && <LoadFailed onRetry={reload} />}
      <NoteField value={notes} onChangeText={(text) => set({ notes: text })} />
      <RoundedButton title={localize('medicine.addThis')} loader={kept.isSending} onPress={next} />
      {kept.dialogs}
    </>
  );
}
