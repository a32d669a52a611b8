import { useEffect } from 'react';
import { useFields } from '@/components/entries/useForm';
import type { Outcome } from '@/foundation/store/outcome';
import { type KeptFormOptions, type Stamp, useKeptForm } from './useKeptForm';

interface PageFormOptions<Name extends string> extends KeptFormOptions<Record<Name, string>> {
  problemsOf: Parameters<typeof useFields<Name>>[3];
}

export type PageFormState = Pick<
  ReturnType<typeof usePageForm<string>>,
  'isSending' | 'isDone' | 'dialogs' | 'keptSince' | 'startOver' | 'startsAnother' | 'photos'
>;

/** A kept form of texts, which fills a page. `FormPage` is its frame. */
export function usePageForm<Name extends string>({ problemsOf, ...options }: PageFormOptions<Name>) {
  const { initial, subject } = options;
  const form = useKeptForm(options);
  const fields = useFields(subject.join(), form.values, form.set, problemsOf);

  // What is saved elsewhere meanwhile, also on another phone, shows here too.
  useEffect(() => form.follow(initial), [JSON.stringify(initial)]);

  /** Goes on once the server has it, also after another try. */
  async function send<Data>(request: (stamp: Stamp) => Promise<Outcome<Data>>, goOn: (data: Data) => void) {
    if (!fields.submit()) return;
    const answer = await form.send(request);
    if (answer.ok) goOn(answer.data);
  }
  return { ...form, ...fields, send };
}
