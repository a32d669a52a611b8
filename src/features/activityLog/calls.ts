import type { Activity, ActivityBody, ActivitySearch, Id, Page } from '@contract/types';
import { Api } from '@/foundation/api';
import { getAccountStorage } from '@/foundation/app/routines';
import {
  PATIENT_TRACKING_ACTIVITY_AGGREGATE_API_URL as AGGREGATE,
  PATIENT_TRACKING_ACTIVITY_WITH_PATIENT_ID_API_URL as RECORDS,
  PATIENT_TRACKING_ACTIVITY_TIMELINE_SEARCH_API_URL as SEARCH,
} from '@/foundation/config';
import { replaceVariables } from '@/foundation/helpers';
import type { Routine } from '@/foundation/store/routine';
import { serve } from '@/foundation/store/worker';

// Every activity has routines of its own; the calls behind them are the same.

export interface LogInput {
  patientId: Id;
  data: ActivityBody;
  /** The record to change; "" makes a new one. */
  editId: Id | '';
}

export interface SearchInput {
  patientId: Id;
  data: ActivitySearch;
}

const submitRecordRequestApiCall = ({ patientId, data, editId }: LogInput) =>
  editId
    ? Api.put(replaceVariables(`${RECORDS}/{editId}`, { patientId, editId }), data)
    : Api.post(replaceVariables(RECORDS, { patientId }), data);

const postTo = (path: string) => (input: SearchInput) =>
  Api.post(replaceVariables(path, { patientId: input.patientId }), input.data);

export const serveSave = (of: Routine<LogInput, Activity>) =>
  serve(of, submitRecordRequestApiCall, {
    accept: [200, 201],
    loader: true,
    after: (_, { patientId }) => [getAccountStorage({ patientId })],
  });

export const serveAggregate = (of: Routine<SearchInput, object>) => serve(of, postTo(AGGREGATE));

export const serveSearch = (of: Routine<SearchInput, Page<Activity>>, loader = false) =>
  serve(of, postTo(SEARCH), { accept: [201], loader });
