import type { Id, UserId } from '@contract/types';
import { gql, type Operation } from '@/foundation/graphql';
import { AUTHOR, IMAGE, PAGINATION } from './documents';
import type {
  Block,
  Follow,
  Group,
  GroupDetails,
  GroupMember,
  Listed,
  MemberProfile,
  Membership,
  RecommendedMember,
} from './types';

type Paged = { page: number; size: number };

// Groups

const COMMUNITY_GROUP = `
  fragment CommunityGroupFields on CommunityGroupEntity {
    id name description isAnonymousPostAllowed isJoined
    image ${IMAGE}
    categories { id name }
    stats { followerCount }
  }
`;

interface GroupSearch extends Paged {
  sortBy?: 'id';
  sortOrder?: 1;
  autoComplete?: true;
  name?: string;
}
export const GET_ALL_COMMUNITY_GROUPS: Operation<
  { community_group_search: Listed<Group> },
  { searchDTO: GroupSearch }
> = gql`
  query Community_group_search($searchDTO: GroupSearchDTO!) {
    community_group_search(searchDTO: $searchDTO) {
      results { ...CommunityGroupFields }
      ${PAGINATION}
    }
  }
  ${COMMUNITY_GROUP}
`;
export const GET_ALL_POPULAR_GROUPS: Operation<{ community_group_getPopular: Pick<Listed<Group>, 'results'> }> = gql`
  query Community_group_getPopular {
    community_group_getPopular { results { ...CommunityGroupFields } }
  }
  ${COMMUNITY_GROUP}
`;
export const GET_ALL_RECOMMENDED_GROUPS: Operation<{ community_group_getRecommeneded: Group[] }> = gql`
  query community_group_getRecommeneded {
    community_group_getRecommeneded { ...CommunityGroupFields }
  }
  ${COMMUNITY_GROUP}
`;
export const GET_COMMUNITY_MY_GROUPS: Operation<{ community_group_myGroups: Listed<Membership> }, Paged> = gql`
  query Community_group_myGroups($page: Float!, $size: Float!) {
    community_group_myGroups(page: $page, size: $size) {
      results { id groupId group { ...CommunityGroupFields } }
      ${PAGINATION}
    }
  }
  ${COMMUNITY_GROUP}
`;
export const GET_GROUPS_DETAIL_BYID: Operation<{ community_group_getById: GroupDetails | null }, { groupId: Id }> = gql`
  query Community_group_getById($groupId: String!) {
    community_group_getById(groupId: $groupId) {
      ...CommunityGroupFields
      rules
      stats { postCount reactionCount }
    }
  }
  ${COMMUNITY_GROUP}
`;

// Members

const COMMUNITY_GROUP_MEMBER = `
  fragment CommunityGroupMemberFields on CommunityGroupMemberEntity {
    id memberId
    member ${AUTHOR}
    stats { followerCount }
  }
`;
const MEMBER_PAGE = `{ results { ...CommunityGroupMemberFields } ${PAGINATION} }`;

/** Its name has no "_", and with it an address of its own. */
type Contributors<Variables> = Operation<{ community_member_getTopContributors: Listed<GroupMember> }, Variables>;
export const GET_ALL_TOP_CONTRIBUTORS: Contributors<Paged> = gql`
  query communityMemberGetTopContributors($page: Float!, $size: Float!) {
    community_member_getTopContributors(page: $page, size: $size) ${MEMBER_PAGE}
  }
  ${COMMUNITY_GROUP_MEMBER}
`;
export const GET_ALL_TOP_CONTRIBUTORS_BY_GROUPID: Contributors<Paged & { groupId: Id }> = gql`
  query communityMemberGetTopContributors($page: Float!, $size: Float!, $groupId: String!) {
    community_member_getTopContributors(page: $page, size: $size, groupId: $groupId) ${MEMBER_PAGE}
  }
  ${COMMUNITY_GROUP_MEMBER}
`;
export const GET_COMMUNITY_MEMBER_BY_GROUPID: Operation<
  { community_member_getByGroupId: Listed<GroupMember> },
  Paged & { groupId: Id }
> = gql`
  query Community_member_getByGroupId($page: Float!, $size: Float!, $groupId: String!) {
    community_member_getByGroupId(page: $page, size: $size, groupId: $groupId) ${MEMBER_PAGE}
  }
  ${COMMUNITY_GROUP_MEMBER}
`;
export const GET_COMMUNITY_MEMBER_SEARCH: Operation<
  { community_member_search: Listed<GroupMember> },
  { searchDTO: Paged & { autoComplete: true; name?: string } }
