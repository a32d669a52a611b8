import type { UserId } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { userSelector } from '@/foundation/app/selectors';
import { useMark } from '@/foundation/store/marks';
import { ask, useAsked, useChange } from '@/foundation/store/operations';
import { GET_COMMUNITY_POST_GETMYFEED } from './documents';
import {
  COMMUNITY_GROUP_FOLLOW,
  COMMUNITY_GROUP_UNFOLLOW,
  COMMUNITY_MEMBER_FOLLOW,
  COMMUNITY_MEMBER_UNFOLLOW,
  GET_COMMUNITY_MEMBER_MYFOLLOWING,
  GET_COMMUNITY_MEMBER_STATS,
  GET_COMMUNITY_MY_GROUPS,
} from './memberDocuments';
import { counted } from './posts/records';
import type { Group } from './types';

const ALL = { page: 1, size: 500 };
/** Every button of a list looks here: only what was changed elsewhere is asked for sooner. */
const GOOD_FOR = 60_000;

export function useMyGroupList() {
  const { data, ...query } = useAsked(GET_COMMUNITY_MY_GROUPS, ALL, { marks: 'joined', goodFor: GOOD_FOR });
  return { groups: data?.community_group_myGroups.results, ...query };
}

/** Whether the reader is in a group, to be changed at once, and how many are with them. */
export function useJoining({ id: groupId, isJoined: wasJoined, stats }: Pick<Group, 'id' | 'isJoined' | 'stats'>) {
  const { groups } = useMyGroupList();
  const change = useChange(GET_COMMUNITY_MY_GROUPS, GET_COMMUNITY_POST_GETMYFEED);
  const known = groups ? groups.some((one) => one.groupId === groupId) : wasJoined;
  const [isJoined, join] = useMark(`joined ${groupId}`, known, (wanted) =>
    change(ask(wanted ? COMMUNITY_GROUP_FOLLOW : COMMUNITY_GROUP_UNFOLLOW, { groupId })),
  );
  return { isJoined, toggle: () => join(!isJoined), count: counted(stats.followerCount, wasJoined, isJoined) };
}

/** How many follow a member, of whom a list knew so many. */
export function useFollowers(userId: UserId, listed: number) {
  const { isFollowed, isKnown } = useFollowing(userId);
  const [then, setThen] = useState<{ listed: number; wasFollowed: boolean }>();
  if (isKnown && then?.listed !== listed) setThen({ listed, wasFollowed: isFollowed });
  return then ? counted(listed, then.wasFollowed, isFollowed) : listed;
}

export function useFollowing(userId: UserId) {
  const { id: me } = useSelector(userSelector);
  const mine = { ...ALL, userId: me };
  const { data } = useAsked(GET_COMMUNITY_MEMBER_MYFOLLOWING, mine, { marks: 'followed', goodFor: GOOD_FOR });
  const change = useChange(GET_COMMUNITY_MEMBER_MYFOLLOWING, GET_COMMUNITY_MEMBER_STATS, GET_COMMUNITY_POST_GETMYFEED);
  const known = !!data?.community_member_getFollowing.results.some(({ followingId }) => followingId === userId);
  const [isFollowed, follow] = useMark(`followed ${userId}`, known, (wanted) =>
    change(ask(wanted ? COMMUNITY_MEMBER_FOLLOW : COMMUNITY_MEMBER_UNFOLLOW, { userId })),
  );
  return { isFollowed, isKnown: !!data, toggle: () => follow(!isFollowed), isMe: userId === me };
}
