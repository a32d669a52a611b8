import { BANNER_SCREEN, BANNER_PLACEMENT as Placement } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Onward } from '@/components/pictures/Icon';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { MusicKinds } from './MusicKinds';
import { PlaylistTiles } from './PlaylistTiles';
import { SongCard, SongTitle } from './SongRow';
import { SongStrip } from './SongStrip';
import { SoonNote } from './SoonNote';
import { useSongs } from './useSongs';

const IN_SECTION = 2;

/** The way to all lists of the library. */
export default function MusicHomeScreen() {
  const banner = (section: string) => (
    <BannerComponent screen_name={BANNER_SCREEN.MUSIC_LIBRARY_DASHBOARD} section={section} />
  );
  return (
    <Screen
      header={<CustomHeader titleText={localize('more.musicLibrary')} />}
      footer={
        <Touch role="link" onPress={() => navigate('Now_Playing')} style={styles.playing}>
          <CustomImage image={images.musicIcon} width={RfH(40)} />
          <SongTitle />
          <Onward />
        </Touch>
      }
      contentStyle={styles.page}
    >
      <SoonNote />
      {banner(Placement.TOP)}
      <View style={styles.kinds}>
        <MusicKinds />
      </View>
      <SongStrip title={localize('musicLibrary.discover')} onSeeAll={() => navigate('Discover_list')} />
      <SongStrip title={localize('musicLibrary.topSongs')} onSeeAll={() => navigate('Top_Songs_list')} />
      <Songs title={localize('musicLibrary.lastPlayed')} />
      <View style={styles.part}>
        <SectionHeading
          title={localize('musicLibrary.yourPlaylists')}
          action={localize('common.seeAll')}
          actionLabel={`${localize('common.seeAll')}: ${localize('musicLibrary.yourPlaylists')}`}
          onPress={() => navigate('Playlist')}
        />
        <PlaylistTiles />
      </View>
      <Songs title={localize('musicLibrary.yourFavourites')} onSeeAll={() => navigate('Favourite_list')} />
      {banner(Placement.BOTTOM)}
    </Screen>
  );
}

function Songs({ title, onSeeAll }: { title: string; onSeeAll?: () => void }) {
  const { songs, like } = useSongs(IN_SECTION);
  return (
    <View style={styles.part}>
      <SectionHeading
        title={title}
        action={onSeeAll && localize('common.seeAll')}
        actionLabel={`${localize('common.seeAll')}: ${title}`}
        onPress={onSeeAll}
      />
      <SongCard songs={songs} onLike={like} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: RfH(22) },
  kinds: { marginHorizontal: -RfW(16), marginBottom: -RfH(10) },
  part: { gap: RfH(10) },
  playing: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(12),
    padding: RfW(12),
    borderRadius: RfH(16),
    backgroundColor: tones.trough,
  },
});
