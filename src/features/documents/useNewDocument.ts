import type { Baby } from '@contract/babies';
import { type DocumentType, FILE_FOR } from '@contract/codes';
import type { HealthDocument } from '@contract/documents';
import { useEffect, useRef, useState } from 'react';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { useForm } from '@/components/entries/useForm';
import { type PickedFile, toUpload } from '@/components/photos/pickedFile';
import { losesForm, useLeaving } from '@/features/forms/useLeaving';
import { type FileRecord, submitFileUpload } from '@/foundation/app/calls';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { useDraft } from '@/foundation/useDraft';
import { useIsGone } from '@/foundation/useIsGone';
import { keptFiles } from '@/platform/keptFiles';
import { ownedBy, postDocumentUpload } from './calls';
import { kindName } from './types';

interface Draft {
  type: string;
  title: string;
  isPrivate: boolean;
  file?: PickedFile;
}

interface NewDocumentOptions {
  baby: Baby;
  type?: DocumentType;
  onSaved: (document: HealthDocument) => void;
}

const saidOf = (type: string) => ({
  text1: localize('document.addSuccessfullTitle'),
  text2: localize('document.addSuccessfullSubTitle', { docTitle: kindName(type) }),
});

/** A document being added. The device keeps its file and what was written until the server has both. */
export function useNewDocument({ baby, type, onSaved }: NewDocumentOptions) {
  const draft = useDraft<Draft>(['document', baby.id].join());
  const found = draft.found?.values;
  const form = useForm('document', { type: type ?? found?.type ?? '', title: found?.title ?? '' }, (values) => ({
    type: values.type ? undefined : 'document.pleaseSelectDocumentType',
    title: values.title.trim() ? undefined : 'document.documentEnterTitle',
  }));
  const [isPrivate, setPrivate] = useState(found?.isPrivate ?? false);
  const [file, setFile] = useState<PickedFile>();
  /** Sent already: only the document itself was refused. */
  const stored = useRef<FileRecord>(undefined);
  const [send, isSending] = useCall(submitFileUpload, { quiet: true });
  const [create, isCreating] = useCall(postDocumentUpload, { quiet: true });
  const errors = useErrorDialog();
  const isSaved = useRef(false);
  const isGone = useIsGone();
  const isBusy = isSending || isCreating;
  const hasEntered = !!file || !!form.values.title;

  useEffect(() => {
    // After a reload the file has another address.
    if (found?.file) {
      keptFiles.find(draft.id).then(
        (path) => path && setFile((picked) => picked ?? { ...found.file!, path }),
        () => {},
      );
    }
  }, []);
  useEffect(() => {
    if (hasEntered && !isSaved.current) draft.keep({ ...form.values, isPrivate, file }, true);
  }, [form.values, isPrivate, file]);

  function forget() {
    draft.drop();
    keptFiles.drop([draft.id]).catch(() => {});
  }
  const leaving = useLeaving(isBusy || (hasEntered && !isSaved.current) ? losesForm(isBusy, forget) : undefined);

  async function save() {
    if (!file || !form.submit()) return;
    if (!stored.current) {
      const sent = await send({ files: [toUpload(file)] });
      if (!sent.ok) return errors.showRefusal(sent, save);
      stored.current = { ...sent.data[0]!, forType: FILE_FOR.DOCUMENT };
    }
    const kind = form.values.type as DocumentType;
    const answer = await create({
      data: { ...ownedBy(baby.id), type: kind, title: form.values.title.trim(), isPrivate, attachment: stored.current },
    });
    if (!answer.ok) return errors.showRefusal(answer, save);
    isSaved.current = true;
    forget();
    showToast(saidOf(kind));
    if (!isGone.current) onSaved(answer.data);
  }

  return {
    form,
    isPrivate,
    setPrivate,
    file,
    pick(next?: PickedFile) {
      setFile(next);
      stored.current = undefined;
      if (next) keptFiles.keep(draft.id, next.path).catch(() => {});
      else keptFiles.drop([draft.id]).catch(() => {});
    },
    save,
    isBusy,
    leaving,
    errors,
  };
}
