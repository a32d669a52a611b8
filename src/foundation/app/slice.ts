import type {
  ActivityConfig,
  Attachment,
  Baby,
  Banner,
  CmsPage,
  DefaultUnit,
  ErrorBody,
  Page,
  PlatformStatus,
  StorageUsage,
  Upload,
  User,
} from '@contract/types';
import dayjs from 'dayjs';
import type { UnknownAction } from 'redux';
import { LOCAL_STORAGE_DATA_KEY, type SideTimer, saveToStorage, type TimerRecord } from '../storage';
import { REDUCER_KEYS } from '../store/keys';
import type { Routine } from '../store/routine';
import { answer, type Changes, keepIfSame, setter, slice } from '../store/slice';
import * as app from './routines';

const absent = <Value>() => undefined as Value | undefined;

const noTime: SideTimer = { isRunning: false, totalDuration: 0, startDate: '', endDate: '', timerStartDate: '' };
const noTimer: TimerRecord = { ...noTime, isShowTimer: true, babyId: '' };
const noSidedTimer: TimerRecord = { ...noTimer, leftTimer: noTime, rightTimer: noTime };

// Signed-in screens always have a user and, but for doctors, a baby: only before are these records empty.
const initialState = {
  user: {} as User,
  isLogin: false,
  userLoggedOut: false,

  babyDetails: {} as Baby,
  babyList: absent<Baby[]>(),
  isLoadingBabyList: false,
  updatedBaby: {} as Baby,
  isBabySwitchDone: false,
  isBabyConfirmationPopupOpened: false,
  patientDobData: absent<Baby>(),
  patientDobDataLoading: false,

  defaultUnits: [] as DefaultUnit[],
  countryCode: 'IN',
  networkConnected: false,
  appUpdateInfo: {} as PlatformStatus,

  error: {} as Partial<ErrorBody> | undefined,
  isError: false,
  isAPIExecuting: false,
  isLoading: false,

  bannersData: absent<{ results: Banner[] }>(),
  adhocBannersData: absent<Banner[]>(),
  notificationPayload: {} as app.WaitingAction,
  foregroundNotificationPayload: {} as app.WaitingAction,
  notificationUnreadStatus: false,
  deepLinkData: {} as Record<string, string>,

  isShowActivityModal: false,
  redirectToDetailPage: false,
  currentScreenActivityModal: '',
  isHomeReFreshed: false,
  isBabyScheduleReFreshed: false,

  timerData: noTimer,
  otherActivityTimerData: noTimer,
  nursingTimerData: noSidedTimer,
  pumpingTimerData: noSidedTimer,
  allBabySleepTimerData: [] as TimerRecord[],
  allBabyOtherTimerData: [] as TimerRecord[],
  allBabyNursingTimerData: [] as TimerRecord[],
  allBabyPumpingTimerData: [] as TimerRecord[],
  sleepTimerStarted: false,
  otherTimerStarted: false,
  nurshingLeftTimeStarted: false,
  nurshingRightTimeStarted: false,
  pumpingLeftTimeStarted: false,
  pumpingRightTimeStarted: false,

  fileUploadedData: absent<Upload[]>(),
  fileUploadedDataLoading: false,
  fileUploadedModalData: absent<Upload[]>(),
  fileUploadedDataModalLoading: false,
  fileAddedData: absent<Attachment[]>(),
  fileAddedDataLoading: false,
  fileAddedModalData: absent<Attachment[]>(),
  fileAddedDataModalLoading: false,
  profileFileUploadedData: absent<Upload[]>(),
  profileFileUploadedDataLoading: false,
  profileFileUploadedModalData: absent<Upload[]>(),
  profileFileUploadedDataModalLoading: false,
  profileFileAddedData: absent<Attachment[]>(),
  profileFileAddedDataLoading: false,
  profileFileAddedModalData: absent<Attachment[]>(),
  profileFileAddedDataModalLoading: false,

  babyActivityConfig: absent<ActivityConfig[]>(),
  addbabyActivityConfigData: absent<ActivityConfig>(),
  addbabyActivityConfigDataLoading: false,
  deletebabyActivityConfigData: absent<object>(),
  deletebabyActivityConfigDataLoading: false,
  accountStorageData: absent<StorageUsage[]>(),
  accountStorageDataLoading: false,
  cmsSearchData: absent<Page<CmsPage>>(),
  cmsSearchDataLoading: false,
};

export type AppState = typeof initialState;
type Rows = Changes<AppState>;

const oldestFirst = (babies?: Baby[]) =>
  [...(babies || [])].sort((a, b) => dayjs(a.createdDate).valueOf() - dayjs(b.createdDate).valueOf());

