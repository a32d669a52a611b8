import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { FavouriteButton } from '@/components/buttons/FavouriteButton';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import type { Song } from './useSongs';

/** What every song is called so far. */
export const SongTitle = () => (
  <View style={styles.words}>
    <CustomText {...type.value}>{localize('musicLibrary.sleepBabyLullaby')}</CustomText>
    <CustomText {...type.quiet}>{localize('musicLibrary.doubleMusic')}</CustomText>
  </View>
);

interface SongHeartProps {
  isLiked: boolean;
  onPress: () => void;
}

export const SongHeart = ({ isLiked, onPress }: SongHeartProps) => (
  <FavouriteButton
    isOn={isLiked}
    label={localize('musicLibrary.favourite', { name: localize('musicLibrary.sleepBabyLullaby') })}
    onPress={onPress}
  />
);

interface SongCardProps {
  songs: Song[];
  /** Without it there are no hearts. */
  onLike?: (song: Song) => void;
}

/** Songs one below the other. */
export const SongCard = ({ songs, onLike }: SongCardProps) => (
  <Card style={styles.card}>
    {songs.map((song, at) => (
      <View key={song.name} style={[styles.row, at > 0 && styles.line]}>
        <CustomImage image={images.musicIcon} width={RfH(40)} style={styles.picture} />
        <SongTitle />
        {onLike && <SongHeart isLiked={song.isLiked} onPress={() => onLike(song)} />}
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { paddingVertical: 0, paddingRight: RfW(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(64), paddingVertical: RfH(8) },
  line: { borderTopWidth: 1, borderTopColor: tones.separator },
  picture: { borderRadius: RfH(10) },
  words: { flex: 1, gap: 2 },
});
