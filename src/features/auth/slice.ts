import type { Done, ErrorBody, Tokens, User, UserId } from '@contract/types';
import { loginFromApp } from '@/foundation/config';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { answer, localError, slice } from '@/foundation/store/slice';
import { ownTimezone } from '@/foundation/timezones';

/** The server wants to know that a phone is asking. */
export const DEVICE = 1;
/** Where a new account comes from. */
export const signUpSource = () => ({ device: DEVICE, timezone: ownTimezone(), ...loginFromApp }) as const;

interface Credentials {
  email: string;
  password: string;
  device: typeof DEVICE;
}
export interface KnownAddress {
  success: true;
  /** The account has no password yet: a code proves the address, then a password is set. */
  otpRequired: boolean;
  displayName?: string;
}
interface SignUp extends Credentials {
  firstName: string;
  timezone: string;
  subSource: number;
}

export const checkUser = routine<{ data: Credentials }, KnownAddress>('AUTH/CHECK_USER');
export const makeLogin = routine<{ data: Credentials }, Tokens>('AUTH/MAKE_LOGIN');
export const makeSocialLogin = routine<{ data: object; url: string }, Tokens>('AUTH/MAKE_SOCIAL_LOGIN');
export const makeSignup = routine<{ data: SignUp }, Tokens>('AUTH/MAKESIGNUP');
/** With a token it asks whose token that is; without one it loads the user of the session. */
export const getCurrectUser = routine<{ accessToken?: string }, User>('AUTH/GET_CURRECT_USER');
export const setUserTimeZone = routine<{ userId: UserId; timeZone: string }, User>('AUTH/SET_USER_TIMEZONE');
export const sendEmailOtp = routine<{ data: { email: string } }, Done>('AUTH/SEND_EMAIL_OTP');
/** The refusal of a second code within a minute: the first one still counts. */
export const hasCode = (error?: ErrorBody) => error?.status === 429;
export const validateEmailOtp = routine<{ data: { email: string; otp: number } }, { token: string }>(
  'AUTH/VALIDATE_EMAIL_OTP',
);
export const setResetPassword = routine<{ data: { token: string; password: string } }, Done>('AUTH/RESET_PASSWORD');
export const changePassword = routine<{ data: { email: string; oldPassword: string; newPassword: string } }, Done>(
  'AUTH/CHANGE_PASSWORD',
);
export const setLocalError = routine('AUTH/SET_LOCAL_ERRORS');

const absent = <Value>() => undefined as Value | undefined;

const initialState = {
  localError: {},
  checkUserData: absent<KnownAddress>(),
  checkUserDataLoading: false,
  loginResData: absent<Tokens>(),
  loginLoading: false,
  socialLoginResData: absent<Tokens>(),
  socialLoginLoading: false,
  signupData: absent<Tokens>(),
  userData: absent<User>(),
  userDataLoading: false,
  userTimeZoneData: absent<User>(),
  sendEmailOtpData: absent<Done>(),
  sendEmailOtpLoading: false,
  validateEmailOtpData: absent<{ token: string }>(),
  validateEmailOtpLoading: false,
  resetPasswordData: absent<Done>(),
  resetPasswordLoading: false,
  changePasswordData: absent<Done>(),
  changePasswordLoading: false,
};

/** Tokens pass through without staying. */
const passing = true;

export const authSlice = slice<typeof initialState>(
  REDUCER_KEYS.AUTH_REDUCER,
  initialState,
  localError(setLocalError),
  answer(checkUser, 'checkUserData', { loading: 'checkUserDataLoading', passing }),
  answer(makeLogin, 'loginResData', { loading: 'loginLoading', passing }),
  answer(makeSocialLogin, 'socialLoginResData', { loading: 'socialLoginLoading', passing }),
  answer(makeSignup, 'signupData', { passing }),
  answer(getCurrectUser, 'userData', { loading: 'userDataLoading' }),
  answer(setUserTimeZone, 'userTimeZoneData'),
  answer(sendEmailOtp, 'sendEmailOtpData', { loading: 'sendEmailOtpLoading' }),
  answer(validateEmailOtp, 'validateEmailOtpData', { loading: 'validateEmailOtpLoading', passing }),
  answer(setResetPassword, 'resetPasswordData', { loading: 'resetPasswordLoading' }),
  answer(changePassword, 'changePasswordData', { loading: 'changePasswordLoading' }),
);

export const {
  userDataSelector,
  userTimeZoneDataSelector,
  sendEmailOtpDataSelector,
  sendEmailOtpLoadingSelector,
  validateEmailOtpDataSelector,
} = authSlice.selectors;
