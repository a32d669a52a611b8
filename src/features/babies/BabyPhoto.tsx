import type { Baby } from '@contract/babies';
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
  const backgroundColor = groundOf(baby, useSelector(babyListSelector));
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

/** It follows from the baby alone, and stays when a sibling goes; but a younger one gives way to the same colour. */
export function groundOf(baby: Pick<Partial<Baby>, 'id'>, babies: Pick<Baby, 'id'>[] = []) {
  const taken: string[] = [];
  for (const { id = '' } of [...babies, baby]) {
    const own = [...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % GROUNDS.length;
    const inTurn = [...GROUNDS.slice(own), ...GROUNDS.slice(0, own)];
    const ground = inTurn.find((one) => !taken.includes(one)) ?? inTurn[0]!;
    if (id === baby.id) return ground;
    taken.push(ground);
  }
}

const styles = StyleSheet.create({
  circle: {
    borderWidth: 1,
    borderColor: tones.edge,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
