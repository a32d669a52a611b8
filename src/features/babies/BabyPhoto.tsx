import type { Baby } from '@contract/types';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { colors, getColorWithOpacity } from '@/foundation/theme';

type Pictured = Pick<Baby, 'firstName' | 'profileImage'>;

/** Address of the baby's photo; nothing when there is none. */
export const babyPhoto = ({ profileImage }: Partial<Pictured>, size: string = ThumbnailTypeEnum.SMALL) =>
  thumbnailUrl(profileImage, size);

interface BabyPhotoProps {
  baby: Partial<Pictured>;
  size?: number;
  /** Of the letters that replace a photo that can't be loaded. */
  color?: string;
  backgroundColor?: string;
}

export const BabyPhoto = ({ baby, size = 50, color, backgroundColor = BACKGROUND }: BabyPhotoProps) => (
  <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}>
    <CustomImage
      image={babyPhoto(baby) ?? images.babyDefaultIcon}
      placeholder={images.babyDefaultIcon}
      name={baby.firstName}
      color={color}
      width={size - 2}
      fit="cover"
    />
  </View>
);

const BACKGROUND = getColorWithOpacity(colors.primary, 0.1);

const styles = StyleSheet.create({
  circle: { borderWidth: 1, borderColor: getColorWithOpacity(colors.primary, 0.2), overflow: 'hidden' },
});
