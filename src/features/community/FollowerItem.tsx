import { localize } from '@/foundation/texts';
import { EntityItem } from './EntityItem';
import { MemberFollowButton } from './FollowButton';
import { type Member, openMember } from './members';
import { useFollowers } from './mine';
import { Face } from './posts/Face';

export function FollowerItem({ member, look }: { member: Member; look?: 'card' }) {
  const { id, name, bio, photo, followers = 0 } = member;
  const count = useFollowers(id, followers);
  return (
    <EntityItem
      look={look}
      picture={<Face name={name} author={{ profileImage: photo }} size={look ? 72 : 48} />}
      title={name}
      count={localize('community.followers', { count })}
      text={bio}
      onPress={() => openMember(id)}
      action={<MemberFollowButton id={id} name={name} />}
    />
  );
}
