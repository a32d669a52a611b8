import { getContactInfo, isParent } from '@/features/babies/emergencyInfo';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BabyRecordList } from '@/features/health/BabyRecordList';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { ContactCard } from './ContactCard';
import { ParentForm } from './ContactForm';
import { kindText } from './contacts';

/** A child has room for so many here. */
const MOST = 3;

/** How to reach a baby's parents. */
export default function ParentInfo() {
  const baby = useBabyOfScreen();
  const { data, hasFailed, reload } = useQuery(getContactInfo, { patientId: baby.id });
  const parents = data?.filter(isParent);
  return (
    <BabyRecordList
      title={localize('baby.parentsInfo.parentsInfo')}
      {...{ baby, hasFailed, reload }}
      items={parents}
      wordsOf={({ name }) => [name]}
      empty={localize('noData.noParentInfoAdded')}
      card={(parent, onEdit) => <ContactCard {...parent} kind={kindText(parent)} onEdit={onEdit} />}
      addTitle={(parents?.length ?? MOST) < MOST && localize('baby.parentsInfo.addParentInfo')}
      form={(props) => <ParentForm {...props} baby={baby} contacts={parents ?? []} />}
    />
  );
}
