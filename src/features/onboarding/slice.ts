import type { accessBody, newAccessBody } from '@contract/access';
import type { PlatformCode } from '@contract/codes';
import type { profileBody } from '@contract/profile';
import type { BabyAccess, DefaultUnit, Done, Id, User, UserId } from '@contract/types';
import type { z } from 'zod';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { answer, localError, slice } from '@/foundation/store/slice';

type Units = { defaultUnits: DefaultUnit[] };
type NewAccess = z.input<typeof newAccessBody>;
type ChangedAccess = z.input<typeof accessBody> & { userDTO: { id: UserId } };

export const setLocalError = routine('USER_ONBOARDING/SET_LOCAL_ERRORS');
export const submitDefaultUnits = routine<{ data: Units }, Units>('USER_ONBOARDING/SUBMIT_DEFAULT_UNIT');
export const editOnBoardingProfile = routine<{ userId: UserId; data: z.input<typeof profileBody> }, User>(
  'USER_ONBOARDING/EDIT_ONBOARDING_PROFILE',
);
export const updateCareGiveApiCall = routine<{ id: Id; data: ChangedAccess }, BabyAccess>(
  'USER_ONBOARDING/UPDATE_CAREGIVER_APICALL',
);
export const addCareGiveApiCall = routine<{ data: NewAccess }, BabyAccess>('USER_ONBOARDING/ADD_CAREGIVER_APICALL');
export const markOnBoarded = routine<{ os: PlatformCode }, Done>('USER_ONBOARDING/MAKE_ONBOARDED');
export const resetData = routine('USER_ONBOARDING/RESET_DATA');

/** Whether a code that somebody was given counts: a 404 says that it doesn't. */
export const validateReferalCode = routine<{ code: string }, { valid: true }>('USER_REFERAL/VALIDATE_REFERAL_CODE');

/** The baby follows another country's schedule; its own records stay. */
export const resetVaccination = routine<{ id: Id; data: { region: string; deleteRecorded: boolean } }, true>(
  'VACCINATION/RESET_VACCINATION',
);

/** Everything is set up: the home screen says welcome, once. */
export const setShowWelcomePopup = routine<{ showWelcomePopup: boolean }>('BABYPROFILE/SHOW_WELCOME_POPPUP');

const absent = <Value>() => undefined as Value | undefined;

const nothingYet = {
  submitDefaultUnitsData: absent<Units>(),
  editProfile: absent<User>(),
  updateCareGiverResponse: absent<BabyAccess>(),
  addCareGiverResponse: absent<BabyAccess>(),
  markOnBoardedData: absent<Done>(),
};
const initialState = {
  ...nothingYet,
  submitDefaultUnitsLoading: false,
  editProfileLoading: false,
  startUpdateGiver: false,
  startAddGiver: false,
  markOnBoardedLoading: false,
  localError: {},
  showWelcomePopup: false,
};

export const onboardingSlice = slice(
  REDUCER_KEYS.USER_ONBOARDING_REDUCER,
  initialState,
  answer(submitDefaultUnits, 'submitDefaultUnitsData', { loading: 'submitDefaultUnitsLoading' }),
  answer(editOnBoardingProfile, 'editProfile', { loading: 'editProfileLoading', failed: [] }),
  answer(updateCareGiveApiCall, 'updateCareGiverResponse', { loading: 'startUpdateGiver', failed: [] }),
  answer(addCareGiveApiCall, 'addCareGiverResponse', { loading: 'startAddGiver', failed: [] }),
  answer(markOnBoarded, 'markOnBoardedData', { loading: 'markOnBoardedLoading', failed: [] }),
  {
    [resetData.TRIGGER]: () => nothingYet,
    [setShowWelcomePopup.TRIGGER]: (_, { showWelcomePopup }) => ({ showWelcomePopup }),
  },
  localError(setLocalError),
);

export const {
  submitDefaultUnitsLoadingSelector,
  submitDefaultUnitsDataSelector,
  editProfileSelector,
  editProfileLoadingSelector,
  updateCareGiverResponseSelector,
  startUpdateGiverSelector,
  startAddGiverSelector,
  addCareGiverResponseSelector,
  markOnBoardedDataSelector,
  markOnBoardedLoadingSelector,
  showWelcomePopupSelector,
} = onboardingSlice.selectors;
