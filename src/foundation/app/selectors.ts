import { timePattern } from '../dates';
import { appSlice } from './slice';

const { selectors } = appSlice;

export const babyDetailSelector = selectors.babyDetailsSelector;
export const selectGlobalError = selectors.errorSelector;
export const selectIsGlobalError = selectors.isErrorSelector;
export const getNetworkStateSelector = selectors.networkConnectedSelector;
export const getAppUpdateInfoSelector = selectors.appUpdateInfoSelector;
export const getBannersDataSelector = selectors.bannersDataSelector;
export const fileUploadedDataLodingSelector = selectors.fileUploadedDataLoadingSelector;

export const {
  accountStorageDataLoadingSelector,
  accountStorageDataSelector,
  addbabyActivityConfigDataLoadingSelector,
  addbabyActivityConfigDataSelector,
  adhocBannersDataSelector,
  allBabyNursingTimerDataSelector,
  allBabyOtherTimerDataSelector,
  allBabyPumpingTimerDataSelector,
  allBabySleepTimerDataSelector,
  babyActivityConfigSelector,
  babyListSelector,
  cmsSearchDataLoadingSelector,
  cmsSearchDataSelector,
  countryCodeSelector,
  currentScreenActivityModalSelector,
  deepLinkDataSelector,
  defaultUnitsSelector,
  deletebabyActivityConfigDataLoadingSelector,
  deletebabyActivityConfigDataSelector,
  fileAddedDataLoadingSelector,
  fileAddedDataModalLoadingSelector,
  fileAddedDataSelector,
  fileAddedModalDataSelector,
  fileUploadedDataModalLoadingSelector,
  fileUploadedDataSelector,
  fileUploadedModalDataSelector,
  foregroundNotificationPayloadSelector,
  isAPIExecutingSelector,
  isBabyConfirmationPopupOpenedSelector,
  isBabyScheduleReFreshedSelector,
  isBabySwitchDoneSelector,
  isHomeReFreshedSelector,
  isLoadingBabyListSelector,
  isLoadingSelector,
  isLoginSelector,
  isShowActivityModalSelector,
  notificationPayloadSelector,
  notificationUnreadStatusSelector,
  nurshingLeftTimeStartedSelector,
  nurshingRightTimeStartedSelector,
  nursingTimerDataSelector,
  otherActivityTimerDataSelector,
  otherTimerStartedSelector,
  patientDobDataLoadingSelector,
  patientDobDataSelector,
  profileFileAddedDataLoadingSelector,
  profileFileAddedDataModalLoadingSelector,
  profileFileAddedDataSelector,
  profileFileAddedModalDataSelector,
  profileFileUploadedDataLoadingSelector,
  profileFileUploadedDataModalLoadingSelector,
  profileFileUploadedDataSelector,
  profileFileUploadedModalDataSelector,
  pumpingLeftTimeStartedSelector,
  pumpingRightTimeStartedSelector,
  pumpingTimerDataSelector,
  redirectToDetailPageSelector,
  sleepTimerStartedSelector,
  timerDataSelector,
  updatedBabySelector,
  userLoggedOutSelector,
  userSelector,
} = selectors;

/** For `formatDate`: how the user reads times of day. */
export const timePatternSelector = (root: unknown) => timePattern(selectors.defaultUnitsSelector(root));
