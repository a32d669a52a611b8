import { Api } from '@/foundation/api';
import { USER_BASE_API_URL } from '@/foundation/config';
import { buildQueryParamsUrl, replaceVariables } from '@/foundation/helpers';
import type { PayloadOf } from '@/foundation/store/routine';
import { serve, worker } from '@/foundation/store/worker';
import * as auth from './slice';

const post =
  (path: string) =>
  ({ data }: { data: object }) =>
    Api.post(`${USER_BASE_API_URL}/${path}`, data);

const checkUserRequestApiCall = post('check-user');
const makeLoginRequestApiCall = post('login');
const makeSignupRequestApiCall = post('signup');
const sendEmailOtpRequestApiCall = post('sendEmailOtp');
const validateEmailOtpRequestApiCall = post('validateEmailOtp');
const setResetPasswordRequestApiCall = post('resetPassword');
const changePasswordRequestApiCall = post('changePassword');

const makeSocialLoginRequestApiCall = ({ data, url }: PayloadOf<typeof auth.makeSocialLogin>) => Api.post(url, data);

const getCurrectUserRequestApiCall = ({ accessToken }: PayloadOf<typeof auth.getCurrectUser>) =>
  Api.get(`${USER_BASE_API_URL}/me`, accessToken ? { headers: { Authorization: `Bearer ${accessToken}` } } : undefined);

const setUserTimeZoneRequestApiCall = ({ userId, timeZone }: PayloadOf<typeof auth.setUserTimeZone>) => {
  const path = replaceVariables(`${USER_BASE_API_URL}/{userId}/timezone`, { userId });
  return Api.put(buildQueryParamsUrl(path, { timezone: timeZone }));
};

const accept = [201];
const loader = true;

export default worker(
  [
    serve(auth.setResetPassword, setResetPasswordRequestApiCall, { accept }),
    serve(auth.changePassword, changePasswordRequestApiCall, { accept }),
    serve(auth.sendEmailOtp, sendEmailOtpRequestApiCall, { accept }),
    serve(auth.validateEmailOtp, validateEmailOtpRequestApiCall, { accept }),
    serve(auth.makeSignup, makeSignupRequestApiCall, { accept, loader }),
    serve(auth.getCurrectUser, getCurrectUserRequestApiCall),
    serve(auth.setUserTimeZone, setUserTimeZoneRequestApiCall),
    serve(auth.makeLogin, makeLoginRequestApiCall, { accept, loader }),
    serve(auth.makeSocialLogin, makeSocialLoginRequestApiCall, { accept, loader }),
    serve(auth.checkUser, checkUserRequestApiCall, { accept, loader }),
  ],
  auth.setLocalError,
);
