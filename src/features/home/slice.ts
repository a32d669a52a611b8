import type {
  Activity,
  ActivityType,
  CmsPage,
  DefaultUnit,
  Device,
  Done,
  HomeDetails,
  Id,
  Page,
  PlanItem,
} from '@contract/types';
import { setBabyDetails } from '@/foundation/app/routines';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { answer, type Changes, keepIfSame, localError, slice } from '@/foundation/store/slice';

export const getHomeDetailsData = routine<{ patientId: Id }, HomeDetails>('BABYDASHBOARD/GET_HOME-DETAILS-DATA');
export const getBabyActivityTypes = routine<{ patientId: Id }, ActivityType[]>('BABYDASHBOARD/GET_BABY_ACTIVITYS_TYPE');
export const getLatestBabyActivities = routine<{ patientId: Id }, Activity[]>(
  'BABYDASHBOARD/GET_LATEST_BABY_ACTIVITIES',
);
export const getDefaultUnitsApiCall = routine<object, { defaultUnits: DefaultUnit[] }>(
  'BABYDASHBOARD/GET_DEFAULT_UNIT_API',
);
export const setDeviceInfo = routine<Device, Done>('BABYDASHBOARD/SET_DEVICE_INFO');
/** Keeps the page that offers more of the app. */
export const getAppDashboardGetmoreData = routine<{ data: CmsPage }>('BABYDASHBOARD/HOME_PAGE_GET_MORE_DATA');
export const setLocalError = routine('BABYDASHBOARD/SET_LOCAL_ERRORS');

const absent = <Value>() => undefined as Value | undefined;

/** The answer of the one call, in the parts that screens read. */
const partsOf = (details?: HomeDetails) => ({
  homeDetailsData: details,
  activityTypeData: details?.activityTypesData,
  babyTrackingActivitiesTimeLineData: details?.searchResultsData as Page<Activity> | undefined,
  babyLatestActivityData: details?.latestData,
  totalActivityCount: details?.totalActivityCount ?? 0,
  upcomingMilestones: details?.upcomingMilestonesData?.results as PlanItem[] | undefined,
  upcomingVaccinations: details?.vaccineSummaryData,
});

const initialState = {
  localError: {},
  /** Whose data this is: always the current baby's. */
  babyId: '' as Id,
  ...partsOf(),
  loadingHomeData: false,
  /** What is shown may be old: the last load failed. */
  hasHomeFailed: false,
  defaultUnitsData: absent<{ defaultUnits: DefaultUnit[] }>(),
  appDashboardGetmoreData: absent<CmsPage>(),
};
type Rows = Changes<typeof initialState>;

// The device remembers the last answer for each baby: it shows at once, and without a connection.

const { HOME_DETAILS } = LOCAL_STORAGE_DATA_KEY;
const rememberedDetails = () => getFromStorage<Record<Id, HomeDetails>>(HOME_DETAILS) ?? {};

const details: Rows = {
  [setBabyDetails.TRIGGER]: ({ babyId }, baby) => {
    const id = baby?.id ?? '';
    return id === babyId ? {} : { babyId: id, hasHomeFailed: false, ...partsOf(rememberedDetails()[id]) };
  },
  [getHomeDetailsData.TRIGGER]: () => ({ loadingHomeData: true }),
  [getHomeDetailsData.SUCCESS]: ({ babyId, homeDetailsData }, { data, patientId }) => {
    saveToStorage(HOME_DETAILS, { ...rememberedDetails(), [patientId]: data });
    if (patientId !== babyId) return {};
    return { ...partsOf(keepIfSame(homeDetailsData, data)), loadingHomeData: false, hasHomeFailed: false };
  },
  [getHomeDetailsData.FAILURE]: () => ({ loadingHomeData: false, hasHomeFailed: true }),
  // What is known stays until something newer comes.
  [getBabyActivityTypes.SUCCESS]: ({ babyId }, { data, patientId }) =>
    patientId === babyId ? { activityTypeData: data } : {},
  [getLatestBabyActivities.SUCCESS]: ({ babyId }, { data, patientId }) =>
    patientId === babyId ? { babyLatestActivityData: data } : {},
  [getAppDashboardGetmoreData.TRIGGER]: (_, { data }) => ({ appDashboardGetmoreData: data }),
};

export const homeSlice = slice(
  REDUCER_KEYS.BABYDASHBOARD_REDUCER,
  initialState,
  details,
  answer(getDefaultUnitsApiCall, 'defaultUnitsData'),
  localError(setLocalError),
);

export const {
  homeDetailsDataSelector,
  activityTypeDataSelector,
  babyTrackingActivitiesTimeLineDataSelector,
  babyLatestActivityDataSelector,
  totalActivityCountSelector,
  upcomingMilestonesSelector,
  upcomingVaccinationsSelector,
  loadingHomeDataSelector,
  hasHomeFailedSelector,
  defaultUnitsDataSelector,
  appDashboardGetmoreDataSelector,
} = homeSlice.selectors;
