import type { DefaultUnit } from '@contract/account';
import type { Baby } from '@contract/babies';
import { timePattern } from '../dates';
import { answerTo } from '../store/answers';
import { BABIES } from './calls';
import { appSlice } from './slice';

const { selectors } = appSlice;

export const getNetworkStateSelector = selectors.networkConnectedSelector;
export const getAppUpdateInfoSelector = selectors.appUpdateInfoSelector;

export const {
  allBabyNursingTimerDataSelector,
  allBabyOtherTimerDataSelector,
  allBabyPumpingTimerDataSelector,
  allBabySleepTimerDataSelector,
  countryCodeSelector,
  currentScreenActivityModalSelector,
  deepLinkDataSelector,
  isBabyConfirmationPopupOpenedSelector,
  isLoginSelector,
  isShowActivityModalSelector,
  notificationPayloadSelector,
  redirectToDetailPageSelector,
  updatedBabySelector,
  userSelector,
} = selectors;

const NO_UNITS: DefaultUnit[] = [];
export const defaultUnitsSelector = (state: any) => userSelector(state).defaultUnits ?? NO_UNITS;

/** For `formatDate`: how the user reads times of day. */
export const timePatternSelector = (state: any) => timePattern(defaultUnitsSelector(state));

/** Oldest first; nothing until they are known. */
export const babyListSelector = (state: any) => answerTo<Baby[]>(BABIES)(state).data;

const NOBODY = {} as Baby;

/** The current baby as it is now. When the chosen one is no longer there, the oldest follows. */
export function babyDetailSelector(state: any): Baby {
  const chosen = selectors.babyDetailsSelector(state);
  const babies = babyListSelector(state);
  return babies ? (babies.find(({ id }) => id === chosen.id) ?? babies[0] ?? NOBODY) : chosen;
}
