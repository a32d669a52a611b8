import type { Baby } from '@contract/types';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { babyListSelector } from '@/foundation/app/selectors';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { colors, getColorWithOpacity, tones } from '@/foundation/theme';

type Pictured = Pick<Baby, 'id' | 'firstName' | 'profileImage'>;

/** Address of the baby's photo; nothing when there is none. */
export const babyPhoto = ({ profileImage }: Partial<Pictured>, size: string = ThumbnailTypeEnum.SMALL) =>
  thumbnailUrl(profileImage, size);

interface BabyPhotoProps {
  baby: Partial<Pictured>;
  size?: number;
  /** Of the letters that replace a photo that can't be loaded. */
  color?: string;
}

/** Babies without a photo differ by the colour behind them, which stays theirs. */
export function BabyPhoto({ baby, size = 50, color }: BabyPhotoProps) {
  const photo = babyPhoto(baby);
  const place = useSelector(babyListSelector)?.findIndex(({ id }) => id === baby.id) ?? 0;
  const backgroundColor = GROUNDS[Math.max(0, place) % GROUNDS.length];
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}>
      <CustomImage
        image={photo ?? images.baby}
        name={baby.firstName}
        color={color}
        width={photo ? size - 2 : size * 0.72}
        fit={photo ? 'cover' : 'contain'}
      />
    </View>
  );
}

const GROUNDS = [
  getColorWithOpacity(colors.primary, 0.16),
  getColorWithOpacity(colors.yellowish, 0.5),
  getColorWithOpacity(colors.greenishCyan, 0.4),
  getColorWithOpacity(colors.salmonPink, 0.35),
  getColorWithOpacity(colors.bluishCyan, 0.35),
];

const styles = StyleSheet.create({
  circle: {
    borderWidth: 1,
    borderColor: tones.edge,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
