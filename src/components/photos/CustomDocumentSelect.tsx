import type { FileFor } from '@contract/codes';
import type { Attachment, Upload } from '@contract/types';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { getNetworkStateSelector } from '@/foundation/app/selectors';
import { useUpload } from '@/foundation/app/useUpload';
import { ModuleTypeEnum } from '@/foundation/enums';
import { pictureAddress, thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { RoundedButton } from '../buttons/RoundedButton';
import { Touch } from '../buttons/Touch';
import { CustomImage } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { CustomDocumentSelectWrapper } from './CustomDocumentSelectWrapper';
import { ImageViewer } from './ImageViewer';
import { type PickedFile, toUpload } from './pickedFile';
import { UploadDocumentMultiple } from './UploadDocumentMultiple';

/** A stored file; records of all features refer to it by its `id`. */
export type AttachmentRecord = Attachment;
/** Stored, or picked and still on its way. Only a stored file has a `filename`, only a picked one a `path`. */
type Item = Partial<Upload & PickedFile> & { url?: string };

interface DocumentSelectProps {
  /** The caller's list; the field follows it. */
  defaultImage?: AttachmentRecord[] | null;
  /** Receives the whole new list after an upload or a removal. */
  onUploadData: (list: AttachmentRecord[]) => void;
  uploadRunning: (running: boolean) => void;
  /** True while there are files that found no way to the server: saved now, the record would lack them. */
  uploadFailed?: (waiting: boolean) => void;
  /** The most files that the list may hold. */
  snapCount?: number;
  /** "square" for tiles; otherwise rows. */
  viewType?: string;
  title?: string;
  isShowSubtext?: boolean;
  forType?: FileFor;
  /** The field stands in a sheet over a screen. */
  isForModal?: boolean;
  deleteEnable?: boolean;
  isHiddenAddButton?: boolean;
  /** In place of opening the picker sheet. */
  onPressPlus?: () => void;
  uploadDate?: string;
  showMediaInfo?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  squareWrapperStyle?: StyleProp<ViewStyle>;
}

const isPdf = (item: Item) => (item.type ?? item.mime) === 'application/pdf';
const isSame = (one: Item, other: Item) => one.fileName === other.fileName && one.filename === other.filename;

function addressOf(item: Item) {
  if (item.path && !item.filename) return item.path;
  return item.base64 ? pictureAddress(item.base64) : thumbnailUrl(item);
}

/** The attachments of a record: uploads what is picked, and hands the form the list of stored files. */
export function CustomDocumentSelect({
  defaultImage,
  onUploadData,
  uploadRunning,
  uploadFailed,
  snapCount = 1,
  viewType,
  title = localize('common.addAPhoto'),
  isShowSubtext = true,
  forType = ModuleTypeEnum.BABY_TRACKING,
  isForModal = false,
  deleteEnable = true,
  isHiddenAddButton = false,
  onPressPlus,
  uploadDate = '',
  showMediaInfo = true,
  containerStyle,
  squareWrapperStyle,
}: DocumentSelectProps) {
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

  function keep(list: AttachmentRecord[]) {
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

  async function send(files: PickedFile[]) {
    going.current = files;
    setPicked(files);
    setBusy(files.length > 0);
    if (!files.length) return;
    const added = await upload(files.map(toUpload));
    if (going.current !== files) return; // one of them was removed meanwhile
    setBusy(false);
    if (!added) return; // what could not be sent waits for another try
    setPicked([]);
    if (!added.length) return;
    const list = [...latest.current, ...added];
    keep(list);
    onUploadData(list);
  }

  function remove(item: Item) {
    if (item.path) {
      const rest = picked.filter((other) => !isSame(other, item));
      return busy ? send(rest) : setPicked(rest);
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
  const layout = { items: shown, view: (item: Item) => !isPdf(item) && setViewed(item), remove };

  return (
    <CustomDocumentSelectWrapper
      title={title}
      showAddButton={!shown.length && !isHiddenAddButton}
      onPress={onPressPlus ?? open}
      count={shown.length}
      maxNumberOfDocument={snapCount}
      isShowSubtext={isShowSubtext}
      wrapperStyle={squareWrapperStyle}
    >
      {shown.length > 0 && (
        <View style={[styles.content, containerStyle]}>
          {viewType === 'square' ? (
            <Tiles
              {...layout}
              wide={snapCount === 1}
              deletable={deleteEnable}
              onAdd={room > 0 && !isHiddenAddButton ? open : undefined}
              busy={busy}
            />
          ) : (
            <Rows {...layout} />
          )}
          {busy && (
            <View style={styles.line} aria-live="polite">
              <CustomText {...type.quiet}>{localize('common.documentUpload')}</CustomText>
              {!isForModal && <ActivityIndicator size="small" color={colors.primary} />}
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
        </View>
      )}
      {picking && (
        <UploadDocumentMultiple
          isVisible
          handleClose={() => setPicking(false)}
          handleUpload={(files) => send([...waiting, ...files])}
          snapCount={room}
          isCompress={false}
          isBase64={false}
        />
      )}
      <ImageViewer
        modalVisible={Boolean(viewed)}
        backButtonHandler={() => setViewed(undefined)}
        dataImageUrl={viewed && addressOf(viewed)}
        imageInfo={viewed}
        imageUploadDate={uploadDate}
        showMediaInfo={showMediaInfo}
      />
    </CustomDocumentSelectWrapper>
  );
}

interface LayoutProps {
  items: Item[];
  view: (item: Item) => void;
  remove: (item: Item) => void;
}

const Face = ({ item, width, height }: { item: Item; width: number; height: number }) =>
  isPdf(item) ? (
    <CustomImage image={images.tempImg1} width={32} />
  ) : (
    <CustomImage image={addressOf(item)} placeholder={images.noImage} width={width} height={height} fit="cover" />
  );

const nameOf = (at: number) => localize('media.attachmentNumber', { number: at + 1 });

interface TilesProps extends LayoutProps {
  wide: boolean;
  deletable: boolean;
  onAdd?: () => void;
  busy: boolean;
}

function Tiles({ items, view, remove, wide, deletable, onAdd, busy }: TilesProps) {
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
          {deletable && (
            <Touch
              onPress={() => remove(item)}
              label={localize('media.remove', { name: nameOf(at) })}
              hitSlop={8}
              style={styles.delete}
            >
              <Icon name="trash" size={16} color={tones.danger} />
            </Touch>
          )}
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

const Rows = ({ items, view, remove }: LayoutProps) => (
  <View>
    <CustomText {...type.caption}>{localize('common.attachments')}</CustomText>
    {items.map((item, at) => (
      <View key={item.filename ?? item.fileName ?? at} style={styles.line}>
        <Touch onPress={() => view(item)} label={nameOf(at)} style={[styles.line, styles.fill]}>
          <Face item={item} width={32} height={32} />
          <CustomText {...type.body}>{isPdf(item) ? 'attachment.pdf' : 'attachment.png'}</CustomText>
        </Touch>
        <Touch onPress={() => remove(item)} label={localize('media.remove', { name: nameOf(at) })} hitSlop={12}>
          <Icon name="trash" size={20} color={tones.danger} />
        </Touch>
      </View>
    ))}
    <CustomText {...type.caption}>{localize('common.uploadTitleAndMaxSize')}</CustomText>
  </View>
);

const GAP = RfW(10);
const WIDE = SCREEN_WIDTH - 4 * RfW(16) - 2;
const TILE = (WIDE - 2 * GAP) / 3;

const styles = StyleSheet.create({
  content: { gap: RfH(10) },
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
  delete: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: RfW(10), minHeight: 44 },
  fill: { flex: 1 },
});
