import { HEALTH_INFO_TYPE, MEDICAL_CONDITION, type MedicalCondition } from '@contract/codes';
import { localize } from '@/foundation/texts';
import { conditionText } from './conditions';
import { HealthForm, type HealthFormProps } from './HealthForm';
import { MedicalConditionsSearch } from './MedicalConditionsSearch';

/** A medical condition of a baby, or one that runs in the family. */
export function ConditionForm({ kind, ...form }: HealthFormProps & { kind: MedicalCondition }) {
  const text = (name: string, values?: Parameters<typeof localize>[1]) =>
    localize(`baby.medicalHistory.${name}`, values);
  return (
    <HealthForm
      {...form}
      kind={{ type: HEALTH_INFO_TYPE.MEDICAL_HISTORY, subType: kind }}
      words={{
        title: text(kind === MEDICAL_CONDITION.CHILDREN ? 'ofBaby' : 'ofParents', { babyName: form.baby.firstName }),
        saveTitle: localize('health.saveCondition'),
        name: text('condition'),
        placeholder: localize('common.search'),
        noName: 'validation.pleaseEnterCondition',
        description: localize('common.notes'),
        isListed: (condition) => text('medicalConditionAllreadyExist', { condition }),
      }}
      nameText={conditionText}
      search={(search) => <MedicalConditionsSearch {...search} kind={kind} />}
    />
  );
}
