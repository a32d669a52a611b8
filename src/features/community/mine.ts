import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import type { UserId } from '@contract/types';
import { useDispatch, useSelector } from 'react-redux';
import { userSelector } from '@/foundation/app/selectors';
import { ask, graphqlOutdated, questionBy } from '@/foundation/store/asked';
import type { Outcome } from '@/foundation/store/outcome';
import { useAnswer } from '@/foundation/store/useQuery';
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
import { marksBefore, useMark } from './posts/marks';
import { counted } from './posts/records';
import type { Group } from './types';

const ALL = { page: 1, size: 500 };
/** Every button of a list looks here: only what was changed elsewhere is asked for sooner. */
const GOOD_FOR = 60_000;

/** A whole list of the reader's own. What was pressed before it was asked for is in it. */
function useOwn<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  kind: 'joined' | 'followed',
) {
  async function load() {
    const forget = marksBefore();
    const outcome = await ask(document, variables);
    if (outcome.ok) forget([kind]);
    return outcome;
  }
  return useAnswer<Data>(questionBy(document, variables), load, { goodFor: GOOD_FOR });
}

export function useMyGroupList() {
  const { data, isLoading, hasFailed, reload } = useOwn(GET_COMMUNITY_MY_GROUPS, ALL, 'joined');
  return { groups: data?.community_group_myGroups.results, isLoading, hasFailed, reload };
}

/** What follows from joining and following: the feed is another one. */
function useChange(...answers: TypedDocumentNode<any, any>[]) {
  const dispatch = useDispatch();
  return async (change: Promise<Outcome>) => {
    const outcome = await change;
    if (outcome.ok) dispatch(graphqlOutdated(...answers, GET_COMMUNITY_POST_GETMYFEED));
    return outcome;
  };
}

/** Whether the reader is in a group, to be changed at once, and how many are with them. */
export function useJoining({ id: groupId, isJoined: wasJoined, stats }: Pick<Group, 'id' | 'isJoined' | 'stats'>) {
  const { groups } = useMyGroupList();
  const change = useChange(GET_COMMUNITY_MY_GROUPS);
  const known = groups ? groups.some((one) => one.groupId === groupId) : wasJoined;
  const [isJoined, join] = useMark(`joined ${groupId}`, known, (wanted) =>
    change(ask(wanted ? COMMUNITY_GROUP_FOLLOW : COMMUNITY_GROUP_UNFOLLOW, { groupId })),
  );
  return { isJoined, toggle: () => join(!isJoined), count: counted(stats.followerCount, wasJoined, isJoined) };
}

export function useFollowing(userId: UserId) {
  const { id: me } = useSelector(userSelector);
  const { data } = useOwn(GET_COMMUNITY_MEMBER_MYFOLLOWING, { ...ALL, userId: me }, 'followed');
  const change = useChange(GET_COMMUNITY_MEMBER_MYFOLLOWING, GET_COMMUNITY_MEMBER_STATS);
  const known = !!data?.community_member_getFollowing.results.some(({ followingId }) => followingId === userId);
  const [isFollowed, follow] = useMark(`followed ${userId}`, known, (wanted) =>
    change(ask(wanted ? COMMUNITY_MEMBER_FOLLOW : COMMUNITY_MEMBER_UNFOLLOW, { userId })),
  );
  return { isFollowed, toggle: () => follow(!isFollowed), isMe: userId === me };
}
