import { HEALTH_INFO_TYPE, MEDICAL_CONDITION, type MedicalCondition } from '@contract/codes';
import { useState } from 'react';
import { TabBar } from '@/components/layout/TabBar';
import { useParams } from '@/components/navigation';
import { getHealthInfo } from '@/features/babies/allergies';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { BabyRecordList } from './BabyRecordList';
import { ConditionForm } from './ConditionForm';
import { conditionText } from './conditions';
import { HealthCard } from './HealthCard';

const TABS: { id: MedicalCondition; title: string }[] = [
  { id: MEDICAL_CONDITION.CHILDREN, title: 'baby.babys' },
  { id: MEDICAL_CONDITION.ADULT, title: 'baby.parents' },
];

/** What a baby has been ill with, and what runs in the family. */
export default function MedicalConditions() {
  const baby = useBabyOfScreen();
  const { goesOn } = useParams<'MedicalRecord'>();
  const [tab, setTab] = useState((goesOn?.kind as MedicalCondition | undefined) ?? MEDICAL_CONDITION.CHILDREN);
  const { data, hasFailed, reload } = useQuery(getHealthInfo, baby.id ? { patientId: baby.id } : undefined);
  const conditions = data?.filter(({ type, subType }) => type === HEALTH_INFO_TYPE.MEDICAL_HISTORY && subType === tab);
  return (
    <BabyRecordList
      title={localize('baby.medicalHistory.medicalHistory')}
      {...{ baby, hasFailed, reload }}
      tabs={<TabBar tabList={TABS} selectedTab={tab} onPress={setTab} />}
      items={conditions}
      wordsOf={({ type, name, description }) => [type, name, conditionText(name), description]}
      empty={localize('noData.noMedicineConditionsAdded')}
      card={({ name, description }, onEdit) => <HealthCard name={conditionText(name)} {...{ description, onEdit }} />}
      addTitle={localize('baby.medicalHistory.addMedicalCondition')}
      form={(props) => <ConditionForm {...props} baby={baby} kind={tab} listed={conditions ?? []} />}
    />
  );
}
