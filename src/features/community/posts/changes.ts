import { COMMUNITY_REACTION, type CommunityReaction } from '@contract/codes';
import type { Id } from '@contract/types';
import { useDispatch } from 'react-redux';
import { useMark } from '@/foundation/store/marks';
import { ask, graphqlOutdated } from '@/foundation/store/operations';
import { refusalMessage } from '@/foundation/store/outcome';
import {
  COMMENTS_ADD_REACTION,
  COMMENTS_REMOVE_REACTION,
  COMMUNITY_POST_ADD_REACTION,
  COMMUNITY_POST_MARKFAVOURITE,
  COMMUNITY_POST_POLL_VOTE,
  COMMUNITY_POST_REMOVE_REACTION,
  COMMUNITY_POST_UN_MARKFAVOURITE,
  GET_COMMUNITY_POST_GET_FAVOURITES,
} from '../documents';
import { counted, resultsOf, type ShownComment, type ShownPost } from './records';

/** The reader's reaction to a post, and how many there are with it. */
export function usePostReaction({ id: postId, reaction: known, stats }: ShownPost) {
  const [reaction, react] = useMark<CommunityReaction | undefined>(`like ${postId}`, known, (wanted) =>
    wanted
      ? ask(COMMUNITY_POST_ADD_REACTION, { postId, reaction: wanted })
      : ask(COMMUNITY_POST_REMOVE_REACTION, { postId }),
  );
  return { reaction, react, count: counted(stats.reactionCount, !!known, !!reaction) };
}

export function useCommentLike({ id: commentId, isLiked: known, stats }: ShownComment) {
  const [isLiked, like] = useMark(`like ${commentId}`, known, (wanted) =>
    wanted
      ? ask(COMMENTS_ADD_REACTION, { commentId, reaction: COMMUNITY_REACTION.LIKE })
      : ask(COMMENTS_REMOVE_REACTION, { commentId }),
  );
  return { isLiked, toggle: () => like(!isLiked), count: counted(stats?.reactionCount ?? 0, known, isLiked) };
}

export function useFavourite(postId: Id, known: boolean) {
  const dispatch = useDispatch();
  const [isFavourite, mark] = useMark(`favourite ${postId}`, known, async (wanted) => {
    const outcome = await ask(wanted ? COMMUNITY_POST_MARKFAVOURITE : COMMUNITY_POST_UN_MARKFAVOURITE, { postId });
    // One taken back stays in an open list until that is opened anew: the finger may have slipped.
    if (outcome.ok && wanted) dispatch(graphqlOutdated(GET_COMMUNITY_POST_GET_FAVOURITES));
    return outcome;
  });
  return [isFavourite, () => mark(!isFavourite)] as const;
}

/** A poll as it stands with the reader's own choice, even before the server has heard of it. */
export function useVote(post: ShownPost) {
  const dispatch = useDispatch();
  const pollId = post.poll!.id;
  const [chosen, vote] = useMark<string[]>(`vote ${pollId}`, post.vote, async (options) => {
    const outcome = await ask(COMMUNITY_POST_POLL_VOTE, { pollId, options });
    // Its author has changed the answers, or taken the post back.
    if (!outcome.ok && refusalMessage(outcome.error)) dispatch(graphqlOutdated());
    return outcome;
  });
  return { ...resultsOf(post, chosen), chosen, vote };
}
