import { type ReactNode, useState } from 'react';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { userSelector } from '@/foundation/app/selectors';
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
      picture={<Portrait member={member} />}
      name={name}
      text={bio}
      figures={[
        { value: posts_count, name: 'community.profilePosts' },
        { value: following_count, name: 'community.following', onPress: people('following') },
        { value: follower_count, name: 'community.followersC', onPress: people('followers') },
        { value: reactions_count, name: 'community.reactions' },
      ]}
    >
      {children}
    </ProfileHead>
  );
}

/** One's own photo opens, as the others see it. */
function Portrait({ member }: { member: MemberProfile }) {
  const { id: me } = useSelector(userSelector);
  const [isOpen, setOpen] = useState(false);
  const { name, photo } = ofProfile(member);
  const face = <Face name={name} author={{ profileImage: photo }} size={84} />;
  if (!photo || member.id !== me) return face;
  return (
    <>
      <Touch label={localize('community.openPhoto')} onPress={() => setOpen(true)}>
        {face}
      </Touch>
      <ImageViewer visible={isOpen} onClose={() => setOpen(false)} media={[photo]} />
    </>
  );
}
