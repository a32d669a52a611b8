import { ALLERGY_TYPE, type AllergyType, HEALTH_INFO_TYPE } from '@contract/codes';
import type { HealthInfo } from '@contract/family';
import type { Baby } from '@contract/types';
import { useState } from 'react';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { SearchMedicineChemicalModal } from '@/features/medicine/SearchMedicineChemicalModal';
import { alertBox } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { AllergicSearch } from './AllergicSearch';
import { allergenText } from './allergens';
import type { RecordFormProps } from './BabyRecordList';
import { FormSheet } from './FormSheet';
import { addEditHealthInfo, deleteHealthInfo } from './healthInfo';
import { useSheetForm } from './useSheetForm';

const LONGEST_NAME = 40;

interface AllergyFormProps extends RecordFormProps<HealthInfo> {
  baby: Baby;
  kind: AllergyType;
  /** Of the same kind. */
  allergies: HealthInfo[];
}

/** An allergy of a baby. What it is about is found in a catalogue, but for what is neither medicine nor food. */
export function AllergyForm({ baby, kind, allergies, record, visible, onClose }: AllergyFormProps) {
  const [isSearching, setSearching] = useState(false);
  const [save] = useCall(addEditHealthInfo, { quiet: true });
  const [remove] = useCall(deleteHealthInfo, { quiet: true });
  const patientId = baby.id;
  const isMedicine = kind === ALLERGY_TYPE.MEDICINE;
  const details = localize(`baby.allergiesMain.${isMedicine ? 'allergicReaction' : 'allergicDetails'}CamelCase`);
  const form = useSheetForm({
    ...{ baby, onClose },
    kind: `allergy ${kind}`,
    id: record?.id,
    initial: { name: record?.name ?? '', description: record?.description ?? '' },
    problemsOf: ({ name, description }) => ({
      name: name.trim() ? undefined : 'validation.pleaseEnterAllergyName',
      description: description.trim()
        ? undefined
        : localize('baby.allergiesMain.pleaseEnterAllergieName', {
            allergyName: localize(`baby.allergiesMain.${isMedicine ? 'allergicReaction' : 'allergicDetails'}`),
          }),
    }),
    title: 'name',
    clash: ['name', 'constantMessages.OVERLAPPING_ALLERGY_MSG'],
    save: ({ name, description }, draftId) =>
      save({
        patientId,
        editId: record?.id,
        data: { type: HEALTH_INFO_TYPE.ALLERGY, subType: kind, name, description, ...(!record && { draftId }) },
      }),
    remove: record && (() => remove({ patientId, recordId: record.id })),
  });

  function pick(name: string, description = '') {
    setSearching(false);
    if (allergies.some((allergy) => allergy.name === name)) {
      const allergy = allergenText(name, kind);
      return alertBox(localize('baby.allergiesMain.allergyAllreadyExist', { allergy }));
    }
    form.set('name', name);
    form.set('description', description);
  }
  const name = form.field('name', 'description');
  const isTyped = kind === ALLERGY_TYPE.OTHERS;
  return (
    <>
      <FormSheet
        visible={visible && !isSearching}
        title={localize(record ? 'baby.allergiesMain.editAllergy' : 'baby.allergiesMain.AddTypeAllergy', {
          babyName: baby.firstName,
        })}
        saveTitle={localize('health.saveAllergy')}
        form={form}
      >
        <CustomTextInput
          {...name}
          value={allergenText(name.value, kind)}
          editable={name.editable && !record}
          label={localize('baby.allergiesMain.allergicTo')}
          placeholder={localize(
            isTyped
              ? 'baby.allergiesMain.allergicToPlaceholder'
              : isMedicine
                ? 'medicine.searchMedicinePlaceholder'
                : 'activity.searchFood',
          )}
          maxLength={LONGEST_NAME}
          onPress={isTyped ? undefined : () => setSearching(true)}
        />
        <CustomTextInput {...form.field('description')} label={details} multiline />
      </FormSheet>
      {isMedicine ? (
        <SearchMedicineChemicalModal
          modalVisible={visible && isSearching}
          closeModal={() => setSearching(false)}
          title={localize('medicine.searchMedicine')}
          selectedMedicine={(found) => pick(typeof found === 'string' ? found : found.name)}
          setMedicineData={pick}
        />
      ) : (
        <AllergicSearch visible={visible && isSearching} onClose={() => setSearching(false)} onClick={pick} />
      )}
    </>
  );
}
