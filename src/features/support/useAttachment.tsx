import { FILE_FOR } from '@contract/codes';
import type { Attachment } from '@contract/files';
import { useMemo, useState } from 'react';
import { CustomDocumentSelect } from '@/components/photos/CustomDocumentSelect';
import type { PageFormState } from '@/features/forms/usePageForm';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';

/** The one file of a message. Among the texts of its form it is one too, so that it is kept with them. */
export function useAttachment(
  { photos }: Pick<PageFormState, 'photos'>,
  value: string,
  onChange: (value: string) => void,
) {
  const [isRunning, setRunning] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const files = useMemo(() => (value ? [JSON.parse(value) as Attachment] : []), [value]);
  const field = (
    <CustomDocumentSelect
      {...photos}
      title={localize('helpCenter.addImage')}
      defaultImage={files}
      onUploadData={([file]) => onChange(file ? JSON.stringify(file) : '')}
      uploadRunning={setRunning}
      uploadFailed={setFailed}
      documents="pdf"
      forType={FILE_FOR.HELP}
    />
  );
  /** Says so where the file has not arrived: a message without it would ask something else. */
  function hasArrived() {
    if (hasFailed) alertBox(localize('log.photoWaits'));
    return !hasFailed;
  }
  return { field, imageId: files[0]?.id, isRunning, hasArrived };
}
