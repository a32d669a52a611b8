import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Choices } from '@/components/choices/Choices';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useRouteAround } from '@/components/navigation';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { AddSongsModal } from './AddSongsModal';
import { PlaylistCover } from './PlaylistCover';
import { SongCard } from './SongRow';
import { SoonNote } from './SoonNote';
import { useSongs } from './useSongs';

const MODES = ['play', 'shuffle'] as const;

/** What is on a playlist, to be heard or to be changed. */
export default function PlaylistSongsScreen() {
  const isEdited = useRouteAround() === 'Edit_Playlist';
  const [mode, setMode] = useState<(typeof MODES)[number]>('play');
  const [isAdding, setAdding] = useState(false);
  const { songs, like } = useSongs();
  return (
    <Screen
      header={
        <CustomHeader titleText={localize(isEdited ? 'musicLibrary.editPlaylist' : 'musicLibrary.yourPlaylist')} />
      }
      footer={<RoundedButton title={localize('musicLibrary.addSong')} onPress={() => setAdding(true)} />}
      contentStyle={styles.page}
    >
      <PlaylistCover />
      <SoonNote />
      {!isEdited && (
        <Choices
          look="segments"
          label={localize('musicLibrary.yourPlaylist')}
          items={MODES.map((value) => ({ value, title: localize(`musicLibrary.${value}`) }))}
          isOn={(value) => value === mode}
          onPress={setMode}
        />
      )}
      <SectionHeading title={localize('musicLibrary.songsList')} />
      <SongCard songs={songs} onLike={isEdited ? undefined : like} />
      <AddSongsModal visible={isAdding} onClose={() => setAdding(false)} />
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { gap: RfH(16) } });
