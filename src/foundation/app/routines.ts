import type { DefaultUnit, User } from '@contract/account';
import type { Baby } from '@contract/babies';
import type { PlatformStatus } from '@contract/device';
import type { ErrorBody, Id } from '@contract/types';
import type { TimerRecord, WaitingAction } from '../storage';
import { routine } from '../store/routine';

// What the app does without asking the server. The calls stand in `calls.ts`.

/** The session has ended: nothing of its user stays. */
export const signedOut = routine('GLOBAL/SIGNED_OUT');
/** Before that, where its user wants it so: what isn't saved goes too. */
export const leftByChoice = routine('GLOBAL/LEFT_BY_CHOICE');
export const setUser = routine<User>('GLOBAL/SET_USER');
/** What is new about the user; the rest stays as it is by now. */
export const changeUser = routine<Partial<User>>('GLOBAL/CHANGE_USER');
export const setLogin = routine<boolean>('GLOBAL/SET_USER_ISLOGIN');
export const setDefaultUnits = routine<DefaultUnit[]>('GLOBAL/SET_USER_DEFAULT_UNITS');

/** Makes another baby the current one: there is no other way. */
export const switchBaby = routine<Baby>('GLOBAL/SET_BABY_DETAIL');
/** The baby that the next screen is about. */
export const setUpdatedBaby = routine<Baby>('GLOBAL/SET_UPDATE_BABY_DETAIL');
export const setOpenBabyConfirmation = routine<boolean>('GLOBAL/SET_BABY_DOB_CONFIRMATION_POPUP');

export interface Failure {
  error?: Error | ErrorBody;
  /** What was asked for. */
  input?: { patientId?: Id; activityId?: Id };
  /** The caller tells the user itself, or nobody. */
  isQuiet?: boolean;
}
/** Reports a failed call. */
export const setGlobalError = routine<Failure>('GLOBAL/SET_GLOBAL_ERRORS');
export const setCountryCode = routine<{ code?: string }>('GLOBAL/SET_COUNTRY_CODE');
export const setCurrentNetworkState = routine<boolean>('GLOBAL/SET_NETWORK_STATE');
export const setAppUpdateInfo = routine<PlatformStatus>('GLOBAL/SET_APP_UPDATE_IFNO');

export const setNotificationPayload = routine<WaitingAction>('GLOBAL/SET_NOTIFICATION_PAYLOAD');
export const setDeepLink = routine<Record<string, string>>('GLOBAL/SET_DEEP_LINK_DATA');
export const setIsShowActivityModal = routine<{ isShowModal: boolean; redirectToDetail?: boolean; screen?: string }>(
  'GLOBAL/SET_IS_SHOW_ACTIVITY_MODAL',
);

export const setAllBabySleepTimerData = routine<TimerRecord[]>('GLOBAL/SET_ALLBABY_TIMERDATA');
export const setAllBabyOtherTimerData = routine<TimerRecord[]>('GLOBAL/SET_ALLBABY_TIMERDATA_OTHER');
export const setAllBabyNursingTimerData = routine<TimerRecord[]>('GLOBAL/SET_ALLBABY_NURSING_TIMERDATA');
export const setAllBabyPumpingTimerData = routine<TimerRecord[]>('GLOBAL/SET_ALLBABY_PUMPING_TIMERDATA');
