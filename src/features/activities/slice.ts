import type { Taxonomy } from '@contract/codes';
import type {
  Activity,
  ActivityDetails,
  ActivityDetailsQuery,
  ActivitySearch,
  ActivitySummary,
  ActivitySummaryQuery,
  ActivityType,
  Done,
  Id,
  Iso,
  Page,
  SummaryRow,
  Term,
} from '@contract/types';
import { generateSlots } from '@/foundation/dates';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { answer, type Changes, localError, slice } from '@/foundation/store/slice';

export const getActivityDetailsData = routine<{ patientId: Id; data: ActivityDetailsQuery }, ActivityDetails>(
  'FEEDING/GET_ACTIVITY-DETAILS-DATA',
);
export const getBabyTrackingActivitiesTimeline = routine<{ patientId: Id; data: ActivitySearch }, Page<Activity>>(
  'FEEDING/GET_BABY_TRACKING_ACTIVITYS_TIMELINE',
);
export const getActivitySummary = routine<{ patientId: Id; data: ActivitySummaryQuery }, ActivitySummary>(
  'ACTIVITY/GET_ACTIVITY_SUMMARY',
);
export const getActivityLastRecord = routine<{ patientId: Id; data: ActivitySearch }, Page<Activity>>(
  'ACTIVITY/GET_ACTIVITY_LAST_RECORD',
);
export const getActivityDetails = routine<{ activityId: Id }, Activity>('ACTIVITY/GET_ACTIVITY_DETAILS');
export const deleteActivity = routine<{ activityId: Id; patientId: Id }, Done>('ACTIVITY/DELETE_ACTIVITY');
export const getBabyTrackingActivityType = routine<{ patientId: Id }, ActivityType[]>(
  'ACTIVITY/GET_BABY_TRACKINGACTIVITY_TYPE',
);
export const updateActivityType = routine<{ id: Id; data: { active: boolean } | { order: number } }, ActivityType>(
  'ACTIVITY/UPDATE_ACTIVITY_TYPE',
);
export const submitActivityType = routine<
  { patientId: Id; data: Omit<ActivityType, 'id' | 'slug' | 'order'> },
  ActivityType
>('USER_ONBOARDING/SUBMIT_ACTIVITY_TYPE');
/** The id is the baby's. */
export const updateActivityOrder = routine<
  { id: Id; data: { activityTypes: Pick<ActivityType, 'id' | 'order'>[] } },
  Done
>('ACTIVITY/UPDATE_ACTIVITY_ORDER');
export const getTaxonomyByType = routine<{ taxonomyType: Taxonomy; data?: object }, Page<Term>>(
  'ACTIVITY/GET_TAXONOMY_BY_TYPE',
);
export const getSummaryDataAnalytics = routine<
  { patientId: Id; data: { activityTypes: string[]; feedingTypes: string[]; startDate: Iso; endDate: Iso } },
  { results: SummaryRow[] }
>('ACTIVITY/GET_SUMMARY_DATA_ANALYTICS');

// Answered by the slice alone

export const resetActivityData = routine('ACTIVITY/RESET_GRAPHDATA');
export const resetActivityDetails = routine('ACTIVITY/RESET_ACTIVITY_DETAILS');
export const getPolarChartSlot = routine('ACTIVITY/GET_POLAR_CHART_SLOT');
export const loadpolar = routine('FEEDING/LOADPOLAR');
export const setLocalError = routine('ACTIVITY/SET_LOCAL_ERRORS');

const absent = <Value>() => undefined as Value | undefined;
const NO_RECORD = { status: 'FAILURE' } as const;

const initialState = {
  localError: {},
  babyTrackingActivitiesTimeline: absent<Page<Activity>>(),
  isLoadingTimeline: false,
  activityGraphData: absent<ActivityDetails['graphData']>(),
  activityGraphLoading: false,
  summaryData: absent<ActivitySummary>(),
  summaryLoading: false,
  activityLastRecordData: absent<ActivityDetails['lastActivityData'] | typeof NO_RECORD>(),
  activityLastRecordLoading: false,
  isLoadingActivityDetailsData: false,
  activityDetails: absent<Activity>(),
  isActivityLoading: false,
  deleteActivityData: absent<Done>(),
  isDeleteLoading: false,
  babyTrackingActivityTypeData: absent<ActivityType[]>(),
  /** The tracked types by baby, so that no baby is offered another's. */
  activityTypesOfBabies: {} as Record<Id, ActivityType[] | undefined>,
  isActivityTypeLoading: false,
  updateActivityTypeData: absent<ActivityType>(),
  updateActivityOrderData: absent<Done>(),
  isUpdateLoading: false,
  taxomonyDataByType: absent<Page<Term>>(),
  summaryDataAnalyticsData: absent<SummaryRow[]>(),
  summaryDataAnalyticsLoading: false,
  polarChartSlot: absent<ReturnType<typeof generateSlots>>(),
  loadpolar: '' as '' | '1',
};
type Rows = Changes<typeof initialState>;

