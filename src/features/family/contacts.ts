import type { BabyAccess } from '@contract/access';
import { ACCESS_TYPE, CONTACT_TYPE, type ContactType, RELATION } from '@contract/codes';
import type { Contact, ContactEntry } from '@contract/family';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { isSameNumber } from '@/foundation/phone';
import { localize } from '@/foundation/texts';

const RELATIONS: string[] = Object.values(RELATION);

const LABELS: Record<ContactType, string> = {
  [CONTACT_TYPE.FATHER]: 'baby.relation.father',
  [CONTACT_TYPE.MOTHER]: 'baby.relation.mother',
  [CONTACT_TYPE.GUARDIAN]: 'baby.relation.guardian',
  [CONTACT_TYPE.EMERGENCY_CONTACT]: 'baby.emergencyInfoTypeList.emergencyContact',
  [CONTACT_TYPE.EMERGENCY_PAEDIATRICIAN]: 'baby.emergencyInfoTypeList.paediatrician',
  [CONTACT_TYPE.EMERGENCY_FAMILY_DOCTOR]: 'baby.emergencyInfoTypeList.familyDoctor',
  [CONTACT_TYPE.EMERGENCY_NEAREST_HOSPITAL]: 'baby.emergencyInfoTypeList.nearestHospital',
  [CONTACT_TYPE.EMERGENCY_OTHER]: 'baby.emergencyInfoTypeList.other',
};

export const typeText = (type: ContactType) => localize(LABELS[type]);

/** Who somebody is to the baby, in the family's own word where the list has none. */
export const kindText = ({ type, subType }: Pick<Contact, 'type' | 'subType'>) => subType || typeText(type);

export type ContactValues = Record<'type' | 'subType' | 'name' | 'phone' | 'address', string>;

export const valuesOf = (contact?: Contact): ContactValues => ({
  type: contact?.type ?? '',
  subType: contact?.subType ?? '',
  name: contact?.name ?? '',
  phone: contact?.phoneNumber ?? '',
  address: contact?.address ?? '',
});

export const toContact = ({ type, subType, name, phone, address }: ContactValues): ContactEntry => ({
  type: type as ContactType,
  subType: type === CONTACT_TYPE.EMERGENCY_OTHER ? subType.trim() : null,
  name: name.trim(),
  phoneNumber: phone,
  address: address.trim(),
});

/** Two parents can't be called on one number. */
export const isTaken = (phone: string, others: Contact[]) =>
  others.some(({ phoneNumber }) => isSameNumber(phone, phoneNumber));

/** Relations are any word that the family has entered; the usual ones are there in each language. */
export const relationText = (relation: string) =>
  RELATIONS.includes(relation) ? localize(`baby.relation.${relation}`) : capitalizeFirstLetter(relation);

/** What somebody is to the baby, and more than others may: "Father, guardian". */
export function rightsText({ relation, accessType }: Pick<BabyAccess, 'relation' | 'accessType'>) {
  const right = accessType === ACCESS_TYPE.PRIMARY ? localize('family.mainParent') : relationText(accessType);
  const own = relationText(relation);
  return own === right ? own : `${own}, ${right.toLowerCase()}`;
}
