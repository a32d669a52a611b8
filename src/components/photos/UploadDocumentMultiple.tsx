import { useState } from 'react';
import { crashReporterRecordError } from '@/foundation/analytics';
import { isAndroid, permissionTypeList } from '@/foundation/config';
import { alertBox } from '@/foundation/helpers';
import { checkPermission, requestMultiplePermission } from '@/foundation/permissions';
import { LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { uuid } from '@/foundation/uuid';
import { type Area, type MediaFile, type MediaKind, media, type PickRules } from '@/platform/media';
import { OptionSheet, type SheetOption } from '../dialogs/OptionSheet';
import { PermissionDialog } from '../dialogs/PermissionDialog';
import { AvatarsModal } from './AvatarsModal';
import { CropSheet } from './CropSheet';
import { FilePickerWithAvatarOption } from './FilePickerWithAvatarOption';
import type { PickedFile } from './pickedFile';

interface PickerSheetProps {
  isVisible?: boolean;
  /** Asks the caller to hide the sheet. */
  handleClose?: () => void;
  /** Called at most once a pick, with one file or more. */
  handleUpload?: (files: PickedFile[]) => void;
  onPressDelete?: () => void;
  isPhotoPickerVisible?: boolean;
  isFilePickerVisible?: boolean;
  /** 1: photos and documents, 2: camera and library alone, 3: what can be done with a profile photo. */
  viewType?: number;
  /** How many files one pick may return. */
  snapCount?: number;
  /** Small and light; otherwise photos come at full quality, up to 1200 pixels. */
  isCompress?: boolean;
  cropping?: boolean;
  mediaType?: MediaKind;
  isBase64?: boolean;
  /** Documents of any type instead of PDF alone. */
  showAllDoc?: boolean;
  allowSpecificFileType?: boolean;
  /** The part of the MIME type after the slash. */
  allowedFileType?: string;
  /** True while the camera or library is open, and until the caller has dealt with what was picked. */
  setLoading?: (loading: boolean) => void;
  isHideAvatarOption?: boolean;
  isHideDeleteOption?: boolean;
}

type Source = 'camera' | 'library' | 'document';
interface Cropping {
  open: boolean;
  photo: MediaFile;
  answer: (area?: Area) => void;
}

const SHORTEST_VIDEO = 5_000;
const LONGEST_VIDEO = 30_000;
const PDF = 'application/pdf';

const isVideo = ({ mime }: MediaFile) => mime.includes('video/');
const subtypeOf = (mime: string) => mime.split('/')[1] ?? '';
const permissionOf = (source: Source) => permissionTypeList[source === 'camera' ? 'camera' : 'file'];
const later = (ms: number, run: () => void) => setTimeout(run, ms);

/** The device forgets that it allowed something; the app remembers. */
function rememberPermission(key: string) {
  try {
    saveToStorage(key, 1);
  } catch (error) {
    crashReporterRecordError(error);
  }
}

/** The one way that photos, videos and documents come into the app. Uploads nothing: `useUpload` does. */
export function UploadDocumentMultiple({
  isVisible = false,
  handleClose,
  handleUpload,
  onPressDelete,
  isPhotoPickerVisible = true,
  isFilePickerVisible = false,
  viewType = 1,
  snapCount = 1,
  isCompress = true,
  cropping = false,
  mediaType = 'photo',
  isBase64 = true,
  showAllDoc = false,
  allowSpecificFileType = false,
  allowedFileType = 'pdf',
  setLoading,
  isHideAvatarOption,
  isHideDeleteOption,
}: PickerSheetProps) {
  const [picking, setPicking] = useState(false);
  const [askingFor, setAskingFor] = useState<Source>();
  const [avatars, setAvatars] = useState(false);
  const [crop, setCrop] = useState<Cropping>();

  function close() {
    handleClose?.();
    setPicking(false);
  }

  const askForArea = (photo: MediaFile) =>
    new Promise<Area | undefined>((resolve) => {
      const answer = (area?: Area) => {
        setCrop({ open: false, photo, answer });
        resolve(area);
      };
      setCrop({ open: true, photo, answer });
    });

  const rules: PickRules = {
    kind: mediaType,
    limit: Math.max(1, snapCount),
    longest: Math.min(cropping ? 800 : 1200, isCompress ? 600 : 1200),
    quality: isCompress ? 0.2 : 1,
    crop: cropping ? askForArea : undefined,
  };

  /** Videos of a wrong length stay behind, and the user learns why. */
  function withoutRefused(files: MediaFile[], shortest: number, message: string) {
    const accepted = files.filter((file) => {
      const { duration = shortest } = file;
      return !isVideo(file) || (duration >= shortest && duration <= LONGEST_VIDEO);
    });
    if (accepted.length < files.length) {
      setLoading?.(false);
      alertBox(localize('common.alert'), localize(message));
    }
    return accepted;
  }

  async function named(file: MediaFile, extension?: string): Promise<PickedFile> {
    const { uri, mime, size } = file;
    // A video's content as text would not fit into a phone's memory.
    const base64 = isBase64 && !isVideo(file) ? await media.base64(uri) : undefined;
    return { path: uri, fileName: `${uuid()}.${extension ?? subtypeOf(mime)}`, mime, size, ...(base64 && { base64 }) };
  }

  const take: Record<Source, () => Promise<PickedFile[]>> = {
    async camera() {
      setLoading?.(true);
      const taken = await media.camera(rules);
      if (taken.length) rememberPermission(LOCAL_STORAGE_DATA_KEY.PERMISSION_CAMERA);
      const files = withoutRefused(taken, 0, 'alert.cannotUploadVideoMoreThan30Sec');
      return Promise.all(files.map((file) => named(file)));
    },
    async library() {
      setLoading?.(true);
      const picked = await media.library(rules);
      if (picked.length) rememberPermission(LOCAL_STORAGE_DATA_KEY.PERMISSION_FILE);
      const message = 'alert.cannotUploadVideoMoreThan30SecAndLessThan5Sec';
      const files = withoutRefused(picked.slice(0, rules.limit), SHORTEST_VIDEO, message);
      const extension = (file: MediaFile) => (rules.limit === 1 && !isVideo(file) ? 'jpg' : undefined);
      return Promise.all(files.map((file) => named(file, extension(file))));
    },
    async document() {
      const [file] = await media.document(showAllDoc ? '*/*' : PDF);
      if (!file) return [];
      const { uri, mime, size, name } = file;
      if (allowSpecificFileType && subtypeOf(mime) !== allowedFileType) {
        alertBox(localize('common.alert'), localize('alert.fileTypeAlert', { fileType: allowedFileType }));
        return [];
      }
      const document = { path: uri, file: uri, fileName: name || uuid(), mime, type: mime, size };
      return [showAllDoc ? document : { ...document, fileCopyUri: uri }];
    },
  };

  /** Goes on when the sheet is gone already: the pick belongs to the device. */
  async function pick(source: Source) {
    const files = await take[source]().catch((error) => {
      crashReporterRecordError(error);
      return [];
    });
    if (files.length) handleUpload?.(files);
    else setLoading?.(false);
    close();
  }

  async function start(source: Source) {
    if (await checkPermission(permissionOf(source))) return pick(source);
    setLoading?.(false);
    setAskingFor(source);
  }

  async function pickAllowed(source: Source) {
    const asksFirst = isAndroid && source === 'library';
    if (!asksFirst || (await requestMultiplePermission(permissionTypeList.file))) await pick(source);
  }

  const open = (source: Source) => () => {
    setPicking(true);
    later(200, () => start(source));
  };
  const row = (key: string, icon: SheetOption['icon'], source: Source) => ({
    title: localize(key),
    icon,
    onPress: open(source),
  });
  const photoRows = [
    row(viewType === 2 ? 'common.camera' : 'profile.takePhoto', 'camera', 'camera'),
    row(viewType === 2 ? 'common.photoAndVideoLibrary' : 'profile.selectFromGallery', 'image', 'library'),
  ];
  const offersFiles = isFilePickerVisible && viewType !== 2;
  const showsOptions = isVisible && !picking;

  return (
    <>
      {viewType === 3 ? (
        <FilePickerWithAvatarOption
          visible={showsOptions}
          handleClose={close}
          onPressAvatar={() => {
            setPicking(true);
            setAvatars(true);
          }}
          onPressCamera={open('camera')}
          onPressGallery={open('library')}
          onPressDelete={
            onPressDelete &&
            (() => {
              onPressDelete();
              close();
            })
          }
          isHideAvatarOption={isHideAvatarOption}
          isHideDeleteOption={isHideDeleteOption}
        />
      ) : (
        <OptionSheet
          visible={showsOptions}
          onClose={close}
          title={localize(offersFiles ? 'media.addFile' : 'common.addAPhoto')}
          options={[
            ...(isPhotoPickerVisible ? photoRows : []),
            offersFiles && row('more.document', 'file-text', 'document'),
          ]}
        />
      )}
      <CropSheet visible={Boolean(crop?.open)} photo={crop?.photo} onDone={(area) => crop?.answer(area)} />
      <AvatarsModal
        modalVisible={avatars}
        handleClose={() => {
          setAvatars(false);
          setPicking(false);
        }}
        onSubmit={(path) => {
          setAvatars(false);
          handleUpload?.([{ path, fileName: `${uuid()}.jpg`, mime: 'image/jpeg' }]);
          close();
        }}
      />
      <PermissionDialog
        isPermissionModalVisible={Boolean(askingFor)}
        permissionType={askingFor && permissionOf(askingFor)}
        onRequestClose={() => {
          setAskingFor(undefined);
          close();
        }}
        allowPermission={() => later(500, () => askingFor && pickAllowed(askingFor))}
      />
    </>
  );
}
