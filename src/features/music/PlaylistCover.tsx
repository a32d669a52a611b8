import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { useBaby } from '@/features/babies/useBaby';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

/** Whose playlist it is, and how long. */
export function PlaylistCover() {
  const { firstName: babyName = '' } = useBaby();
  return (
    <View style={styles.cover}>
      <CustomImage image={images.ic_music_bg} width={RfH(170)} style={styles.picture} />
      <CustomText {...type.section} role="heading">
        {localize('musicLibrary.babySongs', { babyName })}
      </CustomText>
      <CustomText {...type.quiet}>{localize('musicLibrary.songs', { count: 12 })}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', gap: RfH(4) },
  picture: { borderRadius: RfH(20), marginBottom: RfH(8) },
});
