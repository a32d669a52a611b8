import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { IconButton } from '@/components/buttons/IconButton';
import { Touch } from '@/components/buttons/Touch';
import { columnWidth, tilesInRow } from '@/components/choices/Choices';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';

const TILES = 4;

/** Playlists in columns. Each opens its songs, and its pencil what can be changed about them. */
export const PlaylistTiles = () => (
  <View style={styles.tiles}>
    {Array.from({ length: TILES }, (_, at) => (
      <View key={at} style={{ width: columnWidth(tilesInRow(2), GAP) }}>
        <Touch role="link" onPress={() => navigate('Playlist_Songs_List')} style={styles.tile}>
          <CustomImage image={images.ic_music_bg} fit="cover" width="100%" height={RfH(130)} style={styles.picture} />
          <CustomText {...type.value}>{localize('musicLibrary.momsPlaylist')}</CustomText>
        </Touch>
        <View style={styles.edit}>
          <IconButton
            icon="pencil"
            label={localize('musicLibrary.editPlaylist')}
            onPress={() => navigate('Edit_Playlist')}
            size={18}
            circle={38}
            backgroundColor={colors.white}
          />
        </View>
      </View>
    ))}
  </View>
);

/** In per cent of the page. */
const GAP = 3.4;

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: RfH(16) },
  tile: { gap: RfH(6) },
  picture: { borderRadius: RfH(16) },
  edit: { position: 'absolute', top: RfH(8), right: RfW(8) },
});
