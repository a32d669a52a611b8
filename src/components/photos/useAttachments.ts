import type { FileFor } from '@contract/codes';
import type { Attachment } from '@contract/files';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { isLoginSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { useDraft } from '@/foundation/useDraft';
import { type Medium, mediaOfDraft, type Stored } from './medium';
import { useMedia } from './useMedia';

const isAttachment = (file?: Stored): file is Attachment => !!file?.filename;

/**
 * Files for a form that takes them once the server has them all; one that is refused ends the pick. When the app is closed
 * meanwhile, they go on once the same form is opened again; when the form is left, nothing of them stays.
 */
export function useAttachments(form: string, forType: FileFor, attach: (files: Attachment[]) => void) {
  const draft = useDraft<Medium[]>(`files of ${form}`);
  const [picked, setPicked] = useState(() => mediaOfDraft(draft.found?.values ?? []));
  const media = useMedia(picked, setPicked, forType);
  const { getState } = useStore();
  const isOver = !!media.refusal || (picked.length > 0 && !media.waiting);

  // A session that ends by itself takes the form away: its user finds all of it again.
  const ifSignedIn = (clear: () => unknown) => void (isLoginSelector(getState()) && clear());
  useEffect(() => {
    if (!picked.length) return;
    draft.keep(picked, false);
    return () => ifSignedIn(draft.drop);
  }, [picked]);
  const leave = useEffectEvent(() => ifSignedIn(media.forget));
  useEffect(() => () => leave(), []);

  useEffect(() => {
    if (!isOver) return;
    if (media.refusal) alertBox(localize('error.error'), media.refusal);
    else attach(picked.flatMap(({ stored }) => (isAttachment(stored) ? [stored] : [])));
    media.forget();
    setPicked([]);
  }, [isOver]);
  return { ...media, picked };
}
