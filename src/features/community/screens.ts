import type { Id } from '@contract/types';
import { screen } from '@/components/screen';
import type { Commenting } from './posts/CommentComposer';
import type { ShownComment } from './posts/records';
import type { Writable } from './posts/useMyGroups';
import type { Post } from './types';

export const screens = {
  Community: screen(() => import('./CommunityScreen')),
  Group_profile: screen<{ groupId: Id }>(() => import('./GroupProfileScreen'), ['groupId']),
  user_profile: screen<{ userId: Id }>(() => import('./MemberProfileScreen'), ['userId']),
  Follower_Following: screen<{ show?: 'following' | 'followers' | 'members'; of: Id }>(
    () => import('./ConnectionsScreen'),
    ['of'],
  ),
  Recommend_groups: screen<{ show?: 'recommended' | 'popular'; categoryId?: Id }>(
    () => import('./GroupListScreen'),
    ['categoryId'],
  ),
  GroupMemberSearch: screen<{ navigateFrom?: 'groupSearch' | 'memberSearch' }>(
    () => import('./GroupMemberSearchScreen'),
  ),
  Post_details: screen<{ postId: Id; goesOn?: Commenting }>(() => import('./posts/PostDetailsScreen'), ['postId']),
  comment_list: screen<{ postId: Id; post?: Post; comment?: ShownComment }>(
    () => import('./posts/RepliesScreen'),
    ['postId'],
  ),
  New_post: screen<{ postItem?: Post; groupItem?: Writable }>(() => import('./posts/NewPostScreen')),
  SearchPost: screen(() => import('./posts/SearchPostScreen')),
};
