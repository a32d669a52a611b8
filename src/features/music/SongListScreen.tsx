import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useRouteAround } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { isMeant } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { MusicKinds } from './MusicKinds';
import { SongCard } from './SongRow';
import { SoonNote } from './SoonNote';
import { useSongs } from './useSongs';

interface List {
  title: string;
  hasKinds?: true;
  hasSearch?: true;
}

const LISTS: Record<string, List | undefined> = {
  Discover_list: { title: 'musicLibrary.discover', hasKinds: true, hasSearch: true },
  Top_Songs_list: { title: 'musicLibrary.topSongs', hasSearch: true },
  Favourite_list: { title: 'musicLibrary.favourites' },
};

/** The songs behind one of the library's lists. */
export default function SongListScreen() {
  const { title, hasKinds, hasSearch } = LISTS[useRouteAround() ?? ''] ?? LISTS.Discover_list!;
  const [text, setText] = useState('');
  const { songs, like } = useSongs();
  const isFound = isMeant(text, localize('musicLibrary.sleepBabyLullaby'));
  return (
    <Screen header={<CustomHeader titleText={localize(title)} />}>
      {hasKinds && (
        <View style={styles.kinds}>
          <MusicKinds />
        </View>
      )}
      {hasSearch && (
        <CustomSearch value={text} onChangeText={setText} placeholder={localize('musicLibrary.findSongs')} />
      )}
      <SoonNote />
      {isFound ? (
        <SongCard songs={songs} onLike={like} />
      ) : (
        <CustomText {...type.quiet} role="status">
          {localize('common.nothingFound')}
        </CustomText>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ kinds: { marginHorizontal: -RfW(16) } });
