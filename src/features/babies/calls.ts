import type { Baby } from '@contract/babies';
import type { CallName } from '@contract/calls';
import type { Id } from '@contract/types';
import { SHOWS_LOGS } from '@/features/activities/calls';
import { changeBabies } from '@/foundation/app/calls';
import { call, deletes, send } from '@/foundation/store/call';

/** Much hangs on birth and country: what is due, and what was recorded at birth. */
export const SHOWS_BABIES: CallName[] = ['GET /patient-tracking/patient', ...SHOWS_LOGS];

/** Takes over what the server has stored. */
const keep = (baby: Baby) =>
  changeBabies((babies) =>
    babies.some(({ id }) => id === baby.id)
      ? babies.map((known) => (known.id === baby.id ? baby : known))
      : [...babies, baby],
  );
const saves = { outdates: SHOWS_BABIES, after: (baby: Baby) => [keep(baby)] };

export const addBabyAPI = call('BABY/ADD_BABY', 'POST /patient-tracking/patient', saves);
export const updateBabyAPI = call('BABY/UPDATE_BABY', 'PUT /patient-tracking/patient/{patientId}', saves);
export const setPatientDob = call(
  'GLOBAL/SET_PATIENT_DOB',
  'PUT /patient-tracking/patient/{patientId}/updateDob',
  saves,
);
/** Makes an uploaded picture the photo of a baby. */
export const babyProfileImageAddToDatabase = call(
  'BABYPROFILE/BABY_PROFILE_IMAGE_ADD_TO_DATABASE',
  'PUT /patient-tracking/patient/{patientId}/profileImage',
  saves,
);
export const deleteBabyAPI = call(
  'BABY/DELETE_BABY',
  async (which: { patientId: Id }) => {
    try {
      await send('DELETE /patient-tracking/patient/{patientId}', which);
    } catch (refusal) {
      // The answer to an earlier try may have got lost.
      const left = await send('GET /patient-tracking/patient', {});
      if (left.some(({ id }) => id === which.patientId)) throw refusal;
    }
  },
  {
    outdates: SHOWS_BABIES,
    after: (_, { patientId }) => [changeBabies((babies) => babies.filter(({ id }) => id !== patientId))],
  },
);

// Charts as documents; the server draws them

export const getDownloadGrowthChartPDF = call(
  'GROWTH/GET_DOWNLOAD_GROWTH_CHART_PDF',
  'GET /patient-tracking/activity/download/growth-chart/{patientId}',
);
export const getDownloadTemperatureChartPDF = call(
  'TEMPERATURE/DOWNLOAD_TEMP_CHART_PDF',
  'POST /patient-tracking/activity/download/body-temperature/{patientId}',
);
export const getDownloadTeethingChartPDF = call(
  'TEMPERATURE/DOWNLOAD_TEETH_CHART_PDF',
  'POST /patient-tracking/activity/download/generate-teething-pdf/{patientId}',
);
export const downloadVaccinationScheduler = call(
  'VACCINATION/DOWNLOAD_VACCINATION_SCHEDULER',
  'GET /patient-tracking/activity/download/vaccination-schedule/{patientId}',
);

/** Everybody with access to a baby. The device keeps them: whom to call must be known without a connection too. */
export const getCareGiveApi = call(
  'CAREGIVER/GET_CAREGIVER',
  'GET /patient-tracking/patient/patient-access/{patientId}',
  { isKept: true },
);

/** Says no to an invitation, or cares for a baby no longer. */
export const endOwnAccess = call(
  'CAREGIVER/END_OWN_ACCESS',
  deletes('DELETE /patient-tracking/patient/patient-access/{accessId}?'),
  { outdates: ['GET /patient-tracking/patient/invitations', 'GET /patient-tracking/patient'] },
);
