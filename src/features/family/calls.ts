import type { Contact, ContactInput } from '@contract/family';
import type { Id } from '@contract/types';
import { call, deletes, type Kept, send } from '@/foundation/store/call';

const CONTACTS = 'GET /patient-tracking/patient/contact-info/{patientId}';
const ACCESSES = 'GET /patient-tracking/patient/patient-access/{patientId}';

const INVITATIONS = 'GET /patient-tracking/patient/invitations';
export const getInvitations = call('CAREGIVER/GET_INVITATIONS', INVITATIONS);
export const acceptInvitation = call(
  'CAREGIVER/ACCEPT_INVITATION',
  'PUT /patient-tracking/patient/patient-access/{accessId}/accept',
  { outdates: [INVITATIONS, 'GET /patient-tracking/patient'] },
);

interface ContactChange {
  patientId: Id;
  /** Of the one that is changed; a new one has none. */
  editId?: Id;
  data: Kept<ContactInput>;
}

export const addEditContactInfo = call(
  'ADD_PARENTSINFO/ADD_EDIT_CONTACT_INFO',
  ({ patientId, editId, data }: ContactChange): Promise<Contact> =>
    editId
      ? send('PUT /patient-tracking/patient/contact-info/{patientId}/{recordId}', { patientId, recordId: editId, data })
      : send('POST /patient-tracking/patient/contact-info/{patientId}', { patientId, data }),
  { outdates: [CONTACTS] },
);
export const deleteContactInfo = call(
  'ADD_PARENTSINFO/DELETE_CONTACT_INFO',
  deletes('DELETE /patient-tracking/patient/contact-info/{patientId}/{recordId}'),
  { outdates: [CONTACTS] },
);

export const updateCareGiver = call(
  'CAREGIVER/UPDATE_CAREGIVER',
  'PUT /patient-tracking/patient/patient-access/{accessId}/updateActive?',
  { outdates: [ACCESSES] },
);
export const updateCareGiveApiCall = call(
  'USER_ONBOARDING/UPDATE_CAREGIVER_APICALL',
  'PUT /patient-tracking/patient/patient-access/{accessId}',
  { outdates: [ACCESSES] },
);

export const addCareGiveApiCall = call(
  'USER_ONBOARDING/ADD_CAREGIVER_APICALL',
  'POST /patient-tracking/patient/patient-access',
  { outdates: [ACCESSES] },
);
