import type { Upload } from '@contract/files';
import type { UserId } from '@contract/types';
import { navigate } from '@/foundation/navigation';
import type { Author, Block, Follow, GroupMember, MemberProfile, RecommendedMember } from './types';

/** A member as lists show them, wherever they come from. */
export interface Member {
  /** Below 0 it is the author of an anonymous post. */
  id: number;
  name: string;
  bio?: string | null;
  photo?: Partial<Upload> | null;
  followers?: number;
}

const memberOf = (id: UserId, { displayName, bio, profileImage }: Author, followers?: number): Member => ({
  id,
  name: displayName,
  bio,
  photo: profileImage,
  followers,
});

export const ofGroupMember = ({ memberId, member, stats }: GroupMember) =>
  memberOf(memberId, member, stats.followerCount);
export const ofBlock = ({ blockedUserId, blockedUser }: Block) => memberOf(blockedUserId, blockedUser);

type Counts = { following_id?: UserId; follower_id?: UserId; count: number }[];
export function ofFollow({ followingId, following, followerId, follower }: Follow, counts: Counts) {
  const id = (followingId ?? followerId)!;
  const row = counts.find((one) => (one.following_id ?? one.follower_id) === id);
  return memberOf(id, (following ?? follower)!, row?.count ?? 0);
}

type Flat = Pick<RecommendedMember, 'id' | 'display_name' | 'bio' | 'original'> & { thumbnail_medium?: string | null };
const ofFlat = ({ id, display_name, bio, original, thumbnail_medium }: Flat, followers: number): Member => ({
  id,
  name: display_name,
  bio,
  photo: original ? { original, thumbnailMedium: thumbnail_medium ?? undefined } : undefined,
  followers,
});
export const ofRecommended = (member: RecommendedMember) => ofFlat(member, member.stats_follower_count);
export const ofProfile = (member: MemberProfile) => ofFlat(member, member.follower_count);

/** Their page. An address holds texts alone. */
export const openMember = (id: UserId) => navigate('user_profile', { userId: String(id) });
