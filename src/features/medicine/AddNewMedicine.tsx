import { OVERLAP_STATUS, TAXONOMY } from '@contract/codes';
import type { Medicine } from '@contract/medicines';
import { useState } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { TimeList } from '@/components/choices/TimeList';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { NoteField } from '@/components/entries/NoteField';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { useTaxonomy } from '@/features/activities/useTaxonomy';
import { alertBox } from '@/foundation/helpers';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { uuid } from '@/foundation/uuid';
import { addNewMedicine } from './calls';
import { formName, medicineFormIcon } from './forms';

interface AddNewMedicineProps {
  /** What was searched for. */
  searchValue: string;
  onSuccess: (medicine: Medicine) => void;
}

/** A medicine that the directory doesn't have. */
export function AddNewMedicine({ searchValue, onSuccess }: AddNewMedicineProps) {
  const [name, setName] = useState(searchValue);
  const [form, setForm] = useState('');
  const [notes, setNotes] = useState('');
  const [isTried, setTried] = useState(false);
  const [draftId] = useState(uuid);
  const [save, isSaving] = useCall(addNewMedicine, { quiet: true });
  const { data: forms, hasFailed, reload } = useTaxonomy(TAXONOMY.MEDICINE_TYPE);

  async function next() {
    setTried(true);
    if (!name.trim() || !form) return;
    const saved = await save({
      data: {
        isSystemDefined: false,
        name: name.trim(),
        medicineTypeString: form,
        notes,
        compositionData: [],
        draftId,
      },
    });
    if (saved.ok) return onSuccess(saved.data);
    if (saved.superseded) return;
    const isTaken = saved.error?.status === OVERLAP_STATUS;
    alertBox(
      localize(isTaken ? 'constantMessages.OVERLAPPING_MEDICINE_MSG' : refusalMessage(saved.error) || 'log.notSaved'),
      isTaken || refusalMessage(saved.error) ? '' : localize('log.nothingLost'),
    );
  }

  return (
    <>
      <CustomTextInput
        label={localize('medicine.medicineName')}
        value={name}
        onChangeText={setName}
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
              onSelect: ({ value }: { value: string }) => setForm(value),
            },
          },
        ]}
      />
      {hasFailed && !forms && <LoadFailed onRetry={reload} />}
      <NoteField value={notes} onChangeText={setNotes} />
      <RoundedButton title={localize('medicine.addThis')} loader={isSaving} onPress={next} />
    </>
  );
}
