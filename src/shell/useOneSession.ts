import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { isLoginSelector } from '@/foundation/app/selectors';
import { LOCAL_STORAGE_DATA_KEY as KEY, removeFromStorage } from '@/foundation/storage';
import { restartApp } from '@/platform/restart';
import { watchRemoval } from '@/platform/storage/otherTabs';

/** Whoever signs out in one tab of the browser has left the others too. */
export function useOneSession() {
  const isLogin = useSelector(isLoginSelector);
  useEffect(() => (isLogin ? watchRemoval(KEY.JWT_TOKEN, leave) : undefined), [isLogin]);
}

/** Tabs learn a moment late of each other: what this one has kept meanwhile goes too. */
function leave() {
  removeFromStorage(KEY.ANSWERS);
  restartApp();
}
