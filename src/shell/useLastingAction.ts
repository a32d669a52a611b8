import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { emptyAtSignOut } from '@/foundation/api';
import { setNotificationPayload } from '@/foundation/app/routines';
import { isLoginSelector, notificationPayloadSelector } from '@/foundation/app/selectors';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage, type WaitingAction } from '@/foundation/storage';

const { WAITING_ACTION } = LOCAL_STORAGE_DATA_KEY;
const JUST_NOW = 60_000;

/**
 * What was pressed waits for the sign-in. An ended session restarts the app, and a code by mail takes a while. After weeks
 * the app opens with what the device knows, and only then hears that the session is over: the page is opened once more.
 */
export function useLastingAction() {
  const dispatch = useDispatch();
  const isLogin = useSelector(isLoginSelector);
  const waiting = useSelector(notificationPayloadSelector);
  const latest = useRef<{ action: WaitingAction; at: number }>(undefined);
  useEffect(() => {
    const kept = getFromStorage(WAITING_ACTION);
    if (kept) dispatch(setNotificationPayload(kept));
    emptyAtSignOut((expired) => {
      const { action, at = 0 } = latest.current ?? {};
      if (expired && Date.now() - at < JUST_NOW) saveToStorage(WAITING_ACTION, action);
    });
  }, []);
  useEffect(() => {
    const { notification, ...action } = waiting; // its words are no business of whoever finds the device
    const isThere = Object.keys(action).length > 0;
    // Whoever is in has it opened now: should that ever fail, the next start is a new one.
    if (isThere || isLogin) saveToStorage(WAITING_ACTION, isLogin ? undefined : action);
    if (isThere) latest.current = { action, at: Date.now() };
  }, [waiting, isLogin]);
}
