import { useEffect, useState } from 'react';
import { type FormState, useForm } from '@/components/entries/useForm';
import { useLeaving } from '@/features/activityLog/useLeaving';
import { useDraft } from '@/foundation/useDraft';

/** A form whose contents survive a reload, and which is left only after a question. */
export function useDoctorForm<Name extends string>(
  name: string,
  empty: Record<Name, string>,
  problemsOf: Parameters<typeof useForm<Name>>[2],
) {
  const draft = useDraft<Record<Name, string>>(name);
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const [isSaved, setSaved] = useState(false);
  const form: FormState<Name> = useForm<Name>(name, { ...empty, ...draft.found?.values }, problemsOf);
  const hasChanges = JSON.stringify(form.values) !== JSON.stringify(empty);
  useEffect(() => {
    if (hasChanges && !isSaved) draft.keep(form.values, isSent);
    else draft.drop();
  }, [form.values, isSent, isSaved]);
  const ways = [{ title: 'common.leave', first: draft.drop }];
  return {
    form,
    /** Sent again, it is the same. */
    draftId: draft.id,
    leaving: useLeaving(hasChanges && !isSaved ? { title: 'constantMessages.DATALOST_MSG', ways } : undefined),
    sending: () => setSent(true),
    saved: () => setSaved(true),
    isSaved,
  };
}
