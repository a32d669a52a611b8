import type { Id } from '@contract/types';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { userSelector } from '@/foundation/app/selectors';
import { uuid } from '@/foundation/contexts';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, removeFromStorage, saveToStorage } from '@/foundation/storage';
import type { LogProps } from './logRoute';

const KEY = LOCAL_STORAGE_DATA_KEY.LOG_DRAFT;
/** What is older would surprise more than it helps. */
const KEPT_FOR = 3_600_000;

interface Draft<Values> {
  /** The server knows a log by it that is sent a second time. */
  id: Id;
  /** Whose log of what. */
  form: string;
  at: number;
  values: Values;
}

/**
 * Keeps what is being entered on the device, for the case that the app is closed under the parent's hands. Opened anew,
 * the form goes on from there; left or saved, it is forgotten.
 */
export function useDraft<Values>(slug: string, { baby, params }: LogProps) {
  const { id: userId } = useSelector(userSelector);
  const { updateData, routineId, selectedDate, sleepTime } = params;
  const form = [userId, baby.id, slug, updateData?.id, routineId, selectedDate, sleepTime].join();
  const [found] = useState(() => {
    const draft = getFromStorage<Draft<Values>>(KEY);
    return draft?.form === form && Date.now() - draft.at < KEPT_FOR ? draft : undefined;
  });
  const [id] = useState(() => found?.id ?? uuid());
  const drop = () => removeFromStorage(KEY);
  useEffect(() => drop, []);
  return {
    id,
    /** What was cut off. */
    values: found?.values,
    keep: (values: Values) => saveToStorage(KEY, { id, form, at: Date.now(), values } satisfies Draft<Values>),
    drop,
  };
}
