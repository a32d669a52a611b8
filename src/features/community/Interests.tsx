import { StyleSheet, View } from 'react-native';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { Together } from '@/components/waiting/Together';
import { useAsked } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { Carousel } from './Carousel';
import { FollowerItem } from './FollowerItem';
import { GroupItem } from './GroupItem';
import { GET_ALL_POPULAR_GROUPS, GET_ALL_TOP_CONTRIBUTORS } from './memberDocuments';
import { ofGroupMember } from './members';
import type { Group } from './types';
import { useGroups } from './useGroups';

const NOTHING = {};
const card = (group: Group) => <GroupItem group={group} look="card" />;

/** All groups by what they are about, and the members whom most read. */
export const CommunityInterests = () => (
  <Together skeleton={<ListViewSkeleton lines={3} height={RfH(230)} />}>
    <Interests />
  </Together>
);

function Interests() {
  const popular = useAsked(GET_ALL_POPULAR_GROUPS, NOTHING);
  const members = useAsked(GET_ALL_TOP_CONTRIBUTORS, { page: 1, size: 20 });
  const { categories, groups, hasFailed, isLoading, reload } = useGroups();
  if (hasFailed && !groups && !isLoading) return <LoadFailed onRetry={reload} />;
  const [first, ...others] = categories;
  return (
    <View style={styles.page}>
      <Carousel
        title={localize('community.popularGroups')}
        rows={popular.data?.community_group_getPopular.results}
        renderCard={card}
      />
      {first && <Carousel title={first.name} rows={first.groups} renderCard={card} />}
      <Carousel
        title={localize('community.mostFollowed')}
        rows={members.data?.community_member_getTopContributors.results.map(ofGroupMember)}
        renderCard={(member) => <FollowerItem member={member} look="card" />}
      />
      {others.map(({ id, name, groups: inIt }) => (
        <Carousel key={id} title={name} rows={inIt} renderCard={card} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: RfH(20) } });
