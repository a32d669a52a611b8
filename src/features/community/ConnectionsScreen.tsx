import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { MemberList } from './MemberList';

const TITLES = {
  following: 'community.following',
  followers: 'community.followersC',
  members: 'community.groupMember',
} as const;

/** Whom a member follows, who follows them, or who is in a group. */
export default catchError(function ConnectionsScreen() {
  const { show = 'followers', of = '' } = useParams<'Follower_Following'>();
  return (
    <Screen
      scrolls={false}
      header={
        <CustomHeader
          titleText={localize(TITLES[show])}
          rightIcon="search"
          rightLabel={localize('community.searchMembers')}
          onPressRight={() => navigate('GroupMemberSearch', { navigateFrom: 'memberSearch' })}
        />
      }
    >
      <MemberList
        of={show === 'members' ? { show, groupId: of } : { show, userId: Number(of) }}
        empty="community.nobodyYet"
      />
    </Screen>
  );
});
