import type { FileFor } from '@contract/codes';
import type { Attachment } from '@contract/files';
import { useEffect } from 'react';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import type { Medium, Stored } from './medium';
import { type ChangeMedia, useMedia } from './useMedia';

const isAttachment = (file?: Stored): file is Attachment => !!file?.filename;

/** Files for a form that takes them once the server has them all; one that is refused ends the pick. */
export function useAttachments(
  picked: readonly Medium[],
  change: ChangeMedia,
  forType: FileFor,
  attach: (files: Attachment[]) => void,
) {
  const media = useMedia(picked, change, forType);
  const isOver = !!media.refusal || (picked.length > 0 && !media.waiting);
  useEffect(() => {
    if (!isOver) return;
    if (media.refusal) alertBox(localize('error.error'), media.refusal);
    else attach(picked.flatMap(({ stored }) => (isAttachment(stored) ? [stored] : [])));
    media.forget();
    change(() => []);
  }, [isOver]);
  return media;
}
