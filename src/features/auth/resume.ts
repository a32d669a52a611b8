import { setLogin, setUser, switchBaby } from '@/foundation/app/routines';
import { babyDetailSelector, babyListSelector } from '@/foundation/app/selectors';
import { keepDraftsOf } from '@/foundation/drafts';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY } from '@/foundation/storage';
import type { createAppStore } from '@/foundation/store/createAppStore';

/** Where somebody begins who isn't signed in. */
export const entrance = () => (getFromStorage(KEY.TUTORIAL_SHOWN) ? 'Landing' : 'Intro');

/**
 * Whoever comes back is in before anything is drawn, with the user and the babies that the device knows: `useLateUser`
 * asks the server. False where something has to be asked or proved first; the first screen sees to that.
 */
export function resume({ dispatch, getState }: ReturnType<typeof createAppStore>): boolean {
  const user = getFromStorage(KEY.USER_INFO);
  const isLocked = !!getFromStorage(KEY.IS_BIOMETRIC_ENABLE);
  if (!getFromStorage(KEY.JWT_TOKEN) || !user?.id || user.passwordChangeRequired || isLocked) return false;
  if (!babyListSelector(getState())) return false;
  keepDraftsOf(user.id);
  dispatch(setUser(user));
  dispatch(switchBaby(babyDetailSelector(getState())));
  dispatch(setLogin(true));
  return true;
}
