import type { CallName } from '@contract/calls';
import { savesLog } from '@/features/activityLog/calls';
import { SHOWS_BABIES } from '@/features/babies/calls';
import { call } from '@/foundation/store/call';

const SEARCH = 'POST /patient-tracking/activity/vaccination/{patientId}/search';
const OWN: CallName = 'GET /vaccination/search';

export const getVaccinationSchedule = call(
  'VACCINATION/GET_VACCINATION_SCHEDULE',
  'GET /patient-tracking/activity/vaccination/{patientId}/vaccinationSchedule',
  { isKept: true },
);
export const postVaccinationActivity = savesLog('VACCINATION/POST_VACCINATION_ACTIVITY');

/** The baby follows another country's schedule from now on. */
export const resetVaccination = call(
  'VACCINATION/RESET_VACCINATION',
  'POST /patient-tracking/activity/vaccination/{patientId}/resetVaccinations',
  { outdates: SHOWS_BABIES },
);

export const getVaccinationSearch = call('VACCINATION/GET_VACCINATION_SEARCH', SEARCH);
export const getVaccinationDetails = call('VACCINATION/GET_VACCINATION_DETAILS', 'GET /vaccination/{vaccinationId}');

// Vaccines of one's own

export const getUserVaccineBySearch = call('VACCINATION/USER_VACCINATION_SEARCH', OWN);
export const postCustomVaccinationActivity = call('VACCINATION/POST_CUSTOMVACCINATION_ACTIVITY', 'POST /vaccination', {
  outdates: [OWN, SEARCH],
});
