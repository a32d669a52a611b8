import { ERROR_CODE } from '@contract/codes';
import type { ErrorBody } from '@contract/types';
import { setUser } from '@/foundation/app/routines';
import { call, send } from '@/foundation/store/call';
import { refusalMessage } from '@/foundation/store/outcome';

/** Both addresses, whatever it is called. */
export const setUserBllingAddress = call('USER/SET_USER_BILLINF_ADDRESS', 'PUT /user/billing-address', {
  after: (user) => [setUser(user)],
});

/** The user's own code; whoever has none yet gets one. */
export const getLatestReferalCode = call('USER_REFERAL/GET_MY_REFERAL_CODE', async (_: object) => {
  try {
    return await send('GET /user/user-referral/latest-referral-code', {});
  } catch (error) {
    if (refusalMessage(error as ErrorBody) !== ERROR_CODE.CODE_INVALID) throw error;
    return send('POST /user/user-referral/generate-code', {});
  }
});
