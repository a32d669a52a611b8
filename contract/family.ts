import { z } from 'zod';
import { ALLERGY_TYPE, CONTACT_TYPE, HEALTH_INFO_TYPE, MEDICAL_CONDITION } from './codes';
import { draft, optional, orBlank, phone, text } from './common';
import type { Done, Id, Iso } from './types';

export const contactBody = z
  .object({
    ...draft,
    type: z.enum(CONTACT_TYPE),
    subType: optional(text(100)),
    name: text(200).min(1),
    phoneNumber: orBlank(phone),
    address: orBlank(text(500)),
  })
  .transform(({ subType, ...contact }) => ({
    ...contact,
    /** The family's own word for a kind that the list doesn't have. */
    subType: contact.type === CONTACT_TYPE.EMERGENCY_OTHER && subType ? subType : null,
  }));
export type ContactInput = z.infer<typeof contactBody>;
export type ContactEntry = Omit<ContactInput, 'shownDate'>;
export type Contact = ContactEntry & { id: Id; updatedDate: Iso };

const about = { ...draft, name: text(200).min(1), description: orBlank(text(5000)) };
export const healthInfoBody = z.discriminatedUnion('type', [
  z.object({ type: z.literal(HEALTH_INFO_TYPE.ALLERGY), subType: z.enum(ALLERGY_TYPE), ...about }),
  z.object({ type: z.literal(HEALTH_INFO_TYPE.MEDICAL_HISTORY), subType: z.enum(MEDICAL_CONDITION), ...about }),
]);
/** What it is about stays: only the description can be changed. */
export const healthInfoChange = z.object({ ...draft, description: about.description });
export type HealthEntry = z.infer<typeof healthInfoBody>;
export type HealthInfo = HealthEntry & {
  id: Id;
  updatedDate: Iso;
  /** Of an allergy to a medicine of the directory: what it is made of. */
  contents?: string[];
};

export interface FamilyCalls {
  'GET /patient-tracking/patient/contact-info/{patientId}': { answer: Contact[] };
  'POST /patient-tracking/patient/contact-info/{patientId}': { data: ContactInput; answer: Contact };
  'PUT /patient-tracking/patient/contact-info/{patientId}/{recordId}': { data: ContactInput; answer: Contact };
  'DELETE /patient-tracking/patient/contact-info/{patientId}/{recordId}': { answer: Done };
  'GET /patient-tracking/patient/health-info/{patientId}': { answer: HealthInfo[] };
  'POST /patient-tracking/patient/health-info/{patientId}': { data: HealthEntry; answer: HealthInfo };
  'PUT /patient-tracking/patient/health-info/{patientId}/{recordId}': {
    data: z.infer<typeof healthInfoChange>;
    answer: HealthInfo;
  };
  'DELETE /patient-tracking/patient/health-info/{patientId}/{recordId}': { answer: Done };
}
