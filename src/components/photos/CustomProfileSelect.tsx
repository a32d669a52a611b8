import { FILE_FOR, type FileFor } from '@contract/codes';
import type { Attachment } from '@contract/files';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { userProfileImageDeleteFromDatabase } from '@/foundation/app/calls';
import { getNetworkStateSelector, userSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { Loader } from '../waiting/Loader';
import { CustomText, type } from '../words/CustomText';
import { ProfileImageViewModal } from './ProfileImageViewModal';
import type { PickedFile } from './pickedFile';
import { UploadDocumentMultiple } from './UploadDocumentMultiple';
import { useUpload } from './useUpload';

interface CustomProfileSelectProps {
  /** Nothing while there is none. */
  photo?: string;
  /** The same for the full screen. */
  largePhoto?: string;
  placeholder: ImageValue;
  size?: number;
  /** Whose photo it is. */
  title?: string;
  isLoading?: boolean;
  disabled?: boolean;
  /** Users may take a drawn face, and delete their photo. */
  isOwn?: boolean;
  forType?: FileFor;
  /** Receives the file once it is on the server, to store it with the user or baby. */
  onPhoto: (photo: Attachment) => void;
  uploadRunning: (running: boolean) => void;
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

/** The round photo of a user or baby; a tap shows it, or picks one. Shows what its owner passes in, always. */
export function CustomProfileSelect({
  photo,
  largePhoto = photo,
  placeholder,
  size = 100,
  title = localize('user.profilePhoto'),
  isLoading = false,
  disabled = false,
  isOwn = false,
  forType = FILE_FOR.PROFILE,
  onPhoto,
  uploadRunning,
}: CustomProfileSelectProps) {
  const [picking, setPicking] = useState(false);
  const [viewing, setViewing] = useState(false);
  const upload = useUpload(forType);
  /** From the open library on: drawing what was cut out takes a while. */
  const [isTaking, setTaking] = useState(false);
  const [isSending, setSending] = useState(false);
  const busy = isTaking || isSending;
  const [unsent, setUnsent] = useState<PickedFile>();
  const latest = useRef<PickedFile>(undefined);
  const isOnline = useSelector(getNetworkStateSelector);
  const [deletePhoto] = useCall(userProfileImageDeleteFromDatabase);
  const user = useSelector(userSelector);
  const spinning = useLingering(isLoading);

  const report = useEffectEvent(uploadRunning);
  useEffect(() => report(busy), [busy]);

  /** Goes on when the page is left: the photo is stored all the same. */
  async function send(picked?: PickedFile) {
    if (!picked) return;
    latest.current = picked;
    setTaking(false);
    setSending(true);
    setUnsent(undefined);
    const { stored, refusal } = await upload(picked);
    if (latest.current !== picked) return; // another one was chosen meanwhile
    setSending(false);
    if (stored) onPhoto(stored);
    else if (refusal) alertBox(localize('error.error'), refusal);
    else setUnsent(picked);
  }

  useEffect(() => {
    if (isOnline) send(unsent);
  }, [isOnline]);

  function removeOwnPhoto() {
    setViewing(false);
    deletePhoto({ userId: user.id });
  }

  const round = { width: size, height: size, borderRadius: size / 2 };
  const mayResend = !!unsent && !busy;
  return (
    <View style={styles.frame}>
      <View>
        <Touch
          onPress={() => (photo ? setViewing(true) : setPicking(true))}
          disabled={disabled}
          label={title}
          aria-busy={spinning}
          style={round}
        >
          <CustomImage
            image={photo || placeholder}
            placeholder={placeholder}
            width={size}
            fit="cover"
            spinner
            style={[round, styles.photo]}
          />
          {spinning && (
            <View style={[styles.over, round, styles.busy]}>
              <Loader color={colors.secondary} />
            </View>
          )}
        </Touch>
        {!disabled && !mayResend && (
          <View pointerEvents="none" style={styles.badge}>
            <Icon name="camera" size={16} color={colors.white} />
          </View>
        )}
        {mayResend && (
          <Touch onPress={() => send(unsent)} label={localize('media.tryAgain')} style={[styles.over, round]}>
            <CustomImage image={unsent.path} width={size} fit="cover" />
            <View style={[styles.over, round, styles.retry]}>
              <Icon name="refresh" color={colors.white} />
            </View>
          </Touch>
        )}
      </View>
      {mayResend && (
        <CustomText {...type.caption} color={tones.danger} role="alert">
          {localize('media.photoWaits')}
        </CustomText>
      )}
      {picking && (
        <UploadDocumentMultiple
          isVisible
          handleClose={() => setPicking(false)}
          handleUpload={([picked]) => send(picked)}
          setLoading={setTaking}
          cropping
          hasAvatars={isOwn}
        />
      )}
      <ProfileImageViewModal
        visible={viewing}
        onClose={() => setViewing(false)}
        image={largePhoto}
        title={title}
        isBusy={spinning}
        handleUpload={([picked]) => send(picked)}
        onPressDelete={isOwn ? removeOwnPhoto : undefined}
        hasAvatars={isOwn}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', gap: 6 },
  photo: { backgroundColor: tones.tint },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.primary,
    alignItems: 'center',
    justifyContent: 'center',
  },
  over: { position: 'absolute', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  busy: { backgroundColor: getColorWithOpacity(colors.ButtonGrey, 0.5) },
  retry: { backgroundColor: getColorWithOpacity(colors.secondary, 0.6) },
});
