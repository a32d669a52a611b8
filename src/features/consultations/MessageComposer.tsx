import type { Consultation } from '@contract/consultations';
import { useState } from 'react';
import { Composer } from '@/components/chat/Composer';
import type { useOutbox } from '@/components/chat/useOutbox';
import { MediaStrip } from '@/components/photos/MediaStrip';
import { UploadDocumentMultiple } from '@/components/photos/UploadDocumentMultiple';
import { doctorName } from '@/features/doctors/doctor';
import { localize } from '@/foundation/texts';

interface MessageComposerProps {
  outbox: ReturnType<typeof useOutbox>;
  doctor: Consultation['doctor'];
}

/** Words, and a photo or a document with them. */
export function MessageComposer({ outbox, doctor }: MessageComposerProps) {
  const [isPicking, setPicking] = useState(false);
  const { text, setText, file, media, send, canSend } = outbox;
  return (
    <>
      <Composer
        text={text}
        setText={setText}
        placeholder={
          doctor ? localize('askanExpert.write', { doctor: doctorName(doctor) }) : localize('askanExpert.writeMore')
        }
        send={send}
        canSend={canSend}
        attach={file ? undefined : () => setPicking(true)}
      >
        {file && <MediaStrip media={[file]} upload={media} isLow />}
      </Composer>
      <UploadDocumentMultiple
        isVisible={isPicking}
        handleClose={() => setPicking(false)}
        handleUpload={media.add}
        setLoading={media.setTaking}
        documents="pdf"
      />
    </>
  );
}
