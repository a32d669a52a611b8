import type { CommunityReaction } from '@contract/codes';
import type { Id, UserId } from '@contract/types';
import { gql, type Operation } from '@/foundation/graphql';
import type {
  Comment,
  CommentPage,
  CommentSearch,
  CommentToSend,
  MemberComment,
  PostDetails,
  PostPage,
  PostSearch,
  PostToSend,
  Reaction,
} from './types';

export const IMAGE = `{
  id type original thumbnailSmall thumbnailMedium thumbnailLarge averageColor width height
}`;
export const AUTHOR = `{ displayName bio profileImage ${IMAGE} }`;
export const PAGINATION = 'pagination { totalCount currentPage size }';
const STATS = 'stats { viewCount commentCount reactionCount }';
const COMMENT = `{
  id postId commentId createdById createdDate updatedDate deleted content
  media ${IMAGE} stats { reactionCount } createdBy ${AUTHOR}
}`;

const COMMUNITY_POST = `
  fragment CommunityPostFields on PostEntity {
    id createdById createdDate updatedDate groupId title content isAnonymous topCommentId
    tags { name }
    group { id name rules }
    media ${IMAGE}
    poll { id options allowMultiple endDate }
    ${STATS}
    createdBy ${AUTHOR}
  }
`;

/** The caller's own marks and votes, and how all have voted. */
const ABOUT_POSTS = `
  myVotes { id postId pollId options }
  myReactions { createdById postId reaction }
  pollVoteCount favourites`;
const POSTS = `
  results { ...CommunityPostFields }
  ${ABOUT_POSTS}
  topComments ${COMMENT}
  topCommentsReactions { createdById postId commentId reaction }`;

type Paged = { page: number; size: number; seen?: Id[] };

export const GET_COMMUNITY_POST_GETMYFEED: Operation<{ community_post_getMyFeed: PostPage }, Paged> = gql`
  query Community_post_getMyFeed($page: Float!, $size: Float!, $seen: [String!]) {
    community_post_getMyFeed(page: $page, size: $size, seen: $seen) { ${POSTS} }
  }
  ${COMMUNITY_POST}
`;
export const GET_COMMUNITY_POST_SEARCH: Operation<{ community_post_search: PostPage }, { searchDTO: PostSearch }> = gql`
  query Community_post_search($searchDTO: PostSearchDTO!) {
    community_post_search(searchDTO: $searchDTO) { ${POSTS} ${PAGINATION} }
  }
  ${COMMUNITY_POST}
`;
export const GET_COMMUNITY_POST_REPORTED: Operation<
  { community_post_get_reported: PostPage },
  Omit<Paged, 'size'>
> = gql`
  query Community_post_get_reported($page: Float!, $seen: [String!]) {
    community_post_get_reported(page: $page, seen: $seen) { ${POSTS} }
  }
  ${COMMUNITY_POST}
`;
export const GET_COMMUNITY_POST_GET_FAVOURITES: Operation<
  { community_post_getFavourites: PostPage },
  Paged & { createdById: UserId }
> = gql`
  query Community_post_getFavourites($page: Float!, $size: Float!, $createdById: Float!, $seen: [String!]) {
    community_post_getFavourites(page: $page, size: $size, createdById: $createdById, seen: $seen) { ${POSTS} }
  }
  ${COMMUNITY_POST}
`;
/** The post is the only result; none where it is gone. */
export const GET_COMMUNITY_POST_DETAILS: Operation<{ community_post_getById: PostDetails }, { postId: Id }> = gql`
  query Community_post_getById($postId: String!) {
    community_post_getById(postId: $postId) {
      results { ...CommunityPostFields }
      ${ABOUT_POSTS}
      userStats reactionSummary
      ${PAGINATION}
    }
  }
  ${COMMUNITY_POST}
`;
export const GET_COMMUNITY_POST_COMMENT_SEARCH: Operation<
  { community_post_comment_search: CommentPage },
  { searchDTO: CommentSearch }
> = gql`
  query Community_post_comment_search($searchDTO: PostCommentSearchDTO!) {
    community_post_comment_search(searchDTO: $searchDTO) {
      results ${COMMENT}
      comments ${COMMENT}
      commentCounts
      myReactions { createdById commentId reaction }
      ${PAGINATION}
    }
  }
`;
export const GET_COMMUNITY_POST_COMMENT_SEARCH_BYUSER: Operation<
  {
    community_post_comment_search: Pick<CommentPage, 'pagination'> & {
      results: MemberComment[];
      myReactions: Reaction[];
    };
  },
  { searchDTO: CommentSearch }