> = gql`
  query Community_member_search($searchDTO: GroupMemberSearchDTO!) {
    community_member_search(searchDTO: $searchDTO) ${MEMBER_PAGE}
  }
  ${COMMUNITY_GROUP_MEMBER}
`;
export const GET_COMMUNITY_MEMBER_RECOMMENEDED: Operation<{
  community_member_getRecommeneded: RecommendedMember[];
}> = gql`
  query Community_member_getRecommeneded { community_member_getRecommeneded }
`;
export const GET_COMMUNITY_MYMEMBER_STATS: Operation<{ community_member_getStats: MemberProfile }> = gql`
  query Community_member_getStats { community_member_getStats }
`;
export const GET_COMMUNITY_MEMBER_STATS: Operation<
  { community_member_getStats: MemberProfile | null },
  { userId: UserId }
> = gql`
  query Community_member_getStats($userId: Float!) { community_member_getStats(userId: $userId) }
`;

type FollowPage = Listed<Follow> & { counts: { following_id?: UserId; follower_id?: UserId; count: number }[] };
type OfMember = Paged & { userId: UserId };
export const GET_COMMUNITY_MEMBER_FOLLOWING: Operation<{ community_member_getFollowing: FollowPage }, OfMember> = gql`
  query Community_member_getFollowing($page: Float!, $size: Float!, $userId: Float!) {
    community_member_getFollowing(page: $page, size: $size, userId: $userId) {
      results { id followingId following ${AUTHOR} }
      counts
      ${PAGINATION}
    }
  }
`;
export const GET_COMMUNITY_MEMBER_FOLLOWERS: Operation<{ community_member_getFollowers: FollowPage }, OfMember> = gql`
  query Community_member_getFollowers($page: Float!, $size: Float!, $userId: Float!) {
    community_member_getFollowers(page: $page, size: $size, userId: $userId) {
      results { id followerId follower ${AUTHOR} }
      counts
      ${PAGINATION}
    }
  }
`;
/** Only whom the user follows, for the buttons. */
export const GET_COMMUNITY_MEMBER_MYFOLLOWING: Operation<
  { community_member_getFollowing: Listed<{ id: Id; followingId: UserId }> },
  OfMember
> = gql`
  query Community_member_myFollowing($page: Float!, $size: Float!, $userId: Float!) {
    community_member_getFollowing(page: $page, size: $size, userId: $userId) {
      results { id followingId }
      ${PAGINATION}
    }
  }
`;
export const GET_COMMUNITY_MEMBER_BLOCKEDUSER: Operation<{ community_member_getBlockedUsers: Listed<Block> }, Paged> =
  gql`
  query Community_member_getBlockedUsers($page: Float!, $size: Float!) {
    community_member_getBlockedUsers(page: $page, size: $size) {
      results { id blockedUserId blockedUser ${AUTHOR} }
      ${PAGINATION}
    }
  }
`;

// Changes

type Change<Variables> = Operation<Record<string, unknown>, Variables>;

export const COMMUNITY_GROUP_FOLLOW: Change<{ groupId: Id }> = gql`
  mutation Community_group_follow($groupId: String!) { community_group_follow(groupId: $groupId) }
`;
export const COMMUNITY_GROUP_UNFOLLOW: Change<{ groupId: Id }> = gql`
  mutation Community_group_unfollow($groupId: String!) { community_group_unfollow(groupId: $groupId) }
`;
export const COMMUNITY_MEMBER_FOLLOW: Change<{ userId: UserId }> = gql`
  mutation Community_member_follow($userId: Float!) { community_member_follow(userId: $userId) }
`;
export const COMMUNITY_MEMBER_UNFOLLOW: Change<{ userId: UserId }> = gql`
  mutation Community_member_unfollow($userId: Float!) { community_member_unfollow(userId: $userId) }
`;
export const COMMUNITY_MEMBER_BLOCKUSER: Change<{ blockedUserId: number; comments: string }> = gql`
  mutation Community_member_blockUser($blockedUserId: Float!, $comments: String) {
    community_member_blockUser(blockedUserId: $blockedUserId, comments: $comments)
  }
`;
export const COMMUNITY_MEMBER_UN_BLOCKUSER: Change<{ blockedUserId: number }> = gql`
  mutation Community_member_unblockUser($blockedUserId: Float!) {
    community_member_unblockUser(blockedUserId: $blockedUserId)
  }
`;
