import type { SummaryRow } from '@contract/types';
import { Api } from '@/foundation/api';
import { getAccountStorage } from '@/foundation/app/routines';
import {
  PATIENT_TRACKING_ACTIVITY_WITH_ACTIVITY_ID_API_URL as RECORD,
  PATIENT_TRACKING_ACTIVITY_TIMELINE_SEARCH_API_URL as SEARCH,
  TAXONOMY_API_URL,
} from '@/foundation/config';
import { buildQueryParamsUrl, replaceVariables } from '@/foundation/helpers';
import type { PayloadOf } from '@/foundation/store/routine';
import { serve, worker } from '@/foundation/store/worker';
import {
  deleteActivity,
  getActivityDetails,
  getActivityDetailsData,
  getActivityLastRecord,
  getActivitySummary,
  getBabyTrackingActivitiesTimeline,
  getBabyTrackingActivityType,
  getSummaryDataAnalytics,
  getTaxonomyByType,
  setLocalError,
  submitActivityType,
  updateActivityOrder,
  updateActivityType,
} from './slice';

const DETAILS = '/patient-tracking/app-api/{patientId}/activity-details-data';
const SUMMARY = '/patient-tracking/activity/{patientId}/summary-data';
const TYPE = '/patient-tracking/activityType/{id}';

const getActivityDetailsDataRequestApiCall = ({ patientId, data }: PayloadOf<typeof getActivityDetailsData>) =>
  Api.post(replaceVariables(DETAILS, { patientId }), data);

const getBabyTrackingActivitiesTimelineRequestApiCall = ({
  patientId,
  data,
}: PayloadOf<typeof getBabyTrackingActivitiesTimeline>) => Api.post(replaceVariables(SEARCH, { patientId }), data);

const getActivitySummaryRequestApiCall = ({ patientId, data }: PayloadOf<typeof getActivitySummary>) =>
  Api.post(replaceVariables(SUMMARY, { patientId }), data);

const getActivityDetailsRequestApiCall = ({ activityId }: PayloadOf<typeof getActivityDetails>) =>
  Api.get(replaceVariables(RECORD, { activityId }));

const deleteActivityRequestApiCall = ({ activityId }: PayloadOf<typeof deleteActivity>) =>
  Api.delete(replaceVariables(RECORD, { activityId }));

const getBabyTrackingActivityTypeRequestApiCall = ({ patientId }: PayloadOf<typeof getBabyTrackingActivityType>) =>
  Api.get(replaceVariables(TYPE, { id: patientId }));

const updateActivityTypeRequestApiCall = ({ id, data }: PayloadOf<typeof updateActivityType>) =>
  Api.put(replaceVariables(TYPE, { id }), data);

const submitActivityTypeRequestApiCall = ({ patientId, data }: PayloadOf<typeof submitActivityType>) =>
  Api.post(replaceVariables(TYPE, { id: patientId }), data);

const updateActivityOrderRequestApiCall = ({ id, data }: PayloadOf<typeof updateActivityOrder>) =>
  Api.post(`${replaceVariables(TYPE, { id })}/updateOrder`, data);

const getTaxonomyByTypeRequestApiCall = ({ taxonomyType, data }: PayloadOf<typeof getTaxonomyByType>) =>
  Api.get(buildQueryParamsUrl(`${TAXONOMY_API_URL}/${taxonomyType}`, data));

const getSummaryDataAnalyticsRequestApiCall = ({ patientId, data }: PayloadOf<typeof getSummaryDataAnalytics>) =>
  Api.post(`${replaceVariables(SUMMARY, { patientId })}-analytics`, data);

const search = { accept: [201] };

export default worker(
  [
    serve(getActivityDetailsData, getActivityDetailsDataRequestApiCall, search),
    serve(getBabyTrackingActivitiesTimeline, getBabyTrackingActivitiesTimelineRequestApiCall, search),
    serve(getActivitySummary, getActivitySummaryRequestApiCall, search),
    serve(getActivityLastRecord, getBabyTrackingActivitiesTimelineRequestApiCall, search),
    serve(getActivityDetails, getActivityDetailsRequestApiCall),
    serve(deleteActivity, deleteActivityRequestApiCall, {
      after: (_, { patientId }) => [getAccountStorage({ patientId })],
    }),
    serve(getBabyTrackingActivityType, getBabyTrackingActivityTypeRequestApiCall, {
      result: (data, { patientId }) => ({ data, patientId }),
    }),
    serve(updateActivityType, updateActivityTypeRequestApiCall),
    serve(submitActivityType, submitActivityTypeRequestApiCall, { accept: [200, 201] }),
    serve(updateActivityOrder, updateActivityOrderRequestApiCall, search),
    serve(getTaxonomyByType, getTaxonomyByTypeRequestApiCall, { accept: [200, 201] }),
    serve(getSummaryDataAnalytics, getSummaryDataAnalyticsRequestApiCall, {
      accept: [200, 201],
      result: (body: { results?: SummaryRow[] }) => ({ data: body.results ?? [] }),
    }),
  ],
  setLocalError,
);
