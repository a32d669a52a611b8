import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useBaby } from '@/features/babies/useBaby';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { PlaylistTiles } from './PlaylistTiles';
import { SoonNote } from './SoonNote';

/** All playlists, and the way to one more. */
export default function PlaylistsScreen() {
  const { firstName: babyName = '' } = useBaby();
  const [isAdding, setAdding] = useState(false);
  const close = () => setAdding(false);
  return (
    <Screen
      header={
        <CustomHeader
          titleText={localize('musicLibrary.yourPlaylists')}
          rightIcon="plus"
          rightLabel={localize('musicLibrary.newPlaylist')}
          onPressRight={() => setAdding(true)}
        />
      }
      contentStyle={styles.page}
    >
      <SoonNote />
      <PlaylistTiles />
      <ResultCard
        visible={isAdding}
        onClose={close}
        image={images.empty_image}
        title={localize('musicLibrary.newPlaylist')}
        text={`${localize('musicLibrary.babySongs', { babyName })}. ${localize('musicLibrary.soon')}`}
        buttons={[{ title: localize('common.close'), onPress: close }]}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { gap: RfH(16) } });
