import { getCareGiveApi } from '@/features/babies/calls';
import { getContactInfo, isParent, parentsWithAccess } from '@/features/babies/emergencyInfo';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BabyRecordList } from '@/features/health/BabyRecordList';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { ContactCard, cardOf } from './ContactCard';
import { ParentForm } from './ContactForm';
import { kindText } from './contacts';

/** A child has room for so many here. */
const MOST = 3;

/** How to reach a baby's parents. */
export default function ParentInfo() {
  const baby = useBabyOfScreen();
  const contacts = useQuery(getContactInfo, { patientId: baby.id });
  const accesses = useQuery(getCareGiveApi, { patientId: baby.id });
  const parents = accesses.data && contacts.data?.filter(isParent);
  const others = parents ? parentsWithAccess(parents, accesses.data!) : [];
  return (
    <BabyRecordList
      title={localize('baby.parentsInfo.parentsInfo')}
      baby={baby}
      hasFailed={contacts.hasFailed || accesses.hasFailed}
      reload={() => {
        contacts.reload();
        accesses.reload();
      }}
      tabs={others.map(cardOf)}
      items={parents}
      wordsOf={({ name }) => [name]}
      empty=""
      card={(parent, onEdit) => <ContactCard {...parent} kind={kindText(parent)} onEdit={onEdit} />}
      addTitle={(parents?.length ?? MOST) < MOST && localize('baby.parentsInfo.addParentInfo')}
      form={(props) => <ParentForm {...props} baby={baby} contacts={parents ?? []} />}
    />
  );
}
