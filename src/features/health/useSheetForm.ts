import type { Baby } from '@contract/babies';
import type { Id, Iso } from '@contract/types';
import { useState } from 'react';
import { useFields } from '@/components/entries/useForm';
import { type Stamp, useKeptForm } from '@/features/forms/useKeptForm';
import { askToDelete } from '@/foundation/helpers';
import { type Outcome, refusalMessage, saveOutcome } from '@/foundation/store/outcome';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';

interface SheetFormOptions<Name extends string> {
  baby: Baby;
  /** What is being entered: "parent". */
  kind: string;
  /** What it is called while it waits: a key. */
  called: string;
  /** What is changed; without it the entry is a new one. */
  record?: { id: Id; updatedDate: Iso };
  initial: Record<Name, string>;
  /** Once it was sent, it may stand in the list itself: the server alone knows whether that is another one. */
  problemsOf: (values: Record<Name, string>, isSent: boolean) => ReturnType<Parameters<typeof useFields<Name>>[3]>;
  /** Sends the values with their stamp. */
  save: (values: Record<Name, string>, stamp: Stamp) => Promise<Outcome>;
  /** Says itself why it was refused: the sheet may be closed by then. */
  remove?: () => Promise<Outcome>;
  /** What the entry is called in the reader's language. */
  titleOf: (values: Record<NoInfer<Name>, string>) => string;
  /** Of a refusal because it is listed already: the field, and the key of what is said there. */
  clash: [field: NoInfer<Name>, text: string];
  onClose: () => void;
}

export type SheetFormState<Name extends string> = ReturnType<typeof useSheetForm<Name>>;

/** The state of a `FormSheet`: an entry about a baby that is added, changed or deleted over the list it belongs to. */
export function useSheetForm<Name extends string>({
  baby,
  kind,
  called,
  record,
  initial,
  problemsOf,
  save,
  remove,
  titleOf,
  clash,
  onClose,
}: SheetFormOptions<Name>) {
  const form = useKeptForm({
    subject: [kind, baby.id, record?.id],
    title: called,
    baby,
    initial,
    record,
    onClose,
    reopensWith: { goesOn: { kind, record } },
    refusals: { overlap: clash[1] },
  });
  const fields = useFields(kind, form.values, form.set, (values) => problemsOf(values, form.isSent));
  const [isDeleting, setDeleting] = useState(false);
  const [refusal, setRefusal] = useState('');
  const isBusy = isDeleting || form.isSending;

  function settle(said: string) {
    showToast({ text1: titleOf(form.values), text2: localize(said, { babyName: baby.firstName }) });
    form.leave();
  }
  function refuse(answer: Outcome) {
    if (answer.ok || answer.superseded) return;
    if (saveOutcome(answer) === 'overlap') fields.refuse(...clash);
    else setRefusal(localize(refusalMessage(answer.error) || 'forms.nothingLost'));
  }
  async function send() {
    if (!fields.submit()) return;
    setRefusal('');
    const answer = await form.send((stamp) => save(form.values, stamp), { onRefused: refuse });
    if (answer.ok) settle('health.savedFor');
  }
  async function sendRemoval(request: () => Promise<Outcome>) {
    setDeleting(true);
    setRefusal('');
    const answer = await request();
    setDeleting(false);
    if (!answer.ok) return;
    form.giveUp();
    settle('health.deletedFor');
  }

  return {
    ...fields,
    /** While it is being stored, it belongs to the save. */
    field: (name: Name, next?: Name) => ({ ...fields.field(name, next), editable: !isBusy }),
    isSaving: form.isSending,
    isDeleting,
    refusal,
    save: send,
    remove: remove && (() => askToDelete(titleOf(initial), () => sendRemoval(remove))),
    close: form.close,
    keptSince: form.keptSince,
    startsAnother: form.startsAnother,
    startOver: form.startOver,
    dialogs: form.dialogs,
  };
}
