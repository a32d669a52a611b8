import type { UserId } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { keptFiles } from '@/platform/keptFiles';
import { userSelector } from './app/selectors';
import { type Draft, getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from './storage';
import { uuid } from './uuid';

const KEY = LOCAL_STORAGE_DATA_KEY.LOG_DRAFT;
const HOUR = 3_600_000;

const drafts = () => (getFromStorage(KEY) ?? []).filter(({ until }) => Date.now() < until);
const keepOnly = (kept: Draft[]) => saveToStorage(KEY, kept.length ? kept : undefined);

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
export function useDraft<Values>(name: string, keptFor = HOUR) {
  const { id: userId } = useSelector(userSelector);
  const form = formOf(userId, name);

  const [found] = useState(() => drafts().find((draft) => draft.form === form) as Draft<Values> | undefined);
  // The server knows by it what is sent a second time. What was never sent may go on in two tabs, as two records.
  const [id] = useState(() => (found?.isSent ? found.id : uuid()));
  const isOwn = (draft: Draft) => [id, found?.id].includes(draft.id);
  return {
    id,
    found,
    keep(values: Values, isSent: boolean) {
      const at = Date.now();
      const draft: Draft<Values> = { values, isSent, id, form, at, until: at + keptFor };
      // A form may come to be about something else: nothing is left of what it was.
      keepOnly([...drafts().filter((other) => other.form !== form && !isOwn(other)), draft]);
    },
    /** What another form has entered since stays. */
    drop() {
      keepOnly(drafts().filter((draft) => !isOwn(draft)));
    },
  };
}
