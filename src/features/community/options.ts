import { COMMUNITY_REACTION } from '@contract/codes';

/** Tabs and views of the community's lists. Titles are keys of texts. */
export const FilterOptions = [
  { id: 'forYou', title: 'community.forYou' },
  { id: 'trending', title: 'community.trending' },
  { id: 'favourites', title: 'community.favourites' },
  { id: 'recent', title: 'community.recent' },
] as const;
export const FeedSearchFilterOptions = [
  { id: 'trending', title: 'community.trending' },
  { id: 'recent', title: 'community.recent' },
] as const;
export const GrpouMemberFilterOptions = [
  { id: 'groups', title: 'community.groups' },
  { id: 'members', title: 'community.profileMembers' },
] as const;
export const ProfileOptions = [
  { id: 'posts', title: 'community.profilePosts' },
  { id: 'comments', title: 'community.commentsC' },
] as const;
export const MYProfileOptions = [
  ...ProfileOptions,
  { id: 'favourites', title: 'community.favourites' },
  { id: 'groups', title: 'community.myGroup' },
  { id: 'blocked', title: 'community.blockUsers' },
  { id: 'reported', title: 'community.reportedPosts' },
] as const;
export const TopicsOptions = [
  { id: 'trending', title: 'community.trending' },
  { id: 'latest', title: 'community.latest' },
  { id: 'contributors', title: 'community.topContributors' },
] as const;

/** In the order of the picker. Each is also the name of its picture. */
export const ReactionOptions = Object.values(COMMUNITY_REACTION);
