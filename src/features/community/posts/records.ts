import type { CommunityReaction } from '@contract/codes';
import type { Id, UserId } from '@contract/types';
import type { Comment, CommentPage, Post, PostPage, Reaction } from '../types';

/** A post with all that its card shows, the reader's own part in it included. */
export interface ShownPost extends Post {
  /** What the reader has given it, if anything. */
  reaction?: CommunityReaction;
  isFavourite: boolean;
  /** The answers that the reader has chosen. */
  vote: string[];
  /** How often each answer was chosen, in their order. */
  votes: number[];
  topComment?: ShownComment;
}
export interface ShownComment extends Comment {
  isLiked: boolean;
  isLikedByAuthor: boolean;
  /** The first of them. */
  replies: ShownComment[];
  replyCount: number;
}

const reactionTo = (reactions: Reaction[], of: 'postId' | 'commentId', id: Id, userId: UserId) =>
  reactions.find((one) => one[of] === id && one.createdById === userId)?.reaction;

/** What changes as soon as it is pressed, and shows in several lists. */
export const pressedOf = ({ id, reaction, isFavourite, vote, votes, stats }: ShownPost) => ({
  id,
  reaction,
  isFavourite,
  vote,
  votes,
  stats,
});
export const likedOf = ({ id, isLiked, stats }: ShownComment) => ({ id, isLiked, stats });

type TopComments = 'topComments' | 'topCommentsReactions';

/** Each post takes what the page says of it, so that a card is drawn anew for news of its own alone. */
export function postsOf(
  { topComments = [], topCommentsReactions = [], ...page }: Omit<PostPage, TopComments> & Partial<PostPage>,
  userId: UserId,
): ShownPost[] {
  return page.results.map((post) => {
    const { id, poll, topCommentId, createdById } = post;
    const topComment = topComments.find((comment) => comment.id === topCommentId);
    const votesFor = (option: string) =>
      page.pollVoteCount.find((row) => row.poll_id === poll?.id && row.option === option)?.count ?? 0;
    return {
      ...post,
      reaction: reactionTo(page.myReactions, 'postId', id, userId),
      isFavourite: page.favourites.some((row) => row.a_post_id === id),
      vote: page.myVotes.find((row) => row.pollId === poll?.id)?.options ?? [],
      votes: poll?.options.map(votesFor) ?? [],
      topComment: topComment && shownComment(topComment, topCommentsReactions, userId, createdById),
    };
  });
}

const shownComment = (comment: Comment, reactions: Reaction[], userId: UserId, authorId: UserId): ShownComment => ({
  ...comment,
  isLiked: !!reactionTo(reactions, 'commentId', comment.id, userId),
  isLikedByAuthor: !!reactionTo(reactions, 'commentId', comment.id, authorId),
  replies: [],
  replyCount: 0,
});

export function commentsOf(page: CommentPage, userId: UserId, authorId: UserId): ShownComment[] {
  const shown = (comment: Comment) => shownComment(comment, page.myReactions, userId, authorId);
  return page.results.map((comment) => ({
    ...shown(comment),
    replies: page.comments.filter((reply) => reply.commentId === comment.id).map(shown),
    replyCount: page.commentCounts.find((row) => row.comment_id === comment.id)?.count ?? 0,
  }));
}

/** The reader's own choice in place of the one that the count holds already. */
export const counted = (count: number, held: boolean, wanted: boolean) =>
  Math.max(0, count - Number(held) + Number(wanted));

/** How a poll stands once the reader has chosen these answers. */
export function resultsOf(
  { poll, vote, votes }: Pick<ShownPost, 'poll' | 'vote' | 'votes'>,
  chosen: readonly string[],
) {
  const options = (poll?.options ?? []).map((text, at) => ({
    text,
    isMine: chosen.includes(text),
    count: counted(votes[at] ?? 0, vote.includes(text), chosen.includes(text)),
  }));
  const total = options.reduce((sum, { count }) => sum + count, 0);
  return {
    total,
    options: options.map((one) => ({ ...one, percent: total && Math.floor((100 * one.count) / total) })),
  };
}
