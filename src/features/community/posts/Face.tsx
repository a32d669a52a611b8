import type { Upload } from '@contract/files';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { decorative } from '@/components/pictures/Icon';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';

interface FaceProps {
  name: string;
  /** Nobody where something was written without a name. */
  author?: { profileImage?: Partial<Upload> | null } | null;
  size?: number;
  /** For the thumb alone: the name beside it leads there as well. */
  onPress?: () => void;
  /** The name beside it leads nowhere. */
  isOnlyWay?: boolean;
}

const ROOM_FOR_LETTERS = 32;

/** The round photo of a member. */
export function Face({ name, author, size = 40, onPress, isOnlyWay = false }: FaceProps) {
  const hasLetters = !!author && size >= ROOM_FOR_LETTERS;
  const photo = (
    <CustomImage
      image={thumbnailUrl(author?.profileImage, ThumbnailTypeEnum.SMALL)}
      placeholder={hasLetters ? undefined : images.defaultUser}
      name={hasLetters ? name : undefined}
      width={size}
      fit="cover"
      style={{ borderRadius: size / 2 }}
    />
  );
  if (!onPress) return <View {...decorative}>{photo}</View>;
  return (
    <Touch
      {...(isOnlyWay ? { role: 'link' } : { ...decorative, tabIndex: -1 })}
      label={name}
      onPress={onPress}
      style={styles.reach}
    >
      {photo}
    </Touch>
  );
}

const styles = StyleSheet.create({
  reach: { width: 44, height: 44, margin: -2, alignItems: 'center', justifyContent: 'center' },
});
