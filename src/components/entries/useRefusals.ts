import { type Outcome, refusalMessage } from '@/foundation/store/outcome';
import { useErrorDialog } from '../dialogs/useErrorDialog';
import type { FormState } from './useForm';

/** By machine code: the field that it is about, and the key of the sentence that says it to a parent. */
export type FieldWording<Name> = Record<string, [field: Name, text: string]>;

/** What the server refuses stands under its field, as far as it is about one; the rest is said in a dialog. */
export function useRefusals<Name extends string>(form: Pick<FormState<Name>, 'refuse'>, wording: FieldWording<Name>) {
  const errors = useErrorDialog();
  function showRefusal(outcome: Outcome, retry?: () => void) {
    const said = !outcome.ok && new Map(Object.entries(wording)).get(refusalMessage(outcome.error));
    if (said) form.refuse(...said);
    else errors.showRefusal(outcome, retry);
  }
  return { ...errors, showRefusal };
}
