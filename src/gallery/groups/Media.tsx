import { FILE_FOR } from '@contract/codes';
import type { Attachment } from '@contract/files';
import { useState } from 'react';
import { View } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { AvatarsModal, avatarUrl } from '@/components/photos/AvatarsModal';
import { CustomDocumentSelect } from '@/components/photos/CustomDocumentSelect';
import { CustomProfileSelect } from '@/components/photos/CustomProfileSelect';
import { ImageViewer } from '@/components/photos/ImageViewer';
import type { Medium } from '@/components/photos/medium';
import { ProfileImageViewModal } from '@/components/photos/ProfileImageViewModal';
import type { PickedFile } from '@/components/photos/pickedFile';
import { UploadDocumentMultiple } from '@/components/photos/UploadDocumentMultiple';
import { useUpload } from '@/components/photos/useUpload';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CONFIG } from '@/foundation/config';
import { RfH } from '@/foundation/theme';
import { Specimen } from '../Specimen';

const PHOTOS = ['male_002.png', 'female_004.png', 'female_007.png'].map((name) => avatarUrl + name);

function Attachments({ snapCount }: { snapCount: number }) {
  const [list, setList] = useState<Attachment[]>([]);
  const [picked, setPicked] = useState<Medium[]>([]);
  return (
    <CustomDocumentSelect
      defaultImage={list}
      onUploadData={setList}
      picked={picked}
      onPick={setPicked}
      uploadRunning={() => {}}
      snapCount={snapCount}
    />
  );
}

function ProfilePhoto({ isOwn = false }) {
  const [photo, setPhoto] = useState<string>();
  const [busy, setBusy] = useState(false);
  return (
    <CustomProfileSelect
      photo={photo}
      placeholder={images.userDefaultIcon}
      isLoading={busy}
      isOwn={isOwn}
      onPhoto={({ filename }) => setPhoto(CONFIG.BASE_UPLOAD_URL + filename)}
      uploadRunning={setBusy}
    />
  );
}

const OVERLAYS = [
  'Photos and documents',
  'Camera and library',
  'Upload and view',
  'Avatar',
  'Slide show',
  'Profile',
] as const;

export default function Media() {
  const [open, setOpen] = useState<(typeof OVERLAYS)[number]>();
  const [picked, setPicked] = useState<PickedFile[]>([]);
  const [stored, setStored] = useState<Attachment[]>();
  const upload = useUpload(FILE_FOR.MEMORY);
  const close = () => setOpen(undefined);
  const picker = { handleClose: close, handleUpload: setPicked };
  return (
    <>
      <Specimen name="CustomDocumentSelect">
        <Attachments snapCount={1} />
        <Attachments snapCount={4} />
      </Specimen>
      <Specimen name="CustomProfileSelect">
        <View style={{ flexDirection: 'row', gap: RfH(20) }}>
          <ProfilePhoto />
          <ProfilePhoto isOwn />
        </View>
      </Specimen>
      <Specimen name="Pickers and viewers">
        {OVERLAYS.map((name) => (
          <RoundedButton key={name} title={name} look="outline" onPress={() => setOpen(name)} />
        ))}
        {picked.map(({ path, fileName }) => (
          <CustomImage key={path} image={path} alt={fileName} width={RfH(120)} />
        ))}
      </Specimen>
      <UploadDocumentMultiple isVisible={open === OVERLAYS[0]} {...picker} documents="pdf" cropping />
      <UploadDocumentMultiple isVisible={open === OVERLAYS[1]} {...picker} mediaType="any" />
      <UploadDocumentMultiple
        isVisible={open === OVERLAYS[2]}
        handleClose={close}
        handleUpload={async (files) => {
          const outcomes = await Promise.all(files.map(upload));
          setStored(outcomes.flatMap(({ stored }) => stored ?? []));
        }}
        mediaType="any"
        snapCount={3}
      />
      <ImageViewer
        visible={Boolean(stored)}
        onClose={() => setStored(undefined)}
        media={stored ?? []}
        date={new Date().toISOString()}
        canShare
      />
      <AvatarsModal
        modalVisible={open === OVERLAYS[3]}
        handleClose={close}
        onSubmit={(path) => {
          setPicked([{ path, fileName: 'avatar.jpg', mime: 'image/jpeg' }]);
          close();
        }}
      />
      <ImageViewer visible={open === OVERLAYS[4]} onClose={close} start={1} media={PHOTOS.map((url) => ({ url }))} />
      <ProfileImageViewModal visible={open === OVERLAYS[5]} onClose={close} image={PHOTOS[0]} title="Ana" hasAvatars />
    </>
  );
}
