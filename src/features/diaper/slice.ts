import type { Activity, Page } from '@contract/types';
import type { LogInput, SearchInput } from '@/features/activityLog/calls';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { answer, localError, slice } from '@/foundation/store/slice';

export const submitDiaperRecord = routine<LogInput, Activity>('DIAPER/SET_DIAPER_RECORD');
export const getBabyTrackingActivitiesTimeline = routine<SearchInput, Page<Activity>>(
  'DIAPER/GET_BABY_TRACKING_ACTIVITYS_TIMELINE',
);
export const getBabyTrackingActivities = routine<SearchInput, Page<Activity>>('DIAPER/GET_BABY_TRACKING_ACTIVITYS');
export const getAggregateData = routine<SearchInput, object>('DIAPER/GET_AGGREGATE_DATA');
export const setLocalError = routine('DIAPER/SET_LOCAL_ERRORS');

type Found = Page<Activity> | [];

const initialState = {
  localError: {},
  babyTrackingActivities: undefined as Found | undefined,
  aggregateResData: undefined as object | undefined,
  submitDiaperData: undefined as Partial<Activity> | undefined,
  babyTrackingActivitiesTimeline: undefined as Found | undefined,
  isLoadingTimeline: false,
  isLoadingSubmit: false,
};

export const diaperSlice = slice(
  REDUCER_KEYS.DIAPER_CHANGE_REDUCER,
  initialState,
  answer(submitDiaperRecord, 'submitDiaperData', { loading: 'isLoadingSubmit', failed: {} }),
  answer(getBabyTrackingActivitiesTimeline, 'babyTrackingActivitiesTimeline', {
    loading: 'isLoadingTimeline',
    failed: [],
  }),
  answer(getBabyTrackingActivities, 'babyTrackingActivities', { failed: [] }),
  answer(getAggregateData, 'aggregateResData', { failed: [] }),
  localError(setLocalError),
);

export const {
  babyTrackingActivitiesTimelineSelector,
  babyTrackingActivitiesSelector,
  aggregateResDataSelector,
  submitDiaperDataSelector,
  isLoadingTimelineSelector,
  isLoadingSubmitSelector,
} = diaperSlice.selectors;
