import type { Id } from '@contract/types';
import { useEffect, useState } from 'react';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { useForm } from '@/components/entries/useForm';
import type { Outcome } from '@/foundation/store/outcome';
import { useDraft } from '@/foundation/useDraft';
import { useIsGone } from '@/foundation/useIsGone';
import { losesForm, useLeaving } from './useLeaving';

interface PageFormOptions<Name extends string> {
  /** The device keeps under it what is being written. */
  name: string;
  /** As it is known by now. */
  initial: Record<Name, string>;
  problemsOf: Parameters<typeof useForm<Name>>[2];
  /** Whoever leaves finds it again for so many milliseconds. Without it the way out is a question whether to give it up. */
  staysFor?: number;
}

export type PageFormState = Pick<ReturnType<typeof usePageForm<string>>, 'state' | 'leaving' | 'dialog'>;

/**
 * A form that fills a page: nothing that was written is lost to a refusal, a missing connection or a closed app, and
 * nothing is given up without a question. `FormPage` is its frame.
 */
export function usePageForm<Name extends string>({ name, initial, problemsOf, staysFor }: PageFormOptions<Name>) {
  const [start, setStart] = useState(initial);
  const draft = useDraft<Record<Name, string>>(name, staysFor);
  const form = useForm<Name>(name, { ...start, ...draft.found?.values }, problemsOf);
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const [state, setState] = useState<'open' | 'sending' | 'done'>('open');
  const { dialog, showRefusal } = useErrorDialog();
  const isGone = useIsGone();
  const hasChanges = JSON.stringify(form.values) !== JSON.stringify(start);

  useEffect(() => {
    if (hasChanges && state !== 'done') draft.keep(form.values, isSent);
    else draft.drop();
  }, [form.values, isSent, state]);

  // What nobody has touched here follows what is saved elsewhere meanwhile, also on another phone.
  useEffect(() => {
    for (const field of Object.keys(initial) as Name[]) {
      if (form.values[field] === start[field]) form.set(field, initial[field]);
    }
    setStart(initial);
  }, [JSON.stringify(initial)]);

  const mayLose = hasChanges && !staysFor && state !== 'done';
  const leaving = useLeaving(mayLose ? losesForm(state === 'sending', draft.drop) : undefined);

  /** Goes on once the server has it, also after another try. Sent again, because the answer was lost, it is the same. */
  async function send<Data>(request: (draftId: Id) => Promise<Outcome<Data>>, goOn: (data: Data) => void) {
    if (!form.submit()) return;
    setSent(true);
    setState('sending');
    const answer = await request(draft.id);
    setState(answer.ok ? 'done' : 'open');
    if (answer.ok) {
      draft.drop();
      if (!isGone.current) goOn(answer.data);
    } else showRefusal(answer, () => send(request, goOn));
  }
  return { ...form, state, leaving, dialog, send };
}
