import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity } from '@/foundation/theme';
import { Sheet } from '../dialogs/Sheet';
import { CustomHeader } from '../layout/CustomHeader';
import { Screen } from '../layout/Screen';
import { Loader } from '../waiting/Loader';
import { type PickerSheetProps, UploadDocumentMultiple } from './UploadDocumentMultiple';
import { ZoomImage } from './ZoomImage';

interface ProfileImageViewModalProps extends Pick<PickerSheetProps, 'handleUpload' | 'onPressDelete' | 'hasAvatars'> {
  visible: boolean;
  onClose: () => void;
  image?: string;
  title: string;
  isBusy?: boolean;
}

/** A profile photo full screen, with a button to replace it. */
export function ProfileImageViewModal({
  visible,
  onClose,
  image,
  title,
  isBusy = false,
  ...picker
}: ProfileImageViewModalProps) {
  const [isPicking, setPicking] = useState(false);
  const header = (
    <CustomHeader
      titleText={title}
      onBackPressHandler={onClose}
      rightIcon="pencil"
      rightLabel={localize('profile.editProfilePhoto')}
      onPressRight={() => setPicking(true)}
    />
  );
  return (
    <Sheet visible={visible} onClose={onClose} at="full" scrolls={false} label={title} style={styles.page}>
      <Screen header={header} scrolls={false}>
        <ZoomImage key={image} image={image} label={title} />
        {isBusy && (
          <View style={styles.busy}>
            <Loader size="large" />
          </View>
        )}
      </Screen>
      <UploadDocumentMultiple {...picker} isVisible={isPicking} handleClose={() => setPicking(false)} cropping />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.pageBackground, paddingTop: 0, paddingBottom: 0 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getColorWithOpacity(colors.secondary, 0.2),
  },
});
