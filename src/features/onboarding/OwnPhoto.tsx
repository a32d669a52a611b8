import type { Upload } from '@contract/files';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { CustomProfileSelect } from '@/components/photos/CustomProfileSelect';
import { CustomText, type } from '@/components/words/CustomText';
import { userProfileImageAddToDatabase } from '@/foundation/app/calls';
import { userSelector } from '@/foundation/app/selectors';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

interface OwnPhotoProps {
  onBusy?: (isBusy: boolean) => void;
  size?: number;
  /** Under the photo, in place of the hint. */
  children?: ReactNode;
}

/** Stored as soon as it is picked: a photo is optional and holds nothing up. */
export function OwnPhoto({ onBusy = () => {}, size = RfH(140), children }: OwnPhotoProps) {
  const user = useSelector(userSelector);
  const [storePhoto, isStoring] = useCall(userProfileImageAddToDatabase);
  const photoIn = (thumbnail: string) => thumbnailUrl(user.profileImage as Upload, thumbnail);
  const photo = photoIn(ThumbnailTypeEnum.MEDIUM);
  return (
    <View style={styles.photo}>
      <CustomProfileSelect
        photo={photo}
        largePhoto={photoIn(ThumbnailTypeEnum.LARGE)}
        placeholder={images.userDefaultIcon}
        size={size}
        isOwn
        isLoading={isStoring}
        uploadRunning={onBusy}
        onPhoto={(data: Upload) => storePhoto({ userId: user.id, data })}
      />
      {children ?? (
        <CustomText {...type.quiet}>
          {localize(photo ? 'onBoarding.clickToSeeImage' : 'onBoarding.clickToAddImage')}
        </CustomText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  photo: { alignItems: 'center', gap: RfH(14), paddingVertical: RfH(12) },
});
