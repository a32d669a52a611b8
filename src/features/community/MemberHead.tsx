import type { ReactNode } from 'react';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { ofProfile } from './members';
import { ProfileHead } from './ProfileHead';
import { Face } from './posts/Face';
import type { MemberProfile } from './types';

/** Who somebody is, to others and to themselves. */
export function MemberHead({ member, children }: { member: MemberProfile; children?: ReactNode }) {
  const { id: userId, display_name: name, bio, posts_count, following_count, follower_count, reactions_count } = member;
  const people = (show: 'following' | 'followers') => () =>
    navigate('Follower_Following', { show, of: String(userId) });
  return (
    <ProfileHead
      picture={<Face name={name} author={{ profileImage: ofProfile(member).photo }} size={84} />}
      name={name}
      text={bio}
      figures={[
        { value: posts_count, label: localize('community.profilePosts') },
        { value: following_count, label: localize('community.following'), onPress: people('following') },
        { value: follower_count, label: localize('community.followersC'), onPress: people('followers') },
        { value: reactions_count, label: localize('community.reactions') },
      ]}
    >
      {children}
    </ProfileHead>
  );
}
