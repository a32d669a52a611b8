import type { CallName } from '@contract/calls';
import type { HealthEntry } from '@contract/family';
import type { Id, Iso } from '@contract/types';
import { call, deletes, type Kept, send } from '@/foundation/store/call';

const outdates: CallName[] = ['GET /patient-tracking/patient/health-info/{patientId}'];

interface HealthChange {
  patientId: Id;
  /** Of the record that is changed; a new one has none. */
  editId?: Id;
  data: Kept<HealthEntry> & { shownDate?: Iso };
}

/** Allergies and medical conditions. What a stored one is about stays: only its description changes. */
export const addEditHealthInfo = call(
  'ALLERGIES/ADD_EDIT_HEALTH_INFO',
  ({ patientId, editId, data }: HealthChange) =>
    editId
      ? send('PUT /patient-tracking/patient/health-info/{patientId}/{recordId}', { patientId, recordId: editId, data })
      : send('POST /patient-tracking/patient/health-info/{patientId}', { patientId, data }),
  { outdates },
);
export const deleteHealthInfo = call(
  'ALLERGIES/DELETE_HEALTH_INFO',
  deletes('DELETE /patient-tracking/patient/health-info/{patientId}/{recordId}'),
  { outdates },
);
