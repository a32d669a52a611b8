import type { Id } from '@contract/types';
import { getBabyTrackingActivityType } from '@/features/activities/slice';
import { Api } from '@/foundation/api';
import { PATIENT_TRACKING_ACTIVITY_API_URL as ACTIVITY, USER_BASE_API_URL as USER } from '@/foundation/config';
import { replaceVariables } from '@/foundation/helpers';
import type { PayloadOf } from '@/foundation/store/routine';
import { serve, worker } from '@/foundation/store/worker';
import * as home from './slice';

const HOME = '/patient-tracking/app-api/{patientId}/app-home-details';
const TYPES = '/patient-tracking/activityType/{patientId}';

const setDeviceInfoRequestApiCall = (device: PayloadOf<typeof home.setDeviceInfo>) =>
  Api.post(`${USER}/devices`, device);

const getBabyActivityTypesRequestApiCall = ({ patientId }: PayloadOf<typeof home.getBabyActivityTypes>) =>
  Api.get(replaceVariables(TYPES, { patientId }));

const getDefaultUnitsApiCallRequestApiCall = () => Api.get(`${USER}/getDefaultUnits`);

const getLatestBabyActivitiesRequestApiCall = ({ patientId }: PayloadOf<typeof home.getLatestBabyActivities>) =>
  Api.get(replaceVariables(`${ACTIVITY}/{patientId}/latest`, { patientId }));

const getHomeDetailsDataRequestApiCall = ({ patientId }: PayloadOf<typeof home.getHomeDetailsData>) =>
  Api.get(replaceVariables(HOME, { patientId }));

/** Answers say whose they are: the baby may have been switched meanwhile. */
const ofBaby = <Data>(data: Data, { patientId }: { patientId: Id }) => ({ data, patientId });

export default worker(
  [
    serve(home.setDeviceInfo, setDeviceInfoRequestApiCall),
    serve(home.getBabyActivityTypes, getBabyActivityTypesRequestApiCall, { result: ofBaby }),
    serve(home.getDefaultUnitsApiCall, getDefaultUnitsApiCallRequestApiCall),
    serve(home.getLatestBabyActivities, getLatestBabyActivitiesRequestApiCall, { result: ofBaby }),
    serve(home.getHomeDetailsData, getHomeDetailsDataRequestApiCall, {
      result: ofBaby,
      // Features that show parts of it need no call of their own.
      after: ({ activityTypesData }, { patientId }) => [
        getBabyTrackingActivityType.success({ data: activityTypesData, patientId }),
      ],
    }),
  ],
  home.setLocalError,
);
