import type { Baby } from '@contract/babies';
import type { Id, Iso } from '@contract/types';
import { useEffect, useRef, useState } from 'react';
import { useForm } from '@/components/entries/useForm';
import { correct } from '@/features/forms/correct';
import { alertBox } from '@/foundation/helpers';
import { type Outcome, refusalMessage, saveOutcome } from '@/foundation/store/outcome';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { useDraft } from '@/foundation/useDraft';
import { isShowDataLostPopup } from '@/foundation/validation';

/** Makes one entry of what is sent twice; of a correction it says which state of the entry it is about. */
type Stamp = { draftId: Id } | { shownDate?: Iso };

interface SheetFormOptions<Name extends string> {
  baby: Baby;
  /** What is being entered: "parent". */
  kind: string;
  /** What is changed; without it the entry is a new one. */
  record?: { id: Id; updatedDate: Iso };
  initial: Record<Name, string>;
  problemsOf: Parameters<typeof useForm<Name>>[2];
  /** Sends the values with their stamp. */
  save: (values: Record<Name, string>, stamp: Stamp) => Promise<Outcome>;
  remove?: () => Promise<Outcome>;
  /** The field that holds what the entry is called. */
  title: NoInfer<Name>;
  /** Of a refusal because it is listed already: the field, and the key of what is said there. */
  clash?: [field: NoInfer<Name>, text: string];
  onClose: () => void;
}

export type SheetFormState<Name extends string> = ReturnType<typeof useSheetForm<Name>>;

/**
 * The state of a `FormSheet`: an entry about a baby that is added, changed or deleted over the list it belongs to. What
 * was typed stays until it is stored, also when the app is closed meanwhile.
 */
export function useSheetForm<Name extends string>({
  baby,
  kind,
  record,
  initial,
  problemsOf,
  save,
  remove,
  title,
  clash,
  onClose,
}: SheetFormOptions<Name>) {
  const draft = useDraft<Record<Name, string>>([kind, baby.id, record?.id, record?.updatedDate].join());
  const form = useForm<Name>(kind, { ...initial, ...draft.found?.values }, problemsOf);
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const [busy, setBusy] = useState<'saving' | 'deleting'>();
  const [refusal, setRefusal] = useState('');
  const isLeft = useRef(false);
  const hasChanges = isShowDataLostPopup(form.values, initial);

  useEffect(() => {
    if (hasChanges) draft.keep(form.values, isSent);
    else draft.drop();
  }, [form.values, isSent]);

  function leave() {
    isLeft.current = true;
    onClose();
  }

  function keepTheirs() {
    draft.drop();
    leave();
  }

  async function send(way: 'saving' | 'deleting', request: () => Promise<Outcome>) {
    setBusy(way);
    setRefusal('');
    const answer = await request();
    setBusy(undefined);
    const isGone = way === 'deleting' && !answer.ok && answer.error?.status === 404; // an earlier answer got lost
    if (answer.ok || isGone) {
      draft.drop();
      const said = way === 'saving' ? 'health.savedFor' : 'health.deletedFor';
      showToast({ text1: form.values[title], text2: localize(said, { babyName: baby.firstName }) });
      if (!isLeft.current) leave();
      return;
    }
    if (answer.superseded) return;
    const isListed = saveOutcome(answer) === 'overlap' && clash;
    const text = localize(isListed ? clash[1] : refusalMessage(answer.error) || 'log.nothingLost');
    if (isLeft.current) alertBox(`${baby.firstName}: ${localize('log.notSaved')}`, text);
    else if (isListed) form.refuse(...clash);
    else setRefusal(text);
  }

  return {
    ...form,
    set: (name: Name, text: string) => !busy && form.set(name, text),
    /** While it is being stored, it belongs to the save. */
    field: (name: Name, next?: Name) => ({ ...form.field(name, next), editable: !busy }),
    busy,
    refusal,
    save() {
      if (!form.submit()) return;
      setSent(true);
      send('saving', () =>
        correct({
          shown: record?.updatedDate,
          send: (shownDate) => save(form.values, record ? { shownDate } : { draftId: draft.id }),
          keepTheirs,
        }),
      );
    },
    remove:
      remove &&
      (() =>
        alertBox(
          localize('health.deleteIt', { name: initial[title] }),
          localize('constantMessages.deleteMessageDescription'),
          {
            positiveText: localize('common.cancel'),
            negativeText: localize('common.delete'),
            onNegativeClick: () => send('deleting', remove),
            cancelable: true,
          },
        )),
    close() {
      if (!busy && !hasChanges) return leave();
      alertBox(localize(busy ? 'log.stillSaving' : 'constantMessages.DATALOST_MSG'), '', {
        positiveText: localize('common.stay'),
        negativeText: localize('common.leave'),
        onNegativeClick() {
          if (!busy) draft.drop();
          leave();
        },
        cancelable: true,
      });
    },
  };
}
