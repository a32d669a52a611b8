import { useDispatch, useSelector } from 'react-redux';
import { setOpenBabyConfirmation } from '@/foundation/app/routines';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { dobWasConfirmed, getFromStorage, LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';

/** So many logs show that the parent stays: time to make sure of the date of birth. */
const LOGS_BEFORE_QUESTION = 3;

/** Goes on, and once for each baby asks the app to have the date of birth confirmed. */
export function useFirstActivityCheck() {
  const dispatch = useDispatch();
  const { id } = useSelector(babyDetailSelector);
  return (goOn: () => void) => {
    const records = getFromStorage(LOCAL_STORAGE_DATA_KEY.FIRST_TIME_ACTIVITY_LOG) ?? {};
    const record = records[id];
    if (record?.isOpenedModal || record?.activityCount !== LOGS_BEFORE_QUESTION) return goOn();
    dobWasConfirmed(id);
    dispatch(setOpenBabyConfirmation(true));
    setTimeout(goOn, 200);
  };
}
