import type { Id } from '@contract/types';
import { screen } from '@/components/screen';
import type { ShownComment } from './posts/records';
import type { Writable } from './posts/useMyGroups';
import type { Post } from './types';

export const screens = {
  Post_details: screen<{ postId: Id }>(() => import('./posts/PostDetailsScreen'), ['postId']),
  comment_list: screen<{ postId: Id; post?: Post; comment?: ShownComment }>(
    () => import('./posts/RepliesScreen'),
    ['postId'],
  ),
  New_post: screen<{ postItem?: Post; groupItem?: Writable }>(() => import('./posts/NewPostScreen')),
  SearchPost: screen(() => import('./posts/SearchPostScreen')),
};
