import type { Id, Iso } from '@contract/types';
import { type Medium, mediaOfDraft } from '@/components/photos/medium';
import { findDraft } from '@/foundation/drafts';
import type { Draft } from '@/foundation/storage';
import { uuid } from '@/foundation/uuid';
import { isShowDataLostPopup } from '@/foundation/validation';

/** What the device keeps of it. */
interface Kept<Values> {
  entered: Partial<Values>;
  /** What holds nothing must not be filled again. */
  emptied: string[];
  tried: string[];
  /** The state of the record that it began with, or when it began something new. */
  shown?: Iso;
  sentAt?: number;
}

export interface KeptState<Values> {
  id: Id;
  form: string;
  /** Of something that is there already, others may be changing the rest. */
  isChange: boolean;
  /** They say something only together, as an amount and its unit: where one was changed, none is taken from others. */
  together: string[];
  start: Values;
  values: Values;
  shown?: Iso;
  isSent: boolean;
  /** When a save was first tried. */
  sentAt?: number;
  /** Of a record: what a save was tried for. It may be stored, so it goes along again, also put back to what it was. */
  tried: string[];
  at: number;
  phase: 'open' | 'sending' | 'done';
  /** The draft that it goes on with, and since when that waits. */
  found?: Draft;
  keptSince?: number;
}

export const fresh = <Values extends object>(
  form: string,
  initial: Values,
  record?: { updatedDate?: Iso },
  together: string[] = [],
): KeptState<Values> => ({
  id: uuid(),
  form,
  isChange: !!record,
  together,
  start: initial,
  values: initial,
  shown: record ? record.updatedDate : new Date().toISOString(),
  isSent: false,
  tried: [],
  at: Date.now(),
  phase: 'open',
});

const LONG = 3_600_000;
/** So long after the first try to save it, whoever fills the form may mean the next diaper. */
export const isLongAgo = ({ sentAt }: { sentAt?: number }) => !!sentAt && Date.now() - sentAt > LONG;

/** From now on it waits as long as it takes. */
export const insisted = <Values>(state: KeptState<Values>): KeptState<Values> => ({
  ...state,
  isSent: true,
  sentAt: state.sentAt ?? Date.now(),
});

/** Goes on with the draft that was asked for, or else with the last one for the same thing. */
export function goOn<Values extends object>(
  begun: KeptState<Values>,
  asked: Id | undefined,
  isMeant: (draft: Draft<Kept<Values>>) => boolean,
): KeptState<Values> {
  const found = findDraft(begun.form, asked, isMeant);
  if (!found?.values.entered) return begun;
  const { entered, emptied, tried = [], shown: shownThen, sentAt } = found.values;
  const empty = Object.fromEntries(emptied.map((field) => [field, undefined]));
  const { isSent, at } = found;
  // What was never sent may go on in two tabs, as two records.
  const id = isSent ? found.id : begun.id;
  const values = { ...begun.start, ...empty, ...entered };
  const media = mediaOfDraft(mediaOf(values)); // whose addresses lead nowhere after a restart
  return {
    ...begun,
    id,
    values: { ...values, ...(media.length && { media }) },
    shown: shownThen,
    isSent,
    sentAt,
    tried,
    at,
    found,
    keptSince: at,
  };
}

/** Photos and films that belong to it. */
export const mediaOf = (values: { media?: Medium[] }) => values.media ?? [];

/** What was changed, or may have been by an earlier try. */
export const isTouched = <Values extends object>(
  { start, values, tried, together }: KeptState<Values>,
  field: string,
) =>
  (together.includes(field) ? together : [field]).some(
    (each) => tried.includes(each) || isShowDataLostPopup({ [each]: values[each as keyof Values] }, start),
  );

export function draftOf<Values extends object>(state: KeptState<Values>) {
  const { id, form, isChange, values, tried, shown, isSent, sentAt, at, found } = state;
  const told = Object.entries(values).filter(([field]) => !isChange || isTouched(state, field));
  const emptied = told.flatMap(([field, value]) => (value === undefined ? [field] : []));
  const files = mediaOf(values).flatMap(({ key, picked }) => (picked ? [key] : []));
  return {
    id,
    form,
    isSent,
    isForLater: found?.isForLater,
    at,
    files,
    values: {
      entered: Object.fromEntries(told) as Partial<Values>,
      emptied,
      tried,
      shown,
      sentAt,
    } satisfies Kept<Values>,
  };
}
