import type { ActivityInput } from '@contract/activities';
import type { CallName } from '@contract/calls';
import { ERROR_CODE } from '@contract/codes';
import type { Id } from '@contract/types';
import { SHOWS_LOGS } from '@/features/activities/calls';
import { savesLog } from '@/features/activityLog/calls';
import { SHOWS_BABIES } from '@/features/babies/calls';
import { call, type Kept, send } from '@/foundation/store/call';
import { refusalMessage } from '@/foundation/store/outcome';

const SEARCH = 'POST /patient-tracking/activity/vaccination/{patientId}/search';
const OWN: CallName = 'GET /vaccination/search';

export const getVaccinationSchedule = call(
  'VACCINATION/GET_VACCINATION_SCHEDULE',
  'GET /patient-tracking/activity/vaccination/{patientId}/vaccinationSchedule',
  { isKept: true },
);
export const postVaccinationActivity = savesLog('VACCINATION/POST_VACCINATION_ACTIVITY');

interface CardInput {
  patientId: Id;
  doses: { activityId: Id; data: Kept<ActivityInput> }[];
}
/** What stands on a card, one dose after the other. Somebody else may have saved some. */
export const recordCard = call(
  'VACCINATION/RECORD_CARD',
  async ({ patientId, doses }: CardInput) => {
    for (const dose of doses) {
      await send('PUT /patient-tracking/activity/{patientId}/{activityId}', { patientId, ...dose }).catch((error) => {
        if (refusalMessage(error) !== ERROR_CODE.VACCINATION_ALREADY_TRACKED) throw error;
      });
    }
    return { saved: doses.length };
  },
  { outdates: SHOWS_LOGS },
);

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
