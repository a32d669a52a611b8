import { Api } from '@/foundation/api';
import { USER_BASE_API_URL as USER } from '@/foundation/config';
import { buildQueryParamsUrl, replaceVariables } from '@/foundation/helpers';
import type { PayloadOf } from '@/foundation/store/routine';
import { serve, worker } from '@/foundation/store/worker';
import * as onboarding from './slice';

const ACCESS = '/patient-tracking/patient/patient-access';

const submitDefaultUnitsRequestApiCall = ({ data }: PayloadOf<typeof onboarding.submitDefaultUnits>) =>
  Api.put(`${USER}/updateDefaultUnits`, data);

const editOnBoardingProfileRequestApiCall = ({ userId, data }: PayloadOf<typeof onboarding.editOnBoardingProfile>) =>
  Api.put(replaceVariables(`${USER}/{userId}`, { userId }), data);

const updateCareGiveApiCallRequestApiCall = ({ id, data }: PayloadOf<typeof onboarding.updateCareGiveApiCall>) =>
  Api.put(replaceVariables(`${ACCESS}/{id}`, { id }), data);

const addCareGiveApiCallRequestApiCall = ({ data }: PayloadOf<typeof onboarding.addCareGiveApiCall>) =>
  Api.post(ACCESS, data);

const markOnBoardedRequestApiCall = ({ os }: PayloadOf<typeof onboarding.markOnBoarded>) =>
  Api.post(`${USER}/markOnBoarded`, { os });

const validateReferalCodeRequestApiCall = ({ code }: PayloadOf<typeof onboarding.validateReferalCode>) =>
  Api.post(buildQueryParamsUrl(`${USER}/user-referral/validate-code`, { code }));

const resetVaccinationRequestApiCall = ({ id, data }: PayloadOf<typeof onboarding.resetVaccination>) =>
  Api.post(replaceVariables('/patient-tracking/activity/vaccination/{id}/resetVaccinations', { id }), data);

const accept = [200, 201];

export default worker(
  [
    serve(onboarding.submitDefaultUnits, submitDefaultUnitsRequestApiCall, { accept }),
    serve(onboarding.editOnBoardingProfile, editOnBoardingProfileRequestApiCall),
    serve(onboarding.updateCareGiveApiCall, updateCareGiveApiCallRequestApiCall),
    serve(onboarding.addCareGiveApiCall, addCareGiveApiCallRequestApiCall, { accept: [201] }),
    serve(onboarding.markOnBoarded, markOnBoardedRequestApiCall, { accept: [201] }),
    serve(onboarding.validateReferalCode, validateReferalCodeRequestApiCall, { accept }),
    serve(onboarding.resetVaccination, resetVaccinationRequestApiCall, { accept }),
  ],
  onboarding.setLocalError,
);
