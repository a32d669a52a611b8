import type { Tokens, User } from '@contract/account';
import { ERROR_CODE } from '@contract/codes';
import type { ErrorBody } from '@contract/types';
import { useSelector, useStore } from 'react-redux';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { useStack } from '@/components/navigation';
import { setLogin, setUser, signedOut, switchBaby } from '@/foundation/app/routines';
import { babyDetailSelector, babyListSelector, userSelector } from '@/foundation/app/selectors';
import { keepDraftsOf } from '@/foundation/drafts';
import { alertBox } from '@/foundation/helpers';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY, removeFromStorage, saveToStorage } from '@/foundation/storage';
import type { Outcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { isUnlockOn, unlock, useBiometricOffer } from './biometricOffer';
import { endSession, getCurrectUser, getUserOfToken } from './calls';
import { useBabyLoad } from './useBabyLoad';

/** The server knows neither the session nor its user any more; every other failure may pass. */
const ENDED = [400, 401, 403, 404];
export const isSessionOver = (error?: ErrorBody) => !!error && ENDED.includes(error.status);

const lastUser = () => getFromStorage(KEY.USER_INFO);

type Ending =
  | 'done'
  /** The session is over. */
  | 'ended'
  /** No use of the answer, or none came: the session stays for the next try. */
  | 'unreachable'
  /** The owner of the device was not recognised. */
  | 'locked';

/** What follows a sign-in, whichever way it was made. The screen draws `dialogs`. */
export function useFinishSignIn() {
  const { dispatch, getState } = useStore();
  const navigation = useStack();
  const signedIn = useSelector(userSelector);
  const [loadUser, isLoading] = useCall(getCurrectUser, { quiet: true });
  const [loadUserOf, isProving] = useCall(getUserOfToken, { quiet: true });
  const [loadBabies, isLoadingBabies] = useBabyLoad();
  const errors = useErrorDialog({ [ERROR_CODE.USER_NOT_FOUND]: 'validation.emailNotRegistered' });
  const { offerUnlock, offer } = useBiometricOffer();

  /** Every signed-in screen works for a baby: the one of the last time, else the first. */
  async function chooseBaby(asksServer: boolean) {
    if (asksServer || !babyListSelector(getState())) await loadBabies();
    const current = babyDetailSelector(getState());
    const last = getFromStorage(KEY.LAST_BABY);
    const known = last && babyListSelector(getState())?.find(({ id }) => id === last);
    dispatch(switchBaby(known || current));
    removeFromStorage(KEY.LAST_BABY);
  }

  /** Whoever was here before and could not unlock the app leaves nothing to the next one but the new session. */
  function takeOver() {
    const tokens = [KEY.JWT_TOKEN, KEY.REFRESH_TOKEN].map((key) => [key, getFromStorage(key)] as const);
    dispatch(signedOut());
    for (const [key, token] of tokens) saveToStorage(key, token);
  }

  function changePassword(userData: User) {
    alertBox(localize('auth.required'), localize('validation.yourPasswordChanged'));
    navigation.replace('ChangePassword', { forceUpdatePassword: true, userData });
  }

  /**
   * Goes on with the session that the device holds. A start waits for nobody: it opens with the user and the baby of
   * the last time, and `useLateUser` asks the server. Whom that sends back here is in the store, and is asked about.
   */
  async function enter({ isStart = false } = {}): Promise<Ending> {
    const known = isStart && !signedIn.id ? lastUser() : null;
    const loaded: Outcome<User> = known ? { ok: true, data: known } : await loadUser({});
    const user = loaded.ok && loaded.data.id ? loaded.data : undefined;
    if (!user) {
      const error = loaded.ok ? undefined : loaded.error;
      const isOver = isSessionOver(error);
      if (isOver) dispatch(signedOut());
      if (!isStart) errors.showRefusal(loaded, () => enter());
      else if (isOver && error?.status !== 401) alertBox(localize('alert.signInAgain')); // a 401 was told already
      return isOver ? 'ended' : 'unreachable';
    }
    if ((lastUser() ?? user).id !== user.id) takeOver();
    keepDraftsOf(user.id);
    if (user.passwordChangeRequired) {
      changePassword(user);
      return 'done';
    }
    dispatch(setUser(user));
    const babyChosen = chooseBaby(!known);
    const recognised = isStart
      ? !isUnlockOn() || (await unlock())
      : (await offerUnlock()) !== 'failed' || !isUnlockOn();
    if (!recognised) return 'locked';
    await babyChosen;
    dispatch(setLogin(true));
    return 'done';
  }

  function signInWith({ accessToken, refreshToken }: Tokens) {
    saveToStorage(KEY.JWT_TOKEN, accessToken);
    saveToStorage(KEY.REFRESH_TOKEN, refreshToken);
    return enter();
  }

  /** Before the account is deleted: the tokens only prove who is there, the session goes on. */
  async function proveWith({ accessToken: token }: Tokens) {
    const loaded = await loadUserOf(token);
    if (loaded.ok && loaded.data.id === signedIn.id) {
      return navigation.navigate('DeleteAccountInfo', { accountInfo: loaded.data, token });
    }
    endSession(token);
    if (loaded.ok) errors.showError('validation.incorrectUsernameEmail');
    else errors.showRefusal(loaded);
  }

  const dialogs = (
    <>
      {errors.dialog}
      {offer}
    </>
  );
  return { enter, signInWith, proveWith, isFinishing: isLoading || isProving || isLoadingBabies, dialogs };
}
