import type { Baby } from '@contract/babies';
import type { Plan } from '@contract/medicines';
import type { Day } from '@contract/types';
import { useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { keyOf } from '@/components/dates/calendarDays';
import { useDraft } from '@/foundation/useDraft';
import { draftOf, type MedicineDraft, newDraft } from './planForm';
import { draftsSelector, setMedicineDraft } from './slice';

interface Start {
  day?: Day;
  isNeeded?: boolean;
}

/** The plan that its screens work on together. It survives a reload, and is dropped once it is saved or given up. */
export function useMedicineDraft(baby: Pick<Baby, 'id'>, plan?: Plan, { day, isNeeded }: Start = {}) {
  const dispatch = useDispatch();
  const store = useStore();
  const name = ['plan', baby.id, plan?.id].join();
  const kept = useDraft<MedicineDraft>(name);
  const shared = useSelector(draftsSelector)[name];
  const [fresh] = useState(() => (plan ? draftOf(plan) : newDraft(day ?? keyOf(), isNeeded)));
  // What was begun before somebody else changed the plan shows amounts that hold no longer.
  const isCurrent = (held?: MedicineDraft | null) => held?.version === plan?.version;
  const current = (held = shared) =>
    [held, held === null ? undefined : kept.found?.values].find((begun) => begun && isCurrent(begun)) ?? fresh;
  const draft = current();

  const share = (next: MedicineDraft | null) => dispatch(setMedicineDraft({ name, draft: next }));
  return {
    name,
    draft,
    set(changes: Partial<MedicineDraft>) {
      const next = { ...current(draftsSelector(store.getState())[name]), ...changes };
      share(next);
      kept.keep(next, false);
    },
    drop() {
      kept.keep(draft, false); // another screen may have kept it last
      kept.drop();
      share(null);
    },
  };
}
