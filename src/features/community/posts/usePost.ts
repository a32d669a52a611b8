import type { Id, Pagination, UserId } from '@contract/types';
import { useDispatch, useSelector } from 'react-redux';
import { userSelector } from '@/foundation/app/selectors';
import { PAGE_SIZE } from '@/foundation/config';
import { marksBefore } from '@/foundation/store/marks';
import { ask, graphqlTold, questionBy } from '@/foundation/store/operations';
import { usePagedAnswer } from '@/foundation/store/usePages';
import { useAnswer } from '@/foundation/store/useQuery';
import { GET_COMMUNITY_POST_COMMENT_SEARCH, GET_COMMUNITY_POST_DETAILS } from '../documents';
import type { PostDetails } from '../types';
import { commentsOf, likedOf, postsOf, pressedOf, type ShownComment, type ShownPost } from './records';

interface OpenPost extends Pick<PostDetails, 'userStats' | 'reactionSummary'> {
  /** Nothing where it is gone, or its author is blocked. */
  post?: ShownPost;
}

export function usePost(postId: Id) {
  const dispatch = useDispatch();
  const { id: userId } = useSelector(userSelector);
  return useAnswer<OpenPost>(questionBy(GET_COMMUNITY_POST_DETAILS, { postId }), async () => {
    const forget = marksBefore();
    const outcome = await ask(GET_COMMUNITY_POST_DETAILS, { postId });
    if (!outcome.ok) return outcome;
    const { userStats, reactionSummary, ...page } = outcome.data.community_post_getById;
    const [post] = postsOf(page, userId);
    forget([postId, ...(post?.poll ? [post.poll.id] : [])]);
    if (post) dispatch(graphqlTold([pressedOf(post)]));
    return { ok: true, data: { post, userStats, reactionSummary } };
  });
}

export const ORDERS = {
  popular: { isTrending: true, sortOrder: 1 },
  descending: { isTrending: false, sortOrder: 1 },
  ascending: { isTrending: false, sortOrder: 0 },
} as const;
export type Order = keyof typeof ORDERS;

interface CommentsOf {
  /** Of a post, or the replies to one of its comments. */
  of: { postId: Id } | { commentId: Id };
  order: Order;
  /** Of the post. */
  authorId: UserId;
}

export function useComments({ of, order, authorId }: CommentsOf) {
  const dispatch = useDispatch();
  const { id: userId } = useSelector(userSelector);
  const search = { ...of, ...ORDERS[order], sortBy: 'updatedDate' } as const;
  return usePagedAnswer<{ results: ShownComment[]; pagination: Pagination }>(
    questionBy(GET_COMMUNITY_POST_COMMENT_SEARCH, { ...search, authorId }),
    async ({ page = 1, size = PAGE_SIZE }, _last, held) => {
      const forget = marksBefore();
      const seen = held?.map(({ id }) => id);
      const outcome = await ask(GET_COMMUNITY_POST_COMMENT_SEARCH, { searchDTO: { ...search, page, size, seen } });
      if (!outcome.ok) return outcome;
      const found = outcome.data.community_post_comment_search;
      forget([...found.results, ...(found.comments ?? [])].map(({ id }) => id));
      const results = commentsOf(found, userId, authorId);
      dispatch(graphqlTold(results.flatMap((comment) => [comment, ...comment.replies]).map(likedOf)));
      return { ok: true, data: { results, pagination: found.pagination } };
    },
    PAGE_SIZE,
  );
}
