import type { Baby } from '@contract/babies';
import { type DocumentType, FILE_FOR } from '@contract/codes';
import type { HealthDocument } from '@contract/documents';
import { useFields } from '@/components/entries/useForm';
import type { Medium } from '@/components/photos/medium';
import { useMediaForm } from '@/features/forms/useMediaForm';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { ownedBy, postDocumentUpload } from './calls';
import { kindName } from './types';

interface NewDocumentOptions {
  baby: Baby;
  type?: DocumentType;
  /** The visit or medicine that waits for it. */
  purpose: unknown[];
  onSaved: (document: HealthDocument) => void;
}

/** A document being added, with its one file. */
export function useNewDocument({ baby, type = '' as DocumentType, purpose, onSaved }: NewDocumentOptions) {
  const [create] = useCall(postDocumentUpload, { quiet: true });
  const form = useMediaForm({
    subject: ['document', baby.id, type, ...purpose],
    title: 'document.one',
    baby,
    initial: { type, title: '', isPrivate: false, media: [] as Medium[] },
    forType: FILE_FOR.DOCUMENT,
    request: ({ title, media, ...entered }, stamp) => {
      const { filename = '', name } = media[0]?.stored ?? {};
      const attachment = { filename, name, forType: FILE_FOR.DOCUMENT };
      return create({ data: { ...ownedBy(baby.id), ...entered, title: title.trim(), attachment, ...stamp } });
    },
    onSent(saved: HealthDocument) {
      showToast({
        text1: localize('document.addSuccessfullTitle'),
        text2: localize('document.addSuccessfullSubTitle', { docTitle: kindName(saved.type) }),
      });
      onSaved(saved);
    },
  });
  const { values, set, media } = form;
  const fields = useFields(
    'document',
    { media: values.media[0]?.key ?? '', title: values.title, type: values.type as string },
    (changes) => set(changes as Partial<typeof values>),
    (texts) => ({
      media: texts.media ? undefined : 'document.fileMissing',
      title: texts.title.trim() ? undefined : 'document.documentEnterTitle',
      type: texts.type ? undefined : 'document.pleaseSelectDocumentType',
    }),
  );
  return {
    ...form,
    field: fields.field,
    file: values.media[0],
    removeFile() {
      form.halt();
      values.media.forEach(media.remove);
    },
    save: () => fields.submit() && form.submit(),
  };
}
