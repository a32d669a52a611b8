import type { PasswordSet, User } from '@contract/account';
import type { Input } from '@contract/calls';
import { Api, bearer, renewSession } from '@/foundation/api';
import { loginFromApp } from '@/foundation/config';
import { learnt, questionOf } from '@/foundation/store/answers';
import { call, send } from '@/foundation/store/call';
import type { Routine } from '@/foundation/store/routine';
import { ownTimezone } from '@/foundation/timezones';
import { installationId } from '@/platform/deviceInfo';

/** The server wants to know that a phone is asking. */
export const DEVICE = 1;
/** Where a new account comes from. */
export const signUpSource = () => ({ device: DEVICE, timezone: ownTimezone(), ...loginFromApp });

export const checkUser = call('AUTH/CHECK_USER', 'POST /user/check-user');
export const makeLogin = call('AUTH/MAKE_LOGIN', 'POST /user/login');
export const makeSignup = call('AUTH/MAKESIGNUP', 'POST /user/signup');

type Google = Input<'POST /user/social-login'>['data'];
type Apple = Input<'POST /user/apple-login'>['data'];
/** With the account of another service. */
export const makeSocialLogin = call('AUTH/MAKE_SOCIAL_LOGIN', ({ data }: { data: Google | Apple }) =>
  'idToken' in data ? send('POST /user/social-login', { data }) : send('POST /user/apple-login', { data }),
);

/** The user of the session, who is then known to `useLateUser` too. */
export const getCurrectUser: Routine<object, User> = call('AUTH/GET_CURRECT_USER', 'GET /user/me', {
  after: (data) => [learnt(questionOf(getCurrectUser, {}), { data })],
});
/** Whose token it is; the session stays. */
export const getUserOfToken = call('AUTH/GET_USER_OF_TOKEN', async (token: string): Promise<User> => {
  const { data } = await Api.get('/user/me', { headers: bearer(token) });
  return data;
});
/** One beside that of the device, which nobody waits for. */
export const endSession = (token: string) => {
  Api.post('/user/logout', undefined, { headers: bearer(token) }).catch(() => {});
};
export const correctAddress = call('AUTH/CORRECT_ADDRESS', 'PUT /user/{userId}');
export const setUserTimeZone = call('AUTH/SET_USER_TIMEZONE', 'PUT /user/{userId}/timezone?');

export const sendEmailOtp = call('AUTH/SEND_EMAIL_OTP', 'POST /user/sendEmailOtp');
export const validateEmailOtp = call('AUTH/VALIDATE_EMAIL_OTP', 'POST /user/validateEmailOtp');

/** The tokens that the device has end with the old password. */
async function renewedBy(change: Promise<PasswordSet>) {
  const { accessToken, refreshToken } = await change;
  if (accessToken && refreshToken) renewSession({ accessToken, refreshToken });
}
const fromHere = <Data extends object>({ data }: { data: Data }) => ({ data: { ...data, uniqueId: installationId() } });
export const setResetPassword = call('AUTH/RESET_PASSWORD', (input: Input<'POST /user/resetPassword'>) =>
  renewedBy(send('POST /user/resetPassword', fromHere(input))),
);
export const changePassword = call('AUTH/CHANGE_PASSWORD', (input: Input<'POST /user/changePassword'>) =>
  renewedBy(send('POST /user/changePassword', fromHere(input))),
);