> = gql`
  query Community_post_comment_search($searchDTO: PostCommentSearchDTO!) {
    community_post_comment_search(searchDTO: $searchDTO) {
      results {
        id postId commentId createdById createdDate updatedDate deleted content
        media ${IMAGE} stats { reactionCount } createdBy ${AUTHOR}
        post { id title content createdDate createdById isAnonymous createdBy ${AUTHOR} group { id name rules } }
      }
      myReactions { createdById commentId reaction }
      ${PAGINATION}
    }
  }
`;
export const GET_COMMUNITY_REPORT_REASONS: Operation<{ community_post_get_report_reasons: string[] }> = gql`
  query Community_post_get_report_reasons {
    community_post_get_report_reasons
  }
`;

// Changes. What they answer says only that they are done.

type Change<Variables> = Operation<Record<string, unknown>, Variables>;
type Written<Field extends string, Variables> = Operation<Record<Field, Pick<Comment, 'id'>>, Variables>;
type ToPost = { postId: Id };
type ToComment = { commentId: Id };

export const COMMUNITY_ADD_POST: Written<'community_post_add', { createDTO: PostToSend }> = gql`
  mutation Community_post_add($createDTO: PostCreateDTO!) {
    community_post_add(createDTO: $createDTO) { id }
  }
`;
export const COMMUNITY_POST_UPDATE: Written<'community_post_update', ToPost & { createDTO: PostToSend }> = gql`
  mutation Community_post_update($postId: String!, $createDTO: PostCreateDTO!) {
    community_post_update(postId: $postId, createDTO: $createDTO) { id }
  }
`;
export const COMMUNITY_POST_COMMENT_ADD: Written<'community_post_comment_add', { createDTO: CommentToSend }> = gql`
  mutation Community_post_comment_add($createDTO: PostCommentCreateDTO!) {
    community_post_comment_add(createDTO: $createDTO) { id }
  }
`;
export const COMMUNITY_POST_COMMENT_UPDATE: Written<
  'community_post_comment_update',
  ToComment & { createDTO: CommentToSend }
> = gql`
  mutation Community_post_comment_update($commentId: String!, $createDTO: PostCommentCreateDTO!) {
    community_post_comment_update(commentId: $commentId, createDTO: $createDTO) { id }
  }
`;
export const COMMUNITY_POST_VIEW: Change<ToPost> = gql`
  mutation Community_post_view($postId: String!) { community_post_view(postId: $postId) }
`;
export const COMMUNITY_POST_ADD_REACTION: Change<ToPost & { reaction: CommunityReaction }> = gql`
  mutation Community_post_addReaction($postId: String!, $reaction: String!) {
    community_post_addReaction(postId: $postId, reaction: $reaction)
  }
`;
export const COMMUNITY_POST_REMOVE_REACTION: Change<ToPost> = gql`
  mutation Community_post_removeReaction($postId: String!) { community_post_removeReaction(postId: $postId) }
`;
export const COMMUNITY_POST_POLL_VOTE: Change<{ pollId: Id; options: string[] }> = gql`
  mutation Community_post_poll_vote($pollId: String!, $options: [String!]!) {
    community_post_poll_vote(pollId: $pollId, options: $options)
  }
`;
export const COMMENTS_ADD_REACTION: Change<ToComment & { reaction: CommunityReaction }> = gql`
  mutation Community_post_comment_addReaction($commentId: String!, $reaction: String!) {
    community_post_comment_addReaction(commentId: $commentId, reaction: $reaction)
  }
`;
export const COMMENTS_REMOVE_REACTION: Change<ToComment> = gql`
  mutation Community_post_comment_removeReaction($commentId: String!) {
    community_post_comment_removeReaction(commentId: $commentId)
  }
`;
export const COMMUNITY_POST_REMOVE: Change<ToPost> = gql`
  mutation Community_post_remove($postId: String!) { community_post_remove(postId: $postId) }
`;
export const COMMUNITY_POST_COMMENT_REMOVE: Change<ToComment> = gql`
  mutation Community_post_comment_remove($commentId: String!) { community_post_comment_remove(commentId: $commentId) }
`;
export const COMMUNITY_POST_MARKFAVOURITE: Change<ToPost> = gql`
  mutation Community_post_markFavourite($postId: String!) { community_post_markFavourite(postId: $postId) }
`;
export const COMMUNITY_POST_UN_MARKFAVOURITE: Change<ToPost> = gql`
  mutation Community_post_unmarkFavourite($postId: String!) { community_post_unmarkFavourite(postId: $postId) }
`;
export const COMMUNITY_POST_REPORT: Change<ToPost & { details: { reason: string; comments: string } }> = gql`
  mutation Community_post_report($postId: String!, $details: PostReportDTO!) {
    community_post_report(postId: $postId, details: $details)
  }
`;
