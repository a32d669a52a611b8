import { useState } from 'react';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Loading } from '@/components/waiting/Loading';
import { userSelector } from '@/foundation/app/selectors';
import { navigate } from '@/foundation/navigation';
import { shareMessage } from '@/foundation/share';
import { useAsked } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { BlockedItem } from './BlockedItem';
import { GroupList } from './GroupList';
import { MemberComments } from './MemberComments';
import { MemberHead } from './MemberHead';
import { MemberList } from './MemberList';
import { GET_COMMUNITY_MYMEMBER_STATS } from './memberDocuments';
import { useMyGroupList } from './mine';
import { MYProfileOptions } from './options';
import type { ListFrame } from './PagedList';
import { PostList } from './posts/PostList';
import { Views } from './posts/Views';
import type { Group, MemberProfile } from './types';

const NOTHING = {};
type Tab = (typeof MYProfileOptions)[number]['id'];

/** What a parent is to the others, and all that they have written, kept and hidden. */
export function MyProfile() {
  const { data, isLoading, hasFailed, reload } = useAsked(GET_COMMUNITY_MYMEMBER_STATS, NOTHING);
  const [tab, setTab] = useState<Tab>('posts');
  const me = data?.community_member_getStats;
  if (!me) return hasFailed && !isLoading ? <LoadFailed onRetry={reload} /> : <Loading />;
  return (
    <Content
      tab={tab}
      header={<Head me={me} />}
      pinned={<Views of={localize('community.myProfile')} views={MYProfileOptions} shown={tab} onPress={setTab} />}
    />
  );
}

function Head({ me }: { me: MemberProfile }) {
  const title = me.display_name;
  const share = () => shareMessage({ title, message: localize('community.msg_data', { data: title }) });
  return (
    <MemberHead member={me}>
      <RoundedButton look="outline" title={localize('community.editProfile')} onPress={() => navigate('EditProfile')} />
      <RoundedButton look="text" title={localize('community.shareProfile')} onPress={share} />
    </MemberHead>
  );
}

function Content({ tab, ...frame }: ListFrame & { tab: Tab }) {
  const { id: userId } = useSelector(userSelector);
  switch (tab) {
    case 'posts':
      return <PostList {...frame} of={{ show: 'member', userId }} />;
    case 'comments':
      return <MemberComments {...frame} userId={userId} />;
    case 'favourites':
      return <PostList {...frame} of={{ show: tab, userId }} />;
    case 'groups':
      return <MyGroups {...frame} />;
    case 'blocked':
      return (
        <MemberList
          {...frame}
          of={{ show: tab }}
          renderRow={(member) => <BlockedItem member={member} />}
          empty="community.nobodyBlocked"
        />
      );
    case 'reported':
      return <PostList {...frame} of={{ show: tab }} />;
  }
}

/** One that is left stays in the list for now: a second press would leave the next one. */
function MyGroups(frame: ListFrame) {
  const { groups, isLoading, hasFailed, reload } = useMyGroupList();
  const [listed, setListed] = useState<Group[]>();
  const mine = groups?.map(({ group }) => group);
  const added = mine?.filter((group) => !listed?.some(({ id }) => id === group.id));
  if (added && (!listed || added.length)) setListed([...(listed ?? []), ...added]);
  return (
    <GroupList
      {...frame}
      groups={listed?.map((group) => mine?.find(({ id }) => id === group.id) ?? group)}
      empty="community.noGroups"
      hasFailed={hasFailed && !isLoading}
      reload={reload}
    />
  );
}