/** What belongs to the device or still waits to be done outlives the session. */
const withoutUser = (state: AppState): AppState => ({
  ...initialState,
  userLoggedOut: true,
  countryCode: state.countryCode,
  networkConnected: state.networkConnected,
  appUpdateInfo: state.appUpdateInfo,
  notificationPayload: state.notificationPayload,
  deepLinkData: state.deepLinkData,
  error: state.error,
  isError: state.isError,
  isAPIExecuting: state.isAPIExecuting,
  isLoading: state.isLoading,
});

/** The units are the user's own: both change together, and are at hand for a start without a connection. */
function withUser(known: AppState, user?: User): Partial<AppState> {
  saveToStorage(LOCAL_STORAGE_DATA_KEY.USER_INFO, user?.id ? user : undefined);
  return {
    user: keepIfSame(known.user, user || ({} as User)),
    defaultUnits: keepIfSame(known.defaultUnits, user?.defaultUnits ?? []),
  };
}

const session: Rows = {
  [app.setUser.TRIGGER]: (state, user) => ({ ...withUser(state, user), userLoggedOut: false }),
  [app.setDefaultUnits.TRIGGER]: (state, defaultUnits) => withUser(state, { ...state.user, defaultUnits }),
  [app.signedOut.TRIGGER]: withoutUser,
};

const errors: Rows = {
  [app.setGlobalError.SUCCESS]: (state, payload) => ({
    isError: true,
    error: Object.keys(payload || {}).length ? payload.error : state.error,
  }),
  [app.resetGlobalError.TRIGGER]: () => ({ error: {}, isError: false, isLoading: false }),
};

// Stored here and not later: whoever hears of a new baby may read it from the device.
const babies: Rows = {
  [app.getBabyList.TRIGGER]: () => ({ babyList: undefined, isLoadingBabyList: true }),
  [app.getBabyList.SUCCESS]: (state, payload) => {
    const babyList = keepIfSame(state.babyList, oldestFirst(payload?.data));
    saveToStorage(LOCAL_STORAGE_DATA_KEY.BABY_LIST_DETAILS, babyList);
    return { babyList, isLoadingBabyList: false };
  },
  [app.getBabyList.FAILURE]: () => ({ babyList: undefined, isLoadingBabyList: false }),
  [app.setBabyList.TRIGGER]: ({ babyList }, list) => ({ babyList: keepIfSame(babyList, oldestFirst(list)) }),
  [app.setBabyDetails.TRIGGER]: ({ babyDetails }, baby) => {
    saveToStorage(LOCAL_STORAGE_DATA_KEY.BABY_DETAILS, baby || {});
    return { babyDetails: keepIfSame(babyDetails, baby || {}) };
  },
  [app.createBaby.SUCCESS]: (_, baby) => ({ babyDetails: baby || {} }),
  [app.setPatientDob.TRIGGER]: () => ({ patientDobData: undefined, patientDobDataLoading: true }),
  [app.setPatientDob.SUCCESS]: (_, baby) => ({ patientDobData: baby, patientDobDataLoading: false }),
  [app.setPatientDob.FAILURE]: () => ({ patientDobData: undefined, patientDobDataLoading: false }),
  [app.resetPatientDob.TRIGGER]: () => ({ patientDobData: undefined, patientDobDataLoading: false }),
};

const banners: Rows = {
  [app.getAppBannerList.TRIGGER]: () => ({ bannersData: undefined, adhocBannersData: undefined }),
  [app.getAppBannerList.SUCCESS]: (_, payload) => {
    const all: Banner[] = payload?.data?.results || [];
    const results = all.filter((banner) => !dayjs(banner.expiryDate).isBefore(dayjs(), 'day'));
    const adhocBannersData = results.filter((banner) => banner.placement === 'adhoc_banner');
    return { bannersData: { results }, adhocBannersData };
  },
};

const country: Rows = {
  [app.setCountryCode.TRIGGER]: (state, payload) => ({
    countryCode: payload?.code ? payload.code.toUpperCase() : state.countryCode,
  }),
};

const activitySheet: Rows = {
  [app.setIsShowActivityModal.TRIGGER]: (_, payload) => ({
    isShowActivityModal: payload?.isShowModal || false,
    redirectToDetailPage: payload?.redirectToDetail || false,
    currentScreenActivityModal: payload?.screen || '',
  }),
};

const resets: Rows = {
  [app.resetAccountStorage.TRIGGER]: () => ({ accountStorageData: undefined, accountStorageDataLoading: false }),
  [app.resetCmsSearchedData.TRIGGER]: () => ({ cmsSearchData: undefined, cmsSearchDataLoading: false }),
};

