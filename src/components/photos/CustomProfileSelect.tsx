import type { FileFor } from '@contract/codes';
import type { Attachment } from '@contract/types';
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { type FileRecord, setUser, userProfileImageDeleteFromDatabase } from '@/foundation/app/routines';
import { userSelector } from '@/foundation/app/selectors';
import { useUpload } from '@/foundation/app/useUpload';
import { ModuleTypeEnum } from '@/foundation/enums';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { ProfileImageViewModal } from './ProfileImageViewModal';
import { type PickedFile, toUpload } from './pickedFile';
import { UploadDocumentMultiple } from './UploadDocumentMultiple';

interface ProfileSelectProps {
  defaultImageValue?: ImageValue;
  /** For the full screen; `images.cameraIcon` means that there is no photo yet. */
  largeDefaultImageValue?: ImageValue;
  placeHolderImage?: ImageValue;
  initialText?: string;
  imageHeight?: number;
  imageWidth?: number;
  imageStyle?: StyleProp<ViewStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  isLoading?: boolean;
  disable?: boolean;
  /** The photo itself takes no taps. */
  showEditButton?: boolean;
  /** In place of all that a tap does. */
  onPress?: () => void;
  /** A tap shows an existing photo first. */
  isViewOption?: boolean;
  /** Neither offers drawn faces nor deletes the photo. */
  isUsedForBaby?: boolean;
  isHideAvatarOption?: boolean;
  imageViewTitle?: string;
  /** Registers the file before it is handed over. */
  addUploadedFile?: boolean;
  forType?: FileFor;
  attchmentRespons: (record: any) => void;
  uploadRunning: (running: boolean) => void;
  uploadModalVisible?: (visible: boolean) => void;
  /** Told of the picked files before they go up, for a preview. */
  onUploadData?: (files: PickedFile[]) => void;
}

const LINGER = 1500;

/** Bridges the short pauses between one call and the next. */
function useLingering(on: boolean) {
  const [shown, setShown] = useState(on);
  useEffect(() => {
    if (on) return setShown(true);
    const timer = setTimeout(() => setShown(false), LINGER);
    return () => clearTimeout(timer);
  }, [on]);
  return on || shown;
}

/** The round photo of a user or baby; a tap replaces it. Shows what its owner passes in, always. */
export function CustomProfileSelect({
  defaultImageValue,
  largeDefaultImageValue,
  placeHolderImage,
  initialText = '',
  imageHeight = 100,
  imageWidth = 100,
  imageStyle,
  imageContainerStyle,
  containerStyle,
  isLoading = false,
  disable = false,
  showEditButton = false,
  onPress,
  isViewOption = false,
  isUsedForBaby = false,
  isHideAvatarOption = false,
  imageViewTitle = '',
  addUploadedFile = false,
  forType = ModuleTypeEnum.PROFILE,
  attchmentRespons,
  uploadRunning,
  uploadModalVisible,
  onUploadData,
}: ProfileSelectProps) {
  const [picking, setPicking] = useState(false);
  const [viewing, setViewing] = useState(false);
  const [unsent, setUnsent] = useState<PickedFile[]>();
  const { upload, busy: isUploading, mayRetry } = useUpload({ forType, register: addUploadedFile });
  /** From the open library on: drawing what was cut out takes a while. */
  const [isTaking, setTaking] = useState(false);
  const busy = isUploading || isTaking;
  const [deletePhoto] = useCall(userProfileImageDeleteFromDatabase);
  const user = useSelector(userSelector);
  const dispatch = useDispatch();
  const spinning = useLingering(isLoading);

  const report = useEffectEvent(uploadRunning);
  useEffect(() => report(busy), [busy]);

  async function send(files: PickedFile[]) {
    setTaking(false);
    setUnsent(undefined);
    onUploadData?.(files);
    const records: (FileRecord | Attachment)[] | undefined = await upload(files.map(toUpload));
    if (!records) return setUnsent(files);
    if (addUploadedFile) setViewing(false);
    if (records[0]) attchmentRespons(records[0]);
  }

  async function removeOwnPhoto() {
    setViewing(false);
    const { ok } = await deletePhoto({ userId: user.id });
    if (ok) dispatch(setUser({ ...user, profileImage: {} }));
  }

  function showPicker(visible: boolean) {
    uploadModalVisible?.(visible);
    setPicking(visible);
  }

  function tap() {
    if (onPress) onPress();
    else if (isViewOption && largeDefaultImageValue !== images.cameraIcon) setViewing(true);
    else showPicker(true);
  }

  const size = { width: imageWidth, height: imageHeight };
  const round = { ...size, borderRadius: Math.max(imageWidth, imageHeight) / 2 };
  return (
    <View style={containerStyle}>
      <Touch
        onPress={tap}
        disabled={disable || showEditButton}
        label={imageViewTitle || localize('user.profilePhoto')}
        aria-busy={spinning}
        style={[size, imageContainerStyle]}
      >
        <CustomImage
          image={defaultImageValue}
          placeholder={placeHolderImage}
          name={initialText}
          {...size}
          fit="cover"
          spinner
          style={[round, imageStyle]}
        />
        {spinning && (
          <View style={[styles.over, round, styles.busy]}>
            <ActivityIndicator color={colors.secondary} />
          </View>
        )}
      </Touch>
      {unsent && mayRetry && !busy && (
        <Touch onPress={() => send(unsent)} label={localize('media.tryAgain')} style={[styles.over, round]}>
          <CustomImage image={unsent[0]?.path} {...size} fit="cover" />
          <View style={[styles.over, round, styles.retry]}>
            <Icon name="refresh" color={colors.white} />
          </View>
        </Touch>
      )}
      {picking && (
        <UploadDocumentMultiple
          isVisible
          handleClose={() => showPicker(false)}
          handleUpload={send}
          setLoading={setTaking}
          isCompress={false}
          cropping
          viewType={isViewOption ? 3 : 1}
          isHideAvatarOption={isUsedForBaby}
          isHideDeleteOption
        />
      )}
      {isViewOption && (
        <ProfileImageViewModal
          modalVisible={viewing}
          image={largeDefaultImageValue ?? ''}
          handleClose={() => setViewing(false)}
          title={imageViewTitle}
          handleUpload={send}
          onPressDelete={isUsedForBaby ? undefined : removeOwnPhoto}
          isViewOption
          isHideAvatarOption={isHideAvatarOption}
          loader={spinning}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  over: { position: 'absolute', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  busy: { backgroundColor: getColorWithOpacity(colors.ButtonGrey, 0.5) },
  retry: { backgroundColor: getColorWithOpacity(colors.secondary, 0.6) },
});
