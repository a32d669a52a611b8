import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useBaby } from '@/features/babies/useBaby';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { SongCard } from './SongRow';
import { SongStrip } from './SongStrip';
import { SoonNote } from './SoonNote';
import { useSongs } from './useSongs';

interface AddSongsModalProps {
  visible: boolean;
  onClose: () => void;
}

/** Songs that a playlist could have. */
export function AddSongsModal({ visible, onClose }: AddSongsModalProps) {
  const { firstName: babyName = '' } = useBaby();
  const [text, setText] = useState('');
  const { songs } = useSongs();
  return (
    <Sheet visible={visible} onClose={onClose} title={localize('musicLibrary.addSongs', { babyName })}>
      <View style={styles.parts}>
        <CustomSearch value={text} onChangeText={setText} placeholder={localize('musicLibrary.findSongs')} />
        <SoonNote />
        <SectionHeading title={localize('musicLibrary.recommended')} />
        <SongCard songs={songs} />
        <SongStrip title={localize('musicLibrary.topSongs')} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ parts: { gap: RfH(14) } });
