import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { useSearchText } from '@/components/entries/useSearchText';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { FeedSearchFilterOptions } from '../options';
import { PostList } from './PostList';
import { Views } from './Views';

/** Posts of all groups: by their words, or while there are none, what is read or new. */
export default function SearchPostScreen() {
  const [typed, setTyped] = useState('');
  const [order, setOrder] = useState<(typeof FeedSearchFilterOptions)[number]['id']>('recent');
  const text = useSearchText(typed);
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={localize('community.searchPost')} />}>
      <CustomSearch
        placeholder={localize('community.searchInPosts')}
        value={typed}
        onChangeText={setTyped}
        autoFocus
        style={styles.search}
      />
      <PostList
        of={text ? { show: 'found', text } : { show: order }}
        pinned={text ? undefined : <Views views={FeedSearchFilterOptions} shown={order} onPress={setOrder} />}
        empty={
          text ? (
            <CustomText {...type.quiet} style={styles.nothing}>
              {localize('community.noResults')}
            </CustomText>
          ) : undefined
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: RfW(16), marginBottom: RfH(8) },
  nothing: { textAlign: 'center', paddingVertical: RfH(30) },
});
