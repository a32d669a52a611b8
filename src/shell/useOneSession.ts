import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { isLoginSelector } from '@/foundation/app/selectors';
import { LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';
import { restartApp } from '@/platform/restart';
import { watchRemoval } from '@/platform/storage/otherTabs';

/** Whoever signs out in one tab of the browser has left the others too. */
export function useOneSession() {
  const isLogin = useSelector(isLoginSelector);
  useEffect(() => (isLogin ? watchRemoval(LOCAL_STORAGE_DATA_KEY.JWT_TOKEN, restartApp) : undefined), [isLogin]);
}
