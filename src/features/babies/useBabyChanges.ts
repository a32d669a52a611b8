import type { Baby, Id } from '@contract/types';
import { useStore } from 'react-redux';
import { switchBaby } from '@/features/activities/open';
import { setBabyDetails, setBabyList, setisHomeReFreshed, setUpdatedBaby } from '@/foundation/app/routines';
import { babyDetailSelector, babyListSelector, updatedBabySelector } from '@/foundation/app/selectors';
import { LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { getBabyListAPI } from './slice';

/** Takes over what the server answered about a baby wherever the app holds that baby, and nowhere else. */
export function useBabyChanges() {
  const { dispatch, getState } = useStore();

  function setList(change: (babies: Baby[]) => Baby[]) {
    const babies = change(babyListSelector(getState()) ?? []);
    saveToStorage(LOCAL_STORAGE_DATA_KEY.BABY_LIST_DETAILS, babies);
    dispatch(setBabyList(babies));
    dispatch(setisHomeReFreshed(false));
    return babies;
  }
  const without = (id: Id) => (babies: Baby[]) => babies.filter((known) => known.id !== id);

  return {
    /** A new baby is the one that its parents want to log for. */
    added(baby: Baby) {
      setList((babies) => [...without(baby.id)(babies), baby]);
      if (baby.active) switchBaby(dispatch, baby);
      dispatch(getBabyListAPI());
    },
    changed(baby: Baby) {
      setList((babies) => babies.map((known) => (known.id === baby.id ? baby : known)));
      if (babyDetailSelector(getState()).id === baby.id) dispatch(setBabyDetails(baby));
      if (updatedBabySelector(getState()).id === baby.id) dispatch(setUpdatedBaby(baby));
    },
    /** The oldest of the others follows at once: no screen is ever without a baby. */
    deleted(id: Id) {
      const [next] = setList(without(id));
      dispatch(setUpdatedBaby({} as Baby));
      if (next) switchBaby(dispatch, next);
      dispatch(getBabyListAPI());
    },
  };
}
