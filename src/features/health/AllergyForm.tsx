import { ALLERGY_TYPE, type AllergyType, HEALTH_INFO_TYPE } from '@contract/codes';
import { allergenText } from '@/features/babies/allergies';
import { SearchMedicineChemicalModal } from '@/features/medicine/SearchMedicineChemicalModal';
import { localize } from '@/foundation/texts';
import { AllergicSearch } from './AllergicSearch';
import { HealthForm, type HealthFormProps } from './HealthForm';

const PLACEHOLDERS: Record<AllergyType, string> = {
  [ALLERGY_TYPE.MEDICINE]: 'medicine.searchMedicinePlaceholder',
  [ALLERGY_TYPE.FOOD]: 'activity.searchFood',
  [ALLERGY_TYPE.OTHERS]: 'baby.allergiesMain.allergicToPlaceholder',
};

const SEARCHES: Partial<Record<AllergyType, Parameters<typeof HealthForm>[0]['search']>> = {
  [ALLERGY_TYPE.MEDICINE]: ({ visible, onClose, onPick }) => (
    <SearchMedicineChemicalModal
      modalVisible={visible}
      closeModal={onClose}
      title={localize('medicine.searchMedicine')}
      selectedMedicine={(found) => onPick(typeof found === 'string' ? found : found.name)}
      setMedicineData={onPick}
    />
  ),
  [ALLERGY_TYPE.FOOD]: (search) => <AllergicSearch {...search} />,
};

/** An allergy of a baby: to a medicine or a food that has a name already, or to anything else. */
export function AllergyForm({ kind, ...form }: HealthFormProps & { kind: AllergyType }) {
  const text = (name: string, values?: Parameters<typeof localize>[1]) =>
    localize(`baby.allergiesMain.${name}`, values);
  const details = kind === ALLERGY_TYPE.MEDICINE ? 'allergicReaction' : 'allergicDetails';
  return (
    <HealthForm
      {...form}
      kind={{ type: HEALTH_INFO_TYPE.ALLERGY, subType: kind }}
      words={{
        title: text(form.record ? 'editAllergy' : 'AddTypeAllergy', { babyName: form.baby.firstName }),
        saveTitle: localize('health.saveAllergy'),
        name: text('allergicTo'),
        placeholder: localize(PLACEHOLDERS[kind]),
        noName: 'validation.pleaseEnterAllergyName',
        description: text(`${details}CamelCase`),
        noDescription: text('pleaseEnterAllergieName', { allergyName: text(details) }),
        isListed: (allergy) => text('allergyAllreadyExist', { allergy }),
      }}
      nameText={(name) => allergenText(name, kind)}
      search={SEARCHES[kind]}
    />
  );
}
