import type { Activity } from '@contract/types';
import type { LogInput, SearchInput } from '@/features/activityLog/calls';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { answer, localError, slice } from '@/foundation/store/slice';

export const submitSleepRecord = routine<LogInput, Activity>('SLEEP/SET_SLEEP_RECORD');
export const getAggregateData = routine<SearchInput, object>('SLEEP/GET_AGGREGATE_DATA');
export const setLocalError = routine('SLEEP/SET_LOCAL_ERRORS');

const initialState = {
  localError: {},
  aggregateResData: undefined as object | undefined,
  submitSleepData: undefined as Partial<Activity> | undefined,
  isLoadingSubmit: false,
};

export const sleepSlice = slice(
  REDUCER_KEYS.SLEEP_REDUCER,
  initialState,
  answer(submitSleepRecord, 'submitSleepData', { loading: 'isLoadingSubmit', failed: {} }),
  answer(getAggregateData, 'aggregateResData', { failed: [] }),
  localError(setLocalError),
);

export const { submitSleepDataSelector, isLoadingSubmitSelector, aggregateResDataSelector } = sleepSlice.selectors;