const allLoading = (value: boolean) => ({
  isLoadingActivityDetailsData: value,
  isLoadingTimeline: value,
  activityGraphLoading: value,
  summaryLoading: value,
  activityLastRecordLoading: value,
});

/** One call that answers up to four parts of a detail screen; a part that was not asked for empties its field. */
const detailScreen: Rows = {
  [getActivityDetailsData.TRIGGER]: () => ({ activityGraphData: undefined, ...allLoading(true) }),
  [getActivityDetailsData.SUCCESS]: (_, { data }: { data: ActivityDetails }) => ({
    babyTrackingActivitiesTimeline: data.timelineData,
    activityGraphData: data.graphData,
    summaryData: data.summaryData,
    activityLastRecordData: data.lastActivityData?.results?.length ? data.lastActivityData : NO_RECORD,
    ...allLoading(false),
  }),
  [getActivityDetailsData.FAILURE]: () => ({
    activityGraphData: undefined,
    activityLastRecordData: undefined,
    ...allLoading(false),
  }),
};

const typesOfBabies: Rows = {
  [getBabyTrackingActivityType.SUCCESS]: ({ activityTypesOfBabies }, { data, patientId }) =>
    patientId ? { activityTypesOfBabies: { ...activityTypesOfBabies, [patientId]: data } } : {},
  // What was switched off isn't offered again until the list has been loaded anew.
  [updateActivityType.SUCCESS]: ({ activityTypesOfBabies }, { data }: { data: ActivityType }) => ({
    activityTypesOfBabies: Object.fromEntries(
      Object.entries(activityTypesOfBabies).map(([babyId, types]) => [
        babyId,
        types?.map((type) => (type.id === data.id ? data : type)),
      ]),
    ),
  }),
};

const resets: Rows = {
  [resetActivityData.TRIGGER]: () => ({
    activityGraphData: undefined,
    activityLastRecordData: undefined,
    summaryData: undefined,
    babyTrackingActivitiesTimeline: undefined,
    loadpolar: '',
  }),
  [resetActivityDetails.TRIGGER]: () => ({ activityDetails: undefined, isActivityLoading: false }),
};

const dayChart: Rows = {
  [getPolarChartSlot.TRIGGER]: () => ({ polarChartSlot: generateSlots() }),
  [loadpolar.TRIGGER]: () => ({ loadpolar: '' }),
  [loadpolar.SUCCESS]: () => ({ loadpolar: '1' }),
};

export const activitySlice = slice(
  REDUCER_KEYS.ACTIVITY_REDUCER,
  initialState,
  detailScreen,
  answer(getBabyTrackingActivitiesTimeline, 'babyTrackingActivitiesTimeline', { loading: 'isLoadingTimeline' }),
  answer(getActivitySummary, 'summaryData', { loading: 'summaryLoading' }),
  answer(getActivityLastRecord, 'activityLastRecordData', { loading: 'activityLastRecordLoading', failed: NO_RECORD }),
  answer(getActivityDetails, 'activityDetails', { loading: 'isActivityLoading', passing: true }),
  answer(deleteActivity, 'deleteActivityData', { loading: 'isDeleteLoading' }),
  answer(getBabyTrackingActivityType, 'babyTrackingActivityTypeData', { loading: 'isActivityTypeLoading' }),
  typesOfBabies,
  answer(updateActivityType, 'updateActivityTypeData', { loading: 'isUpdateLoading' }),
  answer(updateActivityOrder, 'updateActivityOrderData', { loading: 'isUpdateLoading', passing: true }),
  answer(getTaxonomyByType, 'taxomonyDataByType', { passing: true }),
  answer(getSummaryDataAnalytics, 'summaryDataAnalyticsData', { loading: 'summaryDataAnalyticsLoading', failed: [] }),
  resets,
  dayChart,
  localError(setLocalError),
);

export const {
  babyTrackingActivitiesTimelineSelector,
  isLoadingTimelineSelector,
  activityGraphDataSelector,
  activityGraphLoadingSelector,
  summaryDataSelector,
  summaryLoadingSelector,
  activityLastRecordDataSelector,
  activityLastRecordLoadingSelector,
  isLoadingActivityDetailsDataSelector,
  activityDetailsSelector,
  isActivityLoadingSelector,
  deleteActivityDataSelector,
  isDeleteLoadingSelector,
  babyTrackingActivityTypeDataSelector,
  activityTypesOfBabiesSelector,
  isActivityTypeLoadingSelector,
  updateActivityTypeDataSelector,
  updateActivityOrderDataSelector,
  isUpdateLoadingSelector,
  taxomonyDataByTypeSelector,
  summaryDataAnalyticsDataSelector,
  summaryDataAnalyticsLoadingSelector,
  polarChartSlotSelector,
  loadpolarSelector,
} = activitySlice.selectors;
