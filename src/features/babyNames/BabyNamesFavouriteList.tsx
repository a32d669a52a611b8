import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { isMeant } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { NameList, NoSearchFound } from './NameList';
import { NoFavourites } from './NoFavourites';
import { useFavouriteNames } from './useFavouriteNames';

/** All names that the user likes, in the order in which they were found. */
export default function BabyNamesFavouriteList() {
  const { marked: favourites, hasFailed, reload } = useFavouriteNames();
  const [text, setText] = useState('');
  const found = favourites?.filter(({ name, spell }) => isMeant(text, name, spell)) ?? [];
  const empty = () => {
    if (favourites) return favourites.length ? <NoSearchFound /> : <NoFavourites />;
    return hasFailed ? <LoadFailed onRetry={reload} /> : <ListViewSkeleton lines={4} height={RfH(58)} />;
  };
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={localize('baby.babyNames.favouriteBabyNames')} />}>
      <CustomSearch
        value={text}
        onChangeText={setText}
        placeholder={localize('baby.babyNames.searchBabynames')}
        style={styles.search}
      />
      <NameList names={found} empty={empty()} />
    </Screen>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: RfW(16), marginBottom: RfH(14) } });
