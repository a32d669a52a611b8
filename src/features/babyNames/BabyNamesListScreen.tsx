import type { BabyName } from '@contract/babyNames';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { FilterChips } from '@/components/choices/FilterChips';
import { useSearchText } from '@/components/entries/useSearchText';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useChosen, useParams } from '@/components/navigation';
import { ListEnd } from '@/components/waiting/ListEnd';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { usePages } from '@/foundation/store/usePages';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { BabyNamesFilterModal } from './BabyNamesFilterModal';
import { babyNameSearch, getBabyNameMetaInfo } from './calls';
import { type BabyNameFilterRecord, chipsOf, withFilter } from './filters';
import { NameList, NoSearchFound } from './NameList';
import { SearchBar } from './SearchBar';

const PAGE = 10;

/** All names, narrowed by letters and by what they are like. */
export default function BabyNamesListScreen() {
  const { selectedAlphabate, filterItem = {}, isOpenFilterModal = false, isSearching } = useParams<'BABY_NAMES_LIST'>();
  const [filters, setFilters] = useChosen<BabyNameFilterRecord>('filters', () =>
    selectedAlphabate ? withFilter(filterItem, { alpha: selectedAlphabate }) : filterItem,
  );
  const [isFiltering, setFiltering] = useState(isOpenFilterModal);
  const [text, setText] = useState('');
  const wanted = useSearchText(text, 1);
  const { data: meta = [] } = useQuery(getBabyNameMetaInfo, {});
  const found = usePages(
    babyNameSearch,
    (page) => ({ data: { ...page, ...filters, ...(wanted && { search_string: wanted }) } }),
    PAGE,
  );
  // While somebody types, what was found before stays until there is something else.
  const [shown, setShown] = useState(found.data);
  if (found.data && found.data !== shown) setShown(found.data);

  const chips = chipsOf(filters, meta);
  const isStale = !found.data && found.hasFailed; // nobody takes the names before for the answer
  const names: BabyName[] = isStale ? [] : (shown?.results ?? []);
  const empty = () => {
    if (!shown && found.isLoading) return <ListViewSkeleton lines={7} height={RfH(58)} />;
    if (found.hasFailed) return null;
    return <NoSearchFound />;
  };
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={localize('baby.babyNames.searchBabyNames')} />}>
      <View style={styles.search}>
        <SearchBar
          text={text}
          onChangeText={setText}
          autoFocus={isSearching}
          filters={chips.length}
          onPressFilter={() => setFiltering(true)}
          letter={filters.alpha}
          onPressLetter={(alpha) => setFilters(withFilter(filters, { alpha }))}
        />
      </View>
      <NameList
        names={names}
        paging={found.paging}
        header={
          <View style={styles.head}>
            <FilterChips filters={chips} onRemove={(key) => setFilters(withFilter(filters, { [key]: undefined }))} />
            <View style={styles.row}>
              {names.length > 0 && (
                <CustomText {...type.page} role="heading">
                  {localize('baby.babyNames.count', { count: shown?.pagination.totalCount })}
                </CustomText>
              )}
              {chips.length > 0 && (
                <RoundedButton look="text" title={localize('common.clearAll')} onPress={() => setFilters({})} />
              )}
            </View>
          </View>
        }
        empty={empty()}
        footer={isStale ? <LoadFailed onRetry={found.reload} /> : <ListEnd list={found} />}
      />
      <BabyNamesFilterModal
        visible={isFiltering}
        onClose={() => setFiltering(false)}
        filters={filters}
        onApply={setFilters}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: RfW(16), paddingBottom: RfH(8) },
  head: { gap: RfH(8), paddingBottom: RfH(8) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
});
