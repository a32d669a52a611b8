import type { Baby } from '@contract/types';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { switchBaby } from '@/features/activities/open';
import { setBabyDetails, setBabyList } from '@/foundation/app/routines';
import { babyDetailSelector, babyListSelector, isHomeReFreshedSelector } from '@/foundation/app/selectors';
import { LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { useCall } from '@/foundation/store/useCall';
import { getBabyListAPI } from './slice';

/** The babies as the server knows them now, and one of them as the current one. */
export function useBabyList() {
  const { dispatch, getState } = useStore();
  const [load] = useCall(getBabyListAPI, { quiet: true });
  return async () => {
    const answer = await load();
    if (!answer.ok) return;
    dispatch(setBabyList(answer.data));
    const babies: Baby[] = babyListSelector(getState()) ?? [];
    saveToStorage(LOCAL_STORAGE_DATA_KEY.BABY_LIST_DETAILS, babies);
    const current = babyDetailSelector(getState());
    const known = babies.find(({ id }) => id === current.id);
    if (known) dispatch(setBabyDetails(known));
    else if (babies[0]) switchBaby(dispatch, babies[0]);
  };
}

/** Whenever the screen comes to the front, unless the home screen has just loaded them. */
export function useFreshBabies() {
  const isFocused = useIsFocused();
  const isFresh = useSelector(isHomeReFreshedSelector);
  const reload = useBabyList();
  useEffect(() => {
    if (isFocused && !isFresh) reload();
  }, [isFocused]);
}
