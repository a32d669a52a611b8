import { ACCESS_TYPE } from '@contract/codes';
import { useSelector } from 'react-redux';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { getCareGiveApi } from '@/features/babies/calls';
import { getContactInfo, isForEmergencies, isParent, parentsWithAccess } from '@/features/babies/emergencyInfo';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BabyRecordList } from '@/features/health/BabyRecordList';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { userSelector } from '@/foundation/app/selectors';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { Ambulance } from './Ambulance';
import { ContactCard, cardOf } from './ContactCard';
import { EmergencyContactForm } from './ContactForm';
import { kindText } from './contacts';

/** Whom to call about a baby, without a connection too. */
export default function EmergencyInformation() {
  const baby = useBabyOfScreen();
  const { data, hasFailed, reload } = useQuery(getContactInfo, { patientId: baby.id });
  const { data: accesses = [] } = useQuery(getCareGiveApi, { patientId: baby.id });
  const contacts = data?.filter(isForEmergencies);
  const parents = data?.filter(isParent) ?? [];
  const { id: ownId } = useSelector(userSelector);
  const caregivers = accesses.filter(
    ({ active, accessType, user }) => active && accessType === ACCESS_TYPE.CAREGIVER && user.id !== ownId,
  );
  /** Whoever is alone with the baby calls them first, also where nobody has entered their numbers. */
  const otherParents = parentsWithAccess(parents, accesses);
  return (
    <BabyRecordList
      title={localize('baby.emergencyInformation')}
      tabs={<Ambulance />}
      {...{ baby, hasFailed, reload }}
      items={contacts}
      wordsOf={(contact) => [contact.type, kindText(contact), contact.name, contact.phoneNumber, contact.address]}
      empty={checkPrimaryOrGuardian(baby) ? localize('noData.noEmergencyInformationAdded') : ''}
      card={(contact, onEdit) => <ContactCard {...contact} kind={kindText(contact)} onEdit={onEdit} />}
      addTitle={localize('baby.emergencyInfo.addEmergencyInformationPlus')}
      form={(props) => <EmergencyContactForm {...props} baby={baby} contacts={contacts ?? []} />}
    >
      {parents.length + otherParents.length > 0 && (
        <SectionHeading title={localize('baby.familyCaregiver.parentInfo')} />
      )}
      {parents.map(({ id, name, phoneNumber, ...parent }) => (
        <ContactCard key={id} kind={kindText(parent)} {...{ name, phoneNumber }} />
      ))}
      {otherParents.map(cardOf)}
      {caregivers.length > 0 && <SectionHeading title={localize('baby.familyCaregiver.caregivers')} />}
      {caregivers.map(cardOf)}
    </BabyRecordList>
  );
}
