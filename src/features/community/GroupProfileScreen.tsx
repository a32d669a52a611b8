import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Loading } from '@/components/waiting/Loading';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { navigate } from '@/foundation/navigation';
import { useAsked } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { GroupFollowButton } from './FollowButton';
import { GroupPicture } from './GroupItem';
import { MemberList } from './MemberList';
import { GET_GROUPS_DETAIL_BYID } from './memberDocuments';
import { useJoining } from './mine';
import { TopicsOptions } from './options';
import { ProfileHead } from './ProfileHead';
import { ProfilePage } from './ProfilePage';
import { PostList } from './posts/PostList';
import { ThreeDotIcon } from './posts/ThreeDotIcon';
import { Views } from './posts/Views';
import type { GroupDetails } from './types';

/** A group: what it is about, what is written in it, and by whom. */
export default catchError(function GroupProfileScreen() {
  const { groupId = '' } = useParams<'Group_profile'>();
  const { data, isLoading, hasFailed, reload } = useAsked(GET_GROUPS_DETAIL_BYID, { groupId });
  const group = data?.community_group_getById;
  if (group) return <GroupPage group={group} />;
  return (
    <Screen header={<CustomHeader titleText="" />}>
      {data || (hasFailed && !isLoading) ? <LoadFailed isGone={!!data} onRetry={reload} /> : <Loading />}
    </Screen>
  );
});

function GroupPage({ group }: { group: GroupDetails }) {
  const { id: groupId, name, description, rules, stats } = group;
  const { isJoined, toggle, count } = useJoining(group);
  const [tab, setTab] = useState<(typeof TopicsOptions)[number]['id']>('trending');
  const [showsRules, setShowsRules] = useState(false);
  function write() {
    setTab('latest'); // there it stands first
    navigate('New_post', { groupItem: group });
  }
  const menu = (
    <ThreeDotIcon
      isInHeader
      label={localize('community.moreAbout', { title: name })}
      options={[
        { title: localize('community.addPost'), icon: 'pencil', onPress: write },
        { title: localize('community.rules'), icon: 'shield', onPress: () => setShowsRules(true) },
        {
          title: localize(isJoined ? 'community.leave_item' : 'community.join_item', { item: name }),
          icon: isJoined ? 'log-out' : 'plus',
          onPress: toggle,
        },
      ]}
    />
  );
  const header = (
    <ProfileHead
      picture={<GroupPicture group={group} size={84} />}
      name={name}
      text={description}
      figures={[
        { value: stats.postCount, name: 'community.profilePosts' },
        {
          value: count,
          name: 'community.profileMembers',
          onPress: () => navigate('Follower_Following', { show: 'members', of: groupId }),
        },
        { value: stats.reactionCount, name: 'community.reactions' },
      ]}
    >
      <GroupFollowButton group={group} />
      <RoundedButton look="text" title={localize('community.rules')} onPress={() => setShowsRules(true)} />
    </ProfileHead>
  );
  return (
    <>
      <ProfilePage name={name} besideRight={menu}>
        {(page) => {
          const frame = {
            ...page,
            header,
            pinned: <Views of={name} views={TopicsOptions} shown={tab} onPress={setTab} />,
          };
          if (tab === 'contributors') {
            return <MemberList {...frame} of={{ show: tab, groupId }} empty="community.nobodyWrote" />;
          }
          return <PostList {...frame} of={{ show: tab === 'latest' ? 'groupLatest' : 'groupTrending', groupId }} />;
        }}
      </ProfilePage>
      <Sheet visible={showsRules} onClose={() => setShowsRules(false)} title={localize('community.rules')}>
        <View style={styles.rules}>
          <CustomRenderHtml source={rules} />
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({ rules: { paddingBottom: RfH(12) } });
