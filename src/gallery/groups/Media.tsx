import type { Attachment } from '@contract/types';
import { useState } from 'react';
import { View } from 'react-native';
import { images } from '@/assets/images';
import { AvatarsModal, avatarUrl } from '@/components/AvatarsModal';
import { Button } from '@/components/Button';
import { CustomDocumentSelect } from '@/components/CustomDocumentSelect';
import { CustomDocumentSelectWrapper } from '@/components/CustomDocumentSelectWrapper';
import { CustomProfileSelect } from '@/components/CustomProfileSelect';
import { Picture } from '@/components/Picture';
import { ProfileImageViewModal } from '@/components/ProfileImageViewModal';
import { type PickedFile, UploadDocumentMultiple } from '@/components/UploadDocumentMultiple';
import { Viewer } from '@/components/Viewer';
import { CONFIG } from '@/foundation/config';
import { RfH } from '@/foundation/theme';
import { Specimen } from '../Specimen';

const PHOTOS = ['male_002.png', 'female_004.png', 'female_007.png'].map((name) => avatarUrl + name);

function Attachments({ snapCount, viewType }: { snapCount: number; viewType?: string }) {
  const [list, setList] = useState<Attachment[]>([]);
  return (
    <CustomDocumentSelect
      defaultImage={list}
      onUploadData={setList}
      uploadRunning={() => {}}
      snapCount={snapCount}
      viewType={viewType}
    />
  );
}

function ProfilePhoto({ isUsedForBaby = false }) {
  const [photo, setPhoto] = useState('');
  const [busy, setBusy] = useState(false);
  return (
    <CustomProfileSelect
      defaultImageValue={photo || images.cameraIcon}
      largeDefaultImageValue={photo || images.cameraIcon}
      isLoading={busy}
      isViewOption
      isUsedForBaby={isUsedForBaby}
      attchmentRespons={({ filename }) => setPhoto(CONFIG.BASE_UPLOAD_URL + filename)}
      uploadRunning={setBusy}
    />
  );
}

const OVERLAYS = [
  'Photos and documents',
  'Camera and library',
  'Videos too',
  'Avatar',
  'Slide show',
  'Profile',
] as const;

export default function Media() {
  const [open, setOpen] = useState<(typeof OVERLAYS)[number]>();
  const [picked, setPicked] = useState<PickedFile[]>([]);
  const close = () => setOpen(undefined);
  const picker = { handleClose: close, handleUpload: setPicked };
  return (
    <>
      <Specimen name="CustomDocumentSelect">
        <Attachments snapCount={1} viewType="square" />
        <Attachments snapCount={4} viewType="square" />
        <Attachments snapCount={2} />
      </Specimen>
      <Specimen name="CustomDocumentSelectWrapper">
        <CustomDocumentSelectWrapper viewType={2} height={RfH(160)} />
      </Specimen>
      <Specimen name="CustomProfileSelect">
        <View style={{ flexDirection: 'row', gap: RfH(20) }}>
          <ProfilePhoto />
          <ProfilePhoto isUsedForBaby />
        </View>
      </Specimen>
      <Specimen name="Pickers and viewers">
        {OVERLAYS.map((name) => (
          <Button key={name} title={name} look="outline" onPress={() => setOpen(name)} />
        ))}
        {picked.map(({ path, fileName }) => (
          <Picture key={path} image={path} alt={fileName} width={RfH(120)} />
        ))}
      </Specimen>
      <UploadDocumentMultiple isVisible={open === OVERLAYS[0]} {...picker} isFilePickerVisible cropping />
      <UploadDocumentMultiple isVisible={open === OVERLAYS[1]} {...picker} viewType={2} />
      <UploadDocumentMultiple isVisible={open === OVERLAYS[2]} {...picker} mediaType="any" snapCount={3} />
      <AvatarsModal
        modalVisible={open === OVERLAYS[3]}
        handleClose={close}
        onSubmit={(path) => {
          setPicked([{ path, fileName: 'avatar.jpg', mime: 'image/jpeg' }]);
          close();
        }}
      />
      <Viewer
        visible={open === OVERLAYS[4]}
        onClose={close}
        onShare={() => {}}
        start={1}
        pages={PHOTOS.map((image, at) => ({
          image,
          info: '05-Mar-2026 | 1.234 MB',
          onPlay: at === 2 ? close : undefined,
        }))}
      />
      <ProfileImageViewModal modalVisible={open === OVERLAYS[5]} image={PHOTOS[0]} handleClose={close} isViewOption />
    </>
  );
}
