import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { isLeavingSession } from '@/foundation/api';
import { setLogin, setUser } from '@/foundation/app/routines';
import { getNetworkStateSelector, isLoginSelector, userSelector } from '@/foundation/app/selectors';
import { answerTo, learnt, questionOf } from '@/foundation/store/answers';
import { useCall } from '@/foundation/store/useCall';
import { whenIdle } from '@/platform/idle';
import { getCurrectUser } from './calls';
import { isSessionOver } from './useFinishSignIn';

const USER = questionOf(getCurrectUser, {});

/**
 * A start goes on with the user that the device knows; the server is asked meanwhile, or once there is a connection, and
 * again whenever something may have been changed on another device.
 */
export function useLateUser() {
  const { dispatch, getState } = useStore();
  const isLogin = useSelector(isLoginSelector);
  const isOnline = useSelector(getNetworkStateSelector);
  const { data: answered, isOutdated = false } = useSelector(answerTo(USER));
  const [loadUser] = useCall(getCurrectUser, { quiet: true });

  async function catchUp() {
    dispatch(learnt(USER, { isOutdated: false })); // what changes while the answer is on its way is asked for again
    const known = userSelector(getState());
    const loaded = await loadUser({});
    if (isLeavingSession()) return; // an account that is being deleted may be unknown already
    // The answer may be from before what was saved here meanwhile.
    if (loaded.ok && userSelector(getState()) !== known) return dispatch(learnt(USER, { isOutdated: true }));
    if (loaded.ok ? loaded.data.passwordChangeRequired : isSessionOver(loaded.error)) {
      dispatch(setLogin(false)); // the first screen sees to it
    } else if (loaded.ok && loaded.data.id) dispatch(setUser(loaded.data));
  }
  useEffect(() => {
    if (isLogin && isOnline && (!answered || isOutdated)) return whenIdle(catchUp);
  }, [isLogin, isOnline, isOutdated]);
}
