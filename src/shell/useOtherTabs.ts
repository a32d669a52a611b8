import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { resetAllData } from '@/foundation/api';
import { isLoginSelector } from '@/foundation/app/selectors';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY } from '@/foundation/storage';
import { outdated } from '@/foundation/store/answers';
import { changeLanguage } from '@/foundation/texts';
import { restartApp } from '@/platform/restart';
import { watchChanges, watchRemoval } from '@/platform/storage/otherTabs';

/** Whoever signs out in one tab of the browser has left the others too, and the language is that of all. */
export function useOtherTabs() {
  const dispatch = useDispatch();
  const isLogin = useSelector(isLoginSelector);
  useEffect(() => (isLogin ? watchRemoval(KEY.JWT_TOKEN, leave) : undefined), [isLogin]);
  useEffect(
    () =>
      watchChanges(KEY.LANGUAGE_CODE, () => {
        changeLanguage(getFromStorage(KEY.LANGUAGE_CODE) ?? 'en');
        dispatch(outdated()); // the server speaks it too
      }),
    [],
  );
}

/** Tabs learn a moment late of each other: what this one has kept meanwhile goes too, unless somebody is there already. */
function leave() {
  if (!getFromStorage(KEY.JWT_TOKEN)) resetAllData();
  restartApp();
}
