import { SectionHeading } from '@/components/layout/SectionHeading';
import { getContactInfo, isForEmergencies, isParent } from '@/features/babies/emergencyInfo';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BabyRecordList } from '@/features/health/BabyRecordList';
import { BabyAccessTypeEnum } from '@/foundation/enums';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { Ambulance } from './Ambulance';
import { ContactCard } from './ContactCard';
import { EmergencyContactForm } from './ContactForm';
import { getCareGiveApi } from './calls';
import { kindText, relationText } from './contacts';

/** Whom to call about a baby, without a connection too. */
export default function EmergencyInformation() {
  const baby = useBabyOfScreen();
  const { data, hasFailed, reload } = useQuery(getContactInfo, { patientId: baby.id });
  const { data: accesses = [] } = useQuery(getCareGiveApi, { patientId: baby.id });
  const contacts = data?.filter(isForEmergencies);
  const parents = data?.filter(isParent) ?? [];
  const caregivers = accesses.filter(({ accessType, active }) => active && accessType === BabyAccessTypeEnum.CAREGIVER);
  return (
    <BabyRecordList
      title={localize('baby.emergencyInformation')}
      tabs={<Ambulance />}
      {...{ baby, hasFailed, reload }}
      items={contacts}
      wordsOf={(contact) => [contact.type, kindText(contact), contact.name, contact.phoneNumber, contact.address]}
      empty={localize('noData.noEmergencyInformationAdded')}
      card={(contact, onEdit) => <ContactCard {...contact} kind={kindText(contact)} onEdit={onEdit} />}
      addTitle={localize('baby.emergencyInfo.addEmergencyInformationPlus')}
      form={(props) => <EmergencyContactForm {...props} baby={baby} contacts={contacts ?? []} />}
    >
      {caregivers.length > 0 && <SectionHeading title={localize('baby.familyCaregiver.caregivers')} />}
      {caregivers.map(({ id, relation, user }) => (
        <ContactCard key={id} name={user.displayName} kind={relationText(relation)} phoneNumber={user.phoneNumber} />
      ))}
      {parents.length > 0 && <SectionHeading title={localize('baby.familyCaregiver.parentInfo')} />}
      {parents.map(({ id, name, phoneNumber, ...parent }) => (
        <ContactCard key={id} kind={kindText(parent)} {...{ name, phoneNumber }} />
      ))}
    </BabyRecordList>
  );
}
