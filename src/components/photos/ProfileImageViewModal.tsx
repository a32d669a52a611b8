import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity } from '@/foundation/theme';
import { Sheet } from '../dialogs/Sheet';
import { CustomHeader } from '../layout/CustomHeader';
import { Screen } from '../layout/Screen';
import type { ImageValue } from '../pictures/CustomImage';
import type { PickedFile } from './pickedFile';
import { UploadDocumentMultiple } from './UploadDocumentMultiple';
import { ZoomImage } from './ZoomImage';

interface ProfileImageProps {
  modalVisible: boolean;
  image?: ImageValue;
  handleClose: () => void;
  title?: string;
  handleUpload?: (files: PickedFile[]) => void;
  onPressDelete?: () => void;
  /** Offers what can be done with a profile photo, instead of camera and library alone. */
  isViewOption?: boolean;
  isHideAvatarOption?: boolean;
  loader?: boolean;
}

/** A profile photo full screen, with a button to replace it. */
export function ProfileImageViewModal({
  modalVisible,
  image = images.editIcon1,
  handleClose,
  title = '',
  handleUpload,
  onPressDelete,
  isViewOption = false,
  isHideAvatarOption = false,
  loader = false,
}: ProfileImageProps) {
  const [picking, setPicking] = useState(false);
  const name = title || localize('user.profilePhoto');
  const header = (
    <CustomHeader
      titleText={name}
      onBackPressHandler={handleClose}
      rightIcon="pencil"
      rightLabel={localize('profile.editProfilePhoto')}
      onPressRight={() => setPicking(true)}
    />
  );
  return (
    <Sheet visible={modalVisible} onClose={handleClose} at="full" scrolls={false} label={name} style={styles.page}>
      <Screen header={header} scrolls={false}>
        <ZoomImage image={image} label={name} />
        {loader && (
          <View style={styles.busy}>
            <ActivityIndicator size="large" color={colors.primary} />
          </View>
        )}
      </Screen>
      <UploadDocumentMultiple
        isVisible={picking}
        handleClose={() => setPicking(false)}
        handleUpload={handleUpload}
        onPressDelete={onPressDelete}
        isCompress={false}
        cropping
        viewType={isViewOption ? 3 : 1}
        isHideAvatarOption={isHideAvatarOption}
      />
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
