import type { Id, UserId } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { keptFiles } from '@/platform/keptFiles';
import { userSelector } from './app/selectors';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, remember, saveToStorage } from './storage';
import { uuid } from './uuid';

const KEY = LOCAL_STORAGE_DATA_KEY.LOG_DRAFT;
/** What is older would surprise more than it helps. */
const HOUR = 3_600_000;
const MOST = 5;

interface Draft<Values> {
  values: Values;
  /** It may be stored, though no answer came. */
  isSent: boolean;
  id: Id;
  /** Whose form, for what. */
  form: string;
  at: number;
  /** Of the timer that was stopped elsewhere. */
  sleepTime?: number;
}

const drafts = () => getFromStorage<Draft<any>[]>(KEY) ?? [];
const keepOnly = (kept: Draft<any>[]) => saveToStorage(KEY, kept.length ? kept : undefined);

const formOf = (userId: UserId, name = '') => `${userId},${name}`;

/** A session that ends by itself leaves them for its user, who signs in again; whoever signs out leaves none. */
export function keepDraftsOf(userId?: UserId) {
  const kept = drafts().filter(({ form }) => userId && form.startsWith(formOf(userId)));
  keepOnly(kept);
  if (!kept.length) keptFiles.dropAll().catch(() => {});
}

/**
 * Keeps what is being entered on the device, for the case that the app is closed under the parent's hands. Opened anew,
 * the form goes on from there; once it is saved or given up, the draft is dropped.
 */
export function useDraft<Values>(name: string, sleepTime?: number, keptFor = HOUR) {
  const { id: userId } = useSelector(userSelector);
  const form = formOf(userId, name);

  const [found] = useState<Draft<Values> | undefined>(() =>
    drafts().find((draft) => draft.form === form && Date.now() - draft.at < keptFor),
  );
  // The server knows by it what is sent a second time. What was never sent may go on in two tabs, as two records.
  const [id] = useState(() => (found?.isSent ? found.id : uuid()));
  const isOwn = (draft: Draft<any>) => [id, found?.id].includes(draft.id);
  return {
    id,
    found,
    /** When the timer was stopped anew since, it knows the times better. */
    hasTimes: !!found && found.sleepTime === sleepTime,
    keep(values: Values, isSent: boolean) {
      // A form may come to be about something else: nothing is left of what it was.
      const isSame = (draft: Draft<any>) => draft.form === form || isOwn(draft);
      remember<Draft<Values>>(KEY, { values, isSent, id, form, at: Date.now(), sleepTime }, isSame, MOST);
    },
    /** What another form has entered since stays. */
    drop() {
      keepOnly(drafts().filter((draft) => !isOwn(draft)));
    },
  };
}
