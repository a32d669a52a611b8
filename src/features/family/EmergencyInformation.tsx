import type { BabyAccess } from '@contract/access';
import { ACCESS_TYPE } from '@contract/codes';
import { useSelector } from 'react-redux';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { getCareGiveApi } from '@/features/babies/calls';
import { getContactInfo, isForEmergencies, isParent } from '@/features/babies/emergencyInfo';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BabyRecordList } from '@/features/health/BabyRecordList';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { userSelector } from '@/foundation/app/selectors';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { Ambulance } from './Ambulance';
import { ContactCard } from './ContactCard';
import { EmergencyContactForm } from './ContactForm';
import { isTaken, kindText, relationText } from './contacts';

const contactOf = ({ id, relation, user }: BabyAccess) => (
  <ContactCard key={id} name={user.displayName} kind={relationText(relation)} phoneNumber={user.phoneNumber} />
);

/** Whom to call about a baby, without a connection too. */
export default function EmergencyInformation() {
  const baby = useBabyOfScreen();
  const { data, hasFailed, reload } = useQuery(getContactInfo, { patientId: baby.id });
  const { data: accesses = [] } = useQuery(getCareGiveApi, { patientId: baby.id });
  const contacts = data?.filter(isForEmergencies);
  const parents = data?.filter(isParent) ?? [];
  const { id: ownId } = useSelector(userSelector);
  const others = accesses.filter(({ active, user }) => active && user.id !== ownId);
  const caregivers = others.filter(({ accessType }) => accessType === ACCESS_TYPE.CAREGIVER);
  /** Whoever is alone with the baby calls them first, also where nobody has entered their numbers. */
  const parentsWithAccess = others.filter(
    ({ accessType, user }) =>
      accessType !== ACCESS_TYPE.CAREGIVER && user.phoneNumber && !isTaken(user.phoneNumber, parents),
  );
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
      {parents.length + parentsWithAccess.length > 0 && (
        <SectionHeading title={localize('baby.familyCaregiver.parentInfo')} />
      )}
      {parents.map(({ id, name, phoneNumber, ...parent }) => (
        <ContactCard key={id} kind={kindText(parent)} {...{ name, phoneNumber }} />
      ))}
      {parentsWithAccess.map(contactOf)}
      {caregivers.length > 0 && <SectionHeading title={localize('baby.familyCaregiver.caregivers')} />}
      {caregivers.map(contactOf)}
    </BabyRecordList>
  );
}