/** Results of uploads last from SUCCESS to FULFILL; a page and a modal above it have a pair of fields each. */
function files(of: Routine<any, any>, name: string, bothLoad: boolean): Rows {
  const page = (data: unknown, loading: boolean) => ({ [`${name}Data`]: data, [`${name}DataLoading`]: loading });
  const modal = (data: unknown, loading: boolean) => ({
    [`${name}ModalData`]: data,
    [`${name}DataModalLoading`]: loading,
  });
  const both = (loading: boolean) => ({ ...page(undefined, loading), ...modal(undefined, loading) });
  const pair = (payload: any) => (payload?.isForModal ? modal : page);
  return {
    [of.TRIGGER]: (_, payload) => (bothLoad ? both(true) : pair(payload)(undefined, true)),
    [of.SUCCESS]: (_, payload) => pair(payload)(payload?.data, false),
    [of.FAILURE]: () => both(false),
    [of.FULFILL]: () => both(false),
  };
}

const table = slice<AppState>(
  REDUCER_KEYS.APP_REDUCER,
  initialState,
  errors,
  session,
  setter(app.setLogin, 'isLogin', false),

  babies,
  setter(app.setUpdatedBaby, 'updatedBaby', {}),
  setter(app.setIsBabySwitchDone, 'isBabySwitchDone'),
  setter(app.setOpenBabyConfirmation, 'isBabyConfirmationPopupOpened', false),

  country,
  setter(app.setCurrentNetworkState, 'networkConnected'),
  setter(app.setAppUpdateInfo, 'appUpdateInfo', {}),

  activitySheet,
  banners,
  setter(app.setNotificationPayload, 'notificationPayload', {}),
  setter(app.setForegroundNotificationPayload, 'foregroundNotificationPayload', {}),
  setter(app.resetForegroundNotificationPayload, 'foregroundNotificationPayload', {}),
  setter(app.setNotificationUnreadStatus, 'notificationUnreadStatus', false),
  setter(app.setDeepLink, 'deepLinkData', {}),
  setter(app.resetDeepLink, 'deepLinkData', {}),
  setter(app.setisHomeReFreshed, 'isHomeReFreshed', false),
  setter(app.setIsBabyScheduleReFreshed, 'isBabyScheduleReFreshed', false),

  setter(app.setTimerData, 'timerData', {}),
  setter(app.setOtherTimerData, 'otherActivityTimerData', {}),
  setter(app.setNursingTimerData, 'nursingTimerData', {}),
  setter(app.setPumpingTimerData, 'pumpingTimerData', {}),
  setter(app.setAllBabySleepTimerData, 'allBabySleepTimerData', []),
  setter(app.setAllBabyOtherTimerData, 'allBabyOtherTimerData', []),
  setter(app.setAllBabyNursingTimerData, 'allBabyNursingTimerData', []),
  setter(app.setAllBabyPumpingTimerData, 'allBabyPumpingTimerData', []),
  setter(app.setSleepTimerStart, 'sleepTimerStarted'),
  setter(app.setOtherTimerStart, 'otherTimerStarted'),
  setter(app.setNursingLeftTimerStart, 'nurshingLeftTimeStarted'),
  setter(app.setNursingRightTimerStart, 'nurshingRightTimeStarted'),
  setter(app.setPumpingLeftTimerStart, 'pumpingLeftTimeStarted'),
  setter(app.setPumpingRightTimerStart, 'pumpingRightTimeStarted'),

  files(app.submitFileUpload, 'fileUploaded', false),
  files(app.submitProfileImageUpload, 'profileFileUploaded', false),
  files(app.submitFileAdd, 'fileAdded', true),
  files(app.submitProfileFileAdd, 'profileFileAdded', true),

  answer(app.getBabyActivityConfig, 'babyActivityConfig', { empty: [] }),
  answer(app.submitBabyActivityConfig, 'addbabyActivityConfigData', {
    loading: 'addbabyActivityConfigDataLoading',
    empty: [],
    passing: true,
  }),
  answer(app.deleteBabyActivityConfig, 'deletebabyActivityConfigData', {
    loading: 'deletebabyActivityConfigDataLoading',
    empty: [],
    passing: true,
  }),
  answer(app.getAccountStorage, 'accountStorageData', { loading: 'accountStorageDataLoading', empty: [] }),
  answer(app.cmsSearch, 'cmsSearchData', { loading: 'cmsSearchDataLoading', empty: [] }),
  resets,
);

/** One pair of flags for the calls of the whole app, not counters: the newest call decides, the first to end clears. */
function withBusyFlags(state: AppState, { type, payload }: UnknownAction): AppState {
  if (type.includes('/REQUEST')) {
    const isLoading = (payload as { isLoading?: boolean } | undefined)?.isLoading === true;
    return { ...state, error: {}, isError: false, isAPIExecuting: true, isLoading };
  }
  return type.includes('/FULFILL') ? { ...state, isAPIExecuting: false, isLoading: false } : state;
}

export const appSlice: typeof table = {
  ...table,
  reducer: (state = initialState, action) => table.reducer(withBusyFlags(state, action), action),
};
