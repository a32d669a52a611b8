import type { CallName } from '@contract/calls';
import type { PlanInput } from '@contract/medicines';
import type { Id } from '@contract/types';
import { SHOWS_LOGS } from '@/features/activities/calls';
import { savesLog } from '@/features/activityLog/calls';
import { call, deletes, type Kept, send } from '@/foundation/store/call';

const SHOWS_PLANS: CallName[] = [
  ...SHOWS_LOGS,
  'GET /patient-tracking/btmedicine/{planId}',
  'POST /patient-tracking/btmedicine/search',
  'GET /patient-tracking/btmedicine/{patientId}/recent-medicines',
];

// Doses

export const getMedicinePlans = call(
  'MEDICINE/GET_MEDICINE_PLANS',
  'GET /patient-tracking/btmedicine/{patientId}/medicine-schedule',
);
export const getAsNeededMedicine = call(
  'MEDICINE/GET_AS_NEEDED_MEDICINE',
  'GET /patient-tracking/btmedicine/{patientId}/get-as-needed-medicines',
);
export const getMedicationDetailByActivityId = call(
  'MEDICINE/GET_MEDICATION_DETAILS_BYACTIVITY_ID',
  'GET /patient-tracking/activity/{activityId}',
);
export const submitDose = savesLog('MEDICINE/POST_MEDICINE_STATUS');

// Plans

interface PlanToSave {
  patientId: Id;
  /** The plan to change; none makes a new one. */
  planId?: Id;
  data: Kept<PlanInput>;
}

export const submitPlan = call(
  'MEDICINE/POST_AMEDICINE',
  ({ patientId, planId, data }: PlanToSave) =>
    planId
      ? send('PUT /patient-tracking/btmedicine/{planId}', { planId, data })
      : send('POST /patient-tracking/btmedicine/{patientId}', { patientId, data }),
  { outdates: SHOWS_PLANS },
);
export const deleteAMedicine = call(
  'MEDICINE/DELETE_A_MEDICINE',
  deletes('DELETE /patient-tracking/btmedicine/{planId}'),
  { outdates: SHOWS_PLANS },
);
export const getMedicationDetails = call(
  'MEDICINE/GET_MEDICATION_DETAILS',
  'GET /patient-tracking/btmedicine/{planId}',
);
export const getMyActiveMedicinePrescription = call(
  'MEDICINE/MY_ACTIVE_MEDICINE_PRESCRIPTION',
  'POST /patient-tracking/btmedicine/search',
);
export const getMedicineLatestActivity = call(
  'MEDICINE/GET_MEDICINE_LATEST_ACTIVITY',
  'GET /patient-tracking/activity/medicine/latest-activity/{planId}',
);

// Medicines

export const getRecentCustomMedicineSearchList = call(
  'MEDICINE/GET_RECENT_CUSTOM_MEDICINE_SEARCH_LIST',
  'GET /patient-tracking/btmedicine/{patientId}/recent-medicines',
);
export const getCustomMedicineSearchList = call('MEDICINE/GET_CUSTOM_MEDICINE_SEARCH_LIST', 'GET /medicine/search');
export const getMedicineSearchList = call('MEDICINE/GET_MEDICINE_SEARCH_LIST', 'GET /healthcare/medicine/search');
export const getMedicineDetailByIdInHealthCare = call(
  'MEDICINE/GET_MEDICINE_DETAIL_BYID_INHEALTHCARE',
  'GET /healthcare/medicine/{directoryId}',
);
export const addNewMedicine = call('MEDICINE/ADD_MEDICINE', 'POST /medicine', { outdates: ['GET /medicine/search'] });
export const getMedicineCompositionSearch = call(
  'MEDICINE/GET_MEDICINE_COMPOSITION_SEARCH',
  'GET /medicine/search-composition/{text}',
);
