import { FILE_FOR, type FileFor } from '@contract/codes';
import type { Attachment } from '@contract/files';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { CustomText, type } from '../words/CustomText';
import { ImageViewer } from './ImageViewer';
import { MediaStrip } from './MediaStrip';
import { type Medium, storedMedium } from './medium';
import { type PickerSheetProps, UploadDocumentMultiple } from './UploadDocumentMultiple';
import { useAttachments } from './useAttachments';
import type { ChangeMedia } from './useMedia';

interface CustomDocumentSelectProps {
  /** The caller's list. Records refer to these files by their `id`. */
  defaultImage?: Attachment[] | null;
  /** Receives the whole new list after an upload or a removal. */
  onUploadData: (list: Attachment[]) => void;
  /** What was picked and isn't on the server yet. The form keeps it with all else that was entered. */
  picked: readonly Medium[];
  onPick: ChangeMedia;
  uploadRunning: (running: boolean) => void;
  /** True while there are files that found no way to the server: saved now, the record would lack them. */
  uploadFailed?: (waiting: boolean) => void;
  /** The most files that the list may hold. */
  snapCount?: number;
  /** Takes documents as well. */
  documents?: PickerSheetProps['documents'];
  title?: string;
  forType?: FileFor;
  /** When the photos were taken. */
  uploadDate?: string;
}

function useReport(is: boolean, report?: (is: boolean) => void) {
  useEffect(() => {
    if (!is) return;
    report?.(true);
    return () => report?.(false);
  }, [is]);
}

/** The attachments of a record: uploads what is picked, and hands the form the list of stored files. */
export function CustomDocumentSelect({
  defaultImage,
  onUploadData,
  picked,
  onPick,
  uploadRunning,
  uploadFailed,
  snapCount = 1,
  documents,
  title = localize('common.addAPhoto'),
  forType = FILE_FOR.RECORD,
  uploadDate,
}: CustomDocumentSelectProps) {
  const stored = defaultImage ?? [];
  const upload = useAttachments(picked, onPick, forType, (added) => onUploadData([...stored, ...added]));
  const [isPicking, setPicking] = useState(false);
  const [viewed, setViewed] = useState<Medium>();
  const { waiting, isStuck } = upload;
  useReport(waiting > 0 && !isStuck, uploadRunning);
  useReport(waiting > 0 && isStuck, uploadFailed);

  const media = [...stored.map(storedMedium), ...picked];
  const room = snapCount - media.length;
  function remove(medium: Medium) {
    if (medium.picked) upload.remove(medium);
    else onUploadData(stored.filter(({ id }) => id !== medium.stored?.id));
  }
  return (
    <View style={styles.frame}>
      <MediaStrip
        media={media}
        upload={{ ...upload, remove }}
        add={room > 0 ? () => setPicking(true) : undefined}
        view={setViewed}
        title={title}
        isLow
      />
      {snapCount > 1 && (
        <View style={styles.count}>
          <CustomText {...type.caption}>
            {localize('document.addUptoImages', { maxNumberOfDocument: snapCount })}
          </CustomText>
          <CustomText {...type.caption}>{`${media.length}/${snapCount}`}</CustomText>
        </View>
      )}
      {isPicking && (
        <UploadDocumentMultiple
          isVisible
          handleClose={() => setPicking(false)}
          handleUpload={upload.add}
          setLoading={upload.setTaking}
          snapCount={room}
          documents={documents}
        />
      )}
      <ImageViewer
        visible={!!viewed}
        onClose={() => setViewed(undefined)}
        title={localize('document.attachment')}
        media={viewed ? [{ ...viewed.stored, url: viewed.picked?.path }] : []}
        date={uploadDate}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { marginTop: RfH(14) },
  count: { flexDirection: 'row', justifyContent: 'space-between', gap: RfW(12), padding: RfH(8) },
});
