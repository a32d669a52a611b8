import { FILE_FOR, type FileFor } from '@contract/codes';
import type { Attachment, Upload } from '@contract/types';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { getNetworkStateSelector } from '@/foundation/app/selectors';
import { useUpload } from '@/foundation/app/useUpload';
import { thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { IconButton } from '../buttons/IconButton';
import { RoundedButton } from '../buttons/RoundedButton';
import { Touch } from '../buttons/Touch';
import { Card } from '../layout/Card';
import { CustomImage } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { Loader } from '../waiting/Loader';
import { CustomText, type } from '../words/CustomText';
import { ImageViewer } from './ImageViewer';
import { type PickedFile, toUpload } from './pickedFile';
import { type PickerSheetProps, UploadDocumentMultiple } from './UploadDocumentMultiple';
import { useUnsent } from './useUnsent';

/** Stored, or picked and still on its way. Only a stored file has a `filename`, only a picked one a `path`. */
type Item = Partial<Upload & PickedFile>;

interface CustomDocumentSelectProps {
  /** The name of the form that it stands in, with the record that is changed. */
  form: string;
  /** The caller's list; the field follows it. Records refer to these files by their `id`. */
  defaultImage?: Attachment[] | null;
  /** Receives the whole new list after an upload or a removal. */
  onUploadData: (list: Attachment[]) => void;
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

const isPdf = (item: Item) => (item.type ?? item.mime) === 'application/pdf';
const isSame = (one: Item, other: Item) => one.fileName === other.fileName && one.filename === other.filename;

function addressOf(item: Item) {
  return item.path && !item.filename ? item.path : thumbnailUrl(item);
}

/** The attachments of a record: uploads what is picked, and hands the form the list of stored files. */
export function CustomDocumentSelect({
  form,
  defaultImage,
  onUploadData,
  uploadRunning,
  uploadFailed,
  snapCount = 1,
  documents,
  title = localize('common.addAPhoto'),
  forType = FILE_FOR.RECORD,
  uploadDate,
}: CustomDocumentSelectProps) {
  const [stored, setStored] = useState(defaultImage ?? []);
  const latest = useRef(stored); // files may be removed while others go up
  const going = useRef<PickedFile[]>([]);
  const [picked, setPicked] = useState<PickedFile[]>([]);
  const [busy, setBusy] = useState(false);
  const [picking, setPicking] = useState(false);
  const [viewed, setViewed] = useState<Item>();
  const { upload, mayRetry } = useUpload({ forType });
  const isOnline = useSelector(getNetworkStateSelector);
  const waiting = busy || mayRetry ? picked : [];
  const isUnsent = !busy && waiting.length > 0;

  function keep(list: Attachment[]) {
    latest.current = list;
    setStored(list);
  }
  useEffect(() => keep(defaultImage ?? []), [defaultImage]);
  useEffect(() => {
    if (!busy) return;
    uploadRunning(true);
    return () => uploadRunning(false);
  }, [busy]);
  useEffect(() => {
    if (!isUnsent) return;
    uploadFailed?.(true);
    return () => uploadFailed?.(false);
  }, [isUnsent]);

  const keepOnDevice = useUnsent(form, send);
  function hold(files: PickedFile[]) {
    setPicked(files);
    keepOnDevice(files);
  }

  async function send(files: PickedFile[]) {
    going.current = files;
    hold(files);
    setBusy(files.length > 0);
    if (!files.length) return;
    const added = await upload(files.map(toUpload));
    if (going.current !== files) return; // one of them was removed meanwhile
    setBusy(false);
    if (!added) return; // what could not be sent waits for another try
    hold([]);
    if (!added.length) return;
    const list = [...latest.current, ...added];
    keep(list);
    onUploadData(list);
  }

  function remove(item: Item) {
    if (item.path) {
      const rest = picked.filter((other) => !isSame(other, item));
      return busy ? send(rest) : hold(rest);
    }
    const list = stored.filter((other) => !isSame(other, item));
    keep(list);
    onUploadData(list);
  }

  useEffect(() => {
    if (isOnline && isUnsent) send(waiting);
  }, [isOnline]);

  const shown: Item[] = [...stored, ...waiting];
  const room = snapCount - shown.length;
  const open = () => setPicking(true);

  return (
    <View style={styles.frame}>
      <Card style={styles.card}>
        <View style={styles.line}>
          <CustomText {...type.value} style={styles.fill}>
            {title}
          </CustomText>
          {!shown.length && (
            <Touch onPress={open} label={title} style={styles.plus}>
              <Icon name="plus" size={20} color={colors.primary} />
            </Touch>
          )}
        </View>
        {shown.length > 0 && (
          <Tiles
            items={shown}
            view={(item) => !isPdf(item) && setViewed(item)}
            remove={remove}
            wide={snapCount === 1}
            onAdd={room > 0 ? open : undefined}
            busy={busy}
          />
        )}
        {busy && (
          <View style={styles.line} aria-live="polite">
            <CustomText {...type.quiet}>{localize('common.documentUpload')}</CustomText>
            <Loader />
          </View>
        )}
        {isUnsent && (
          <View style={styles.line} aria-live="polite">
            <CustomText {...type.quiet} color={tones.danger} style={styles.fill}>
              {localize('media.notUploaded')}
            </CustomText>
            <RoundedButton title={localize('media.tryAgain')} look="text" onPress={() => send(waiting)} />
          </View>
        )}
      </Card>
      {snapCount > 1 && (
        <View style={styles.count}>
          <CustomText {...type.caption}>
            {localize('document.addUptoImages', { maxNumberOfDocument: snapCount })}
          </CustomText>
          <CustomText {...type.caption}>{`${shown.length}/${snapCount}`}</CustomText>
        </View>
      )}
      {picking && (
        <UploadDocumentMultiple
          isVisible
          handleClose={() => setPicking(false)}
          handleUpload={(files) => send([...waiting, ...files])}
          snapCount={room}
          documents={documents}
        />
      )}
      <ImageViewer
        visible={Boolean(viewed)}
        onClose={() => setViewed(undefined)}
        title={localize('document.attachment')}
        media={viewed ? [{ ...viewed, url: addressOf(viewed) }] : []}
        date={uploadDate}
      />
    </View>
  );
}

const Face = ({ item, width, height }: { item: Item; width: number; height: number }) =>
  isPdf(item) ? (
    <CustomImage image={images.tempImg1} width={32} />
  ) : (
    <CustomImage image={addressOf(item)} placeholder={images.noImage} width={width} height={height} fit="cover" />
  );

const nameOf = (at: number) => localize('media.attachmentNumber', { number: at + 1 });

interface TilesProps {
  items: Item[];
  view: (item: Item) => void;
  remove: (item: Item) => void;
  wide: boolean;
  onAdd?: () => void;
  busy: boolean;
}

function Tiles({ items, view, remove, wide, onAdd, busy }: TilesProps) {
  const size = { width: wide ? WIDE : TILE, height: TILE };
  return (
    <View style={styles.tiles}>
      {items.map((item, at) => (
        <View key={item.filename ?? item.fileName ?? at}>
          <Touch
            onPress={() => view(item)}
            label={nameOf(at)}
            style={[styles.tile, size, !!item.path && styles.resting]}
          >
            <Face item={item} {...size} />
          </Touch>
          <IconButton
            icon="trash"
            label={localize('media.remove', { name: nameOf(at) })}
            onPress={() => remove(item)}
            size={16}
            color={tones.danger}
            circle={30}
            backgroundColor={colors.white}
            style={styles.delete}
          />
        </View>
      ))}
      {onAdd && (
        <Touch
          onPress={onAdd}
          disabled={busy}
          label={localize('common.addAPhoto')}
          style={[styles.tile, size, styles.add, busy && styles.resting]}
        >
          <Icon name="camera" color={colors.primary} />
        </Touch>
      )}
    </View>
  );
}

const GAP = RfW(10);
const WIDE = SCREEN_WIDTH - 4 * RfW(16) - 2;
const TILE = (WIDE - 2 * GAP) / 3;

const styles = StyleSheet.create({
  frame: { marginTop: RfH(14) },
  card: { gap: RfH(12) },
  plus: {
    width: 44,
    height: 44,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.tint,
  },
  count: { flexDirection: 'row', justifyContent: 'space-between', gap: RfW(12), padding: RfH(8) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  tile: {
    borderRadius: RfH(14),
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.tint,
  },
  add: {
    backgroundColor: colors.white,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: getColorWithOpacity(colors.primary, 0.35),
  },
  resting: { opacity: 0.5 },
  delete: { position: 'absolute', right: 6, bottom: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: RfW(10), minHeight: 44 },
  fill: { flex: 1 },
});
