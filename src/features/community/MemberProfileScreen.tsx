import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useClosing, useInFront, useParams } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Loading } from '@/components/waiting/Loading';
import { userSelector } from '@/foundation/app/selectors';
import { useAsked } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { BlockModal } from './BlockModal';
import { MemberFollowButton } from './FollowButton';
import { MemberComments } from './MemberComments';
import { MemberHead } from './MemberHead';
import { GET_COMMUNITY_MEMBER_STATS } from './memberDocuments';
import { ProfileOptions } from './options';
import { ProfilePage } from './ProfilePage';
import { PostList } from './posts/PostList';
import { ThreeDotIcon } from './posts/ThreeDotIcon';
import { Views } from './posts/Views';
import type { MemberProfile } from './types';

/** Another member: what they write, and the way to read them more, or no more. */
export default catchError(function MemberProfileScreen() {
  const { userId } = useParams<'user_profile'>();
  const { data, isLoading, hasFailed, reload } = useAsked(GET_COMMUNITY_MEMBER_STATS, { userId: Number(userId) || 0 });
  const member = data?.community_member_getStats;
  const closePage = useClosing();
  const wasOpen = useRef(false);
  /** They were blocked, here or on a page opened from here. */
  function leaveIfGone() {
    if (wasOpen.current && data && !member) closePage();
    wasOpen.current ||= !!member;
  }
  useInFront(leaveIfGone);
  useEffect(leaveIfGone, [!member]);
  if (member) return <MemberPage member={member} />;
  return (
    <Screen header={<CustomHeader titleText="" />}>
      {data || (hasFailed && !isLoading) ? <LoadFailed isGone={!!data} onRetry={reload} /> : <Loading />}
    </Screen>
  );
});

function MemberPage({ member }: { member: MemberProfile }) {
  const { id: me } = useSelector(userSelector);
  const { id: userId, display_name: name } = member;
  const [tab, setTab] = useState<(typeof ProfileOptions)[number]['id']>('posts');
  const [isBlocking, setBlocking] = useState(false);
  const menu = userId !== me && (
    <ThreeDotIcon
      isInHeader
      label={localize('community.moreAbout', { title: name })}
      options={[
        {
          title: localize('community.blockUser', { userName: name }),
          icon: 'ban',
          danger: true,
          onPress: () => setBlocking(true),
        },
      ]}
    />
  );
  const header = (
    <MemberHead member={member}>{userId !== me && <MemberFollowButton id={userId} name={name} />}</MemberHead>
  );
  return (
    <>
      <ProfilePage name={name} besideRight={menu}>
        {(page) => {
          const frame = {
            ...page,
            header,
            pinned: <Views of={name} views={ProfileOptions} shown={tab} onPress={setTab} />,
          };
          return tab === 'comments' ? (
            <MemberComments {...frame} userId={userId} />
          ) : (
            <PostList {...frame} of={{ show: 'member', userId }} />
          );
        }}
      </ProfilePage>
      <BlockModal visible={isBlocking} onClose={() => setBlocking(false)} member={{ id: userId, name }} />
    </>
  );
}
