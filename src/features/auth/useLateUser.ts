import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { setLogin, setUser } from '@/foundation/app/routines';
import { getNetworkStateSelector, isLoginSelector } from '@/foundation/app/selectors';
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
  const dispatch = useDispatch();
  const isLogin = useSelector(isLoginSelector);
  const isOnline = useSelector(getNetworkStateSelector);
  const { data: answered, isOutdated = false } = useSelector(answerTo(USER));
  const [loadUser] = useCall(getCurrectUser, { quiet: true });

  async function catchUp() {
    dispatch(learnt(USER, { isOutdated: false })); // what changes while the answer is on its way is asked for again
    const loaded = await loadUser({});
    if (loaded.ok ? loaded.data.passwordChangeRequired : isSessionOver(loaded.error)) {
      dispatch(setLogin(false)); // the first screen sees to it
    } else if (loaded.ok && loaded.data.id) dispatch(setUser(loaded.data));
  }
  useEffect(() => {
    if (isLogin && isOnline && (!answered || isOutdated)) return whenIdle(catchUp);
  }, [isLogin, isOnline, isOutdated]);
}
