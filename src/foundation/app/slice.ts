import type { User } from '@contract/account';
import type { Baby } from '@contract/babies';
import type { PlatformStatus } from '@contract/device';
import { tabStorage } from '@/platform/links/address';
import {
  getFromStorage,
  LOCAL_STORAGE_DATA_KEY,
  saveToStorage,
  type TimerRecord,
  type WaitingAction,
} from '../storage';
import { keepIfSame } from '../store/answers';
import { type Changes, setter, slice } from '../store/slice';
import * as app from './routines';

// Signed-in screens always have a user and, but for doctors, a baby: only before are these records empty.
const initialState = {
  user: {} as User,
  isLogin: false,
  /** As it was when it was chosen: `babyDetailSelector` knows more. */
  babyDetails: {} as Baby,
  updatedBaby: {} as Baby,
  isBabyConfirmationPopupOpened: false,

  countryCode: 'IN',
  networkConnected: false,
  appUpdateInfo: {} as PlatformStatus,
  notificationPayload: {} as WaitingAction,
  deepLinkData: {} as Record<string, string>,

  isShowActivityModal: false,
  redirectToDetailPage: false,
  currentScreenActivityModal: '',

  allBabySleepTimerData: [] as TimerRecord[],
  allBabyOtherTimerData: [] as TimerRecord[],
  allBabyNursingTimerData: [] as TimerRecord[],
  allBabyPumpingTimerData: [] as TimerRecord[],
};

type AppState = typeof initialState;

/** What belongs to the device or still waits to be done outlives the session. */
const withoutUser = (state: AppState): AppState => ({
  ...initialState,
  countryCode: state.countryCode,
  networkConnected: state.networkConnected,
  appUpdateInfo: state.appUpdateInfo,
  notificationPayload: state.notificationPayload,
  deepLinkData: state.deepLinkData,
});

// User and baby are at hand for a start without a connection.

function withUser(known: AppState, user?: User): Partial<AppState> {
  saveToStorage(LOCAL_STORAGE_DATA_KEY.USER_INFO, user?.id ? user : undefined);
  return { user: keepIfSame(known.user, user || ({} as User)) };
}

function keepBabyOfTab(baby: Baby) {
  try {
    tabStorage.setItem(LOCAL_STORAGE_DATA_KEY.BABY_DETAILS, JSON.stringify(baby));
  } catch {
    // a full store: a reload asks the device
  }
}

const session: Changes<AppState> = {
  [app.setUser.TRIGGER]: withUser,
  [app.changeUser.TRIGGER]: (state, changes) => withUser(state, { ...state.user, ...changes }),
  [app.setDefaultUnits.TRIGGER]: (state, defaultUnits) => withUser(state, { ...state.user, defaultUnits }),
  [app.signedOut.TRIGGER]: withoutUser,
  [app.switchBaby.TRIGGER]: (_, baby) => {
    saveToStorage(LOCAL_STORAGE_DATA_KEY.BABY_DETAILS, baby);
    keepBabyOfTab(baby);
    return { babyDetails: baby };
  },
};

const others: Changes<AppState> = {
  [app.setCountryCode.TRIGGER]: ({ countryCode }, { code }) => ({ countryCode: code?.toUpperCase() ?? countryCode }),
  [app.setIsShowActivityModal.TRIGGER]: (_, { isShowModal, redirectToDetail = false, screen = '' }) => ({
    isShowActivityModal: isShowModal,
    redirectToDetailPage: redirectToDetail,
    currentScreenActivityModal: screen,
  }),
};

export const appSlice = slice<AppState>(
  'app',
  initialState,
  session,
  others,
  setter(app.setLogin, 'isLogin'),
  setter(app.setUpdatedBaby, 'updatedBaby'),
  setter(app.setOpenBabyConfirmation, 'isBabyConfirmationPopupOpened'),
  setter(app.setCurrentNetworkState, 'networkConnected'),
  setter(app.setAppUpdateInfo, 'appUpdateInfo'),
  setter(app.setNotificationPayload, 'notificationPayload'),
  setter(app.setDeepLink, 'deepLinkData'),
  setter(app.setAllBabySleepTimerData, 'allBabySleepTimerData'),
  setter(app.setAllBabyOtherTimerData, 'allBabyOtherTimerData'),
  setter(app.setAllBabyNursingTimerData, 'allBabyNursingTimerData'),
  setter(app.setAllBabyPumpingTimerData, 'allBabyPumpingTimerData'),
);

/** The baby of the last time, in a browser that of this tab: another may be open for a sister. */
export function appStateOnDevice(): AppState {
  const ofTab = tabStorage.getItem(LOCAL_STORAGE_DATA_KEY.BABY_DETAILS);
  const baby: Baby | null = ofTab ? JSON.parse(ofTab) : getFromStorage(LOCAL_STORAGE_DATA_KEY.BABY_DETAILS);
  return { ...initialState, babyDetails: baby ?? initialState.babyDetails };
}
