import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { AddSongsModal } from './AddSongsModal';
import { PlaylistCover } from './PlaylistCover';
import { SongCard } from './SongRow';
import { SoonNote } from './SoonNote';
import { useSongs } from './useSongs';

/** What will be on a playlist. */
export default function EditPlaylistScreen() {
  const [isAdding, setAdding] = useState(false);
  const { songs } = useSongs();
  return (
    <Screen
      header={<CustomHeader titleText={localize('musicLibrary.editPlaylist')} />}
      footer={<RoundedButton title={localize('musicLibrary.addSong')} onPress={() => setAdding(true)} />}
      contentStyle={styles.page}
    >
      <PlaylistCover />
      <SoonNote />
      <SectionHeading title={localize('musicLibrary.songsList')} />
      <SongCard songs={songs} />
      <AddSongsModal visible={isAdding} onClose={() => setAdding(false)} />
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { gap: RfH(16) } });
