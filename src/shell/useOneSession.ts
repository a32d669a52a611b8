import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { resetAllData } from '@/foundation/api';
import { isLoginSelector } from '@/foundation/app/selectors';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY } from '@/foundation/storage';
import { restartApp } from '@/platform/restart';
import { watchRemoval } from '@/platform/storage/otherTabs';

/** Whoever signs out in one tab of the browser has left the others too. */
export function useOneSession() {
  const isLogin = useSelector(isLoginSelector);
  useEffect(() => (isLogin ? watchRemoval(KEY.JWT_TOKEN, leave) : undefined), [isLogin]);
}

/** Tabs learn a moment late of each other: what this one has kept meanwhile goes too, unless somebody is there already. */
function leave() {
  if (!getFromStorage(KEY.JWT_TOKEN)) resetAllData();
  restartApp();
}
