import type { CommunityReaction } from '@contract/codes';
import type { FileId, Id, Iso, Pagination, UserId } from '@contract/types';

export interface Media {
  id: FileId;
  type: string;
  original: string;
  thumbnailSmall?: string;
  thumbnailMedium?: string;
  thumbnailLarge?: string;
  averageColor?: string;
  width?: number;
  height?: number;
}

// Posts

/** Missing where a post is anonymous. */
export interface Author {
  displayName: string;
  bio?: string | null;
  profileImage?: Media | null;
}
interface Stats {
  viewCount: number;
  commentCount: number;
  reactionCount: number;
}
interface Poll {
  id: Id;
  options: string[];
  allowMultiple: boolean;
  endDate?: Iso | null;
}
export interface GroupRef {
  id: Id;
  name: string;
  /** HTML. */
  rules?: string;
}
export interface Post {
  id: Id;
  /** Below 0 it stands for nobody: the post is anonymous. Authors see their own number. */
  createdById: number;
  createdDate: Iso;
  updatedDate: Iso;
  groupId: Id;
  title: string;
  content: string;
  isAnonymous: boolean;
  topCommentId?: Id | null;
  tags?: { name: string }[] | null;
  group?: GroupRef | null;
  media: Media[];
  poll?: Poll | null;
  stats: Stats;
  createdBy?: Author | null;
}
export interface Comment {
  id: Id;
  postId: Id;
  /** What it answers. */
  commentId?: Id | null;
  /** The same as that of the post where its author answers. Missing once a comment was taken back, of which the place stays. */
  createdById?: number | null;
  createdDate: Iso;
  updatedDate: Iso;
  deleted: boolean;
  content: string;
  media?: Media | null;
  stats: Pick<Stats, 'reactionCount'>;
  createdBy?: Author | null;
}
interface Vote {
  id: Id;
  postId: Id;
  pollId: Id;
  options: string[];
}
export interface Reaction {
  createdById: UserId;
  postId?: Id | null;
  commentId?: Id | null;
  reaction: CommunityReaction;
}
/** Posts, and beside them what belongs to them. */
export interface PostPage {
  results: Post[];
  /** Only where somebody wants to know how many were found: to count them takes longer than to find the first. */
  pagination?: Pagination;
  myVotes: Vote[];
  myReactions: Reaction[];
  topComments: Comment[];
  topCommentsReactions: Reaction[];
  pollVoteCount: { poll_id: Id; option: string; count: number }[];
  favourites: { a_post_id: Id }[];
}
export interface PostDetails extends Omit<PostPage, 'topComments' | 'topCommentsReactions'> {
  /** Of the author; missing where the post is anonymous. */
  userStats?: { followerCount: number; commentCount: number; reactionCount: number } | null;
  reactionSummary: { reaction: CommunityReaction; count: number }[];
}
export interface CommentPage {
  results: Comment[];
  /** The first replies of each. */
  comments: Comment[];
  pagination: Pagination;
  myReactions: Reaction[];
  commentCounts: { comment_id: Id; count: number }[];
}
export interface MemberComment extends Comment {
  post: Pick<Post, 'id' | 'title' | 'content' | 'createdDate' | 'createdById' | 'isAnonymous' | 'createdBy' | 'group'>;
}

/** `seen`: what the reader has of the list already. The next page follows it, whatever others wrote meanwhile. */
export interface Page {
  page: number;
  size: number;
  seen?: Id[];
}
export interface PostSearch extends Page {
  sortBy: 'updatedDate' | 'viewCount' | 'id';
  /** 1 begins with the newest or most viewed. */
  sortOrder: 0 | 1;
  groupId?: Id;
  isNew?: boolean;
  isTrending?: boolean;
  createdById?: UserId;
  createdByUser?: boolean;
  name?: string;
}
export interface CommentSearch extends Page {
  sortBy: 'updatedDate' | 'id';
  sortOrder: 0 | 1;
  isTrending?: boolean;
  postId?: Id;
  commentId?: Id;
  createdById?: UserId;
}
/** What is sent a second time, because no answer came, is known by its `draftId`. */
export interface PostToSend {
  draftId?: Id;
  title: string;
  slug: string;
  content: string;
  groupId: Id;
  isAnonymous: boolean;
  /** Ids as texts. */
  media?: { id: string }[];
  poll?: { title: string; allowMultiple: boolean; options: string[]; endDate: Iso };
}
export interface CommentToSend {
  draftId?: Id;
  postId: Id;
  content: string;
  /** -1 is none. */
  mediaId: FileId;
  isReplyToComment?: true;
  commentId?: Id;
}

// Groups and members

export interface Group {
  id: Id;
  name: string;
  description?: string | null;
  isAnonymousPostAllowed?: boolean;
  isJoined: boolean;
  image?: Media | null;
  categories?: { id: Id; name: string }[];
  stats: { followerCount: number };
}
export interface GroupDetails extends Group {
  rules: string;
  stats: { followerCount: number; postCount: number; reactionCount: number };
}
/** A group that the user has joined. */
export interface Membership {
  id: Id;
  groupId: Id;
  group: Group;
}
export interface GroupMember {
  id: Id;
  memberId: UserId;
  member: Author;
  stats: { followerCount: number };
}
export interface Follow {
  id: Id;
  followingId?: UserId;
  following?: Author;
  followerId?: UserId;
  follower?: Author;
}
export interface Block {
  id: Id;
  /** Below 0 it is the author of an anonymous post. */
  blockedUserId: number;
  blockedUser: Author;
}
export interface RecommendedMember {
  id: UserId;
  display_name: string;
  bio?: string | null;
  stats_follower_count: number;
  thumbnail_medium?: string | null;
  original?: string | null;
}
export interface MemberProfile {
  id: UserId;
  display_name: string;
  bio?: string | null;
  original?: string | null;
  posts_count: number;
  following_count: number;
  follower_count: number;
  reactions_count: number;
}
export interface Listed<Row> {
  results: Row[];
  pagination: Pagination;
}
