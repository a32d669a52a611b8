import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { useSearchText } from '@/components/entries/useSearchText';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { TabBar } from '@/components/layout/TabBar';
import { VirtualizedList } from '@/components/layout/VirtualizedList';
import { useParams } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { isMeant } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { GroupList } from './GroupList';
import { CommunityInterests } from './Interests';
import { Found, MemberList } from './MemberList';
import { GrpouMemberFilterOptions } from './options';
import { useGroups } from './useGroups';

type Kind = (typeof GrpouMemberFilterOptions)[number]['id'];

/** Groups and members by their names; until somebody types, those that others like. */
export default catchError(function GroupMemberSearchScreen() {
  const { navigateFrom } = useParams<'GroupMemberSearch'>();
  const [typed, setTyped] = useState('');
  const [kind, setKind] = useState<Kind>(navigateFrom === 'groupSearch' ? 'groups' : 'members');
  const text = useSearchText(typed);
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={localize('community.searchGroups')} />}>
      <View style={styles.top}>
        <CustomSearch
          placeholder={localize('community.searchForGroups')}
          value={typed}
          onChangeText={setTyped}
          autoFocus
        />
        {!!text && <TabBar tabList={GrpouMemberFilterOptions} selectedTab={kind} onPress={setKind} />}
      </View>
      {!text && (
        <VirtualizedList contentContainerStyle={styles.interests}>
          <CommunityInterests />
        </VirtualizedList>
      )}
      {!!text && kind === 'groups' && <FoundGroups text={text} />}
      {!!text && kind === 'members' && <MemberList of={{ show: 'found', text }} empty="community.noResults" />}
    </Screen>
  );
});

function FoundGroups({ text }: { text: string }) {
  const { groups, hasFailed, isLoading, reload } = useGroups();
  const found = groups?.filter(({ name }) => isMeant(text, name));
  return (
    <GroupList
      groups={found}
      header={<Found name="community.groupsFound" count={found?.length} />}
      empty="community.noResults"
      hasFailed={hasFailed && !isLoading}
      reload={reload}
    />
  );
}

const styles = StyleSheet.create({
  top: { paddingHorizontal: RfW(16), paddingBottom: RfH(8), gap: RfH(10) },
  interests: { paddingHorizontal: RfW(16), paddingTop: RfH(10), paddingBottom: RfH(40) },
});
