const HEADER = `
  id: String deleted: Boolean active: Boolean createdById: Float updatedById: Float createdDate: String
  updatedDate: String notes: String approved: Boolean approvedDate: String approvedById: Float`;

/** `seen` names what the reader has of a list already: the next page follows it, whatever others wrote meanwhile. */
export const communityTypes = `
  type ContentStats { viewCount: Int commentCount: Int reactionCount: Int }
  type GroupStats { viewCount: Int postCount: Int commentCount: Int reactionCount: Int followerCount: Int }
  type MemberStats { postCount: Int commentCount: Int reactionCount: Int followerCount: Int followingCount: Int }
  type Tag { ${HEADER} name: String slug: String language: String forType: Float description: String imageId: Float }
  type GroupRef { id: String name: String rules: String }
  type Poll {
    id: String deleted: Boolean active: Boolean title: String imageId: Float options: [String] allowMultiple: Boolean
    endDate: String
  }
  type Link { link: String title: String description: String imageUrl: String }
  type PostEntity {
    ${HEADER}
    groupId: String title: String slug: String language: String content: String pollId: String isPinned: Boolean
    isAnonymous: Boolean topCommentId: String tags: [Tag] group: GroupRef media: [Media] poll: Poll
    stats: ContentStats link: Link createdBy: Author
  }
  type Vote { ${HEADER} postId: String pollId: String options: [String] }
  type Reaction { createdById: Float postId: String commentId: String reaction: String }
  type Comment {
    ${HEADER}
    postId: String isReplyToComment: Boolean commentId: String content: String mediaId: Float media: Media
    stats: ContentStats createdBy: Author post: PostEntity
  }
  type Category { id: String name: String }
  type CommunityGroupEntity {
    ${HEADER}
    name: String slug: String language: String description: String rules: String imageId: Float coverImageId: Float
    isAnonymousPostAllowed: Boolean isAnonymousCommentAllowed: Boolean isSponsored: Boolean sponsorId: Float
    isJoined: Boolean image: Media coverImage: Media categories: [Category] stats: GroupStats
  }
  type CommunityGroupMemberEntity {
    id: String deleted: Boolean active: Boolean groupId: String role: String joiningDate: String memberId: Float
    member: Author stats: MemberStats
  }
  type PostPage {
    success: Boolean results: [PostEntity] pagination: Pagination
    myVotes: [Vote] myReactions: [Reaction] topComments: [Comment] topCommentsReactions: [Reaction]
    pollVoteCount: JSON favourites: JSON userStats: JSON reactionSummary: JSON
  }
  type CommentPage {
    success: Boolean results: [Comment] comments: [Comment] pagination: Pagination myReactions: [Reaction]
    commentCounts: JSON
  }
  type GroupPage { success: Boolean results: [CommunityGroupEntity] pagination: Pagination }
  type Membership { id: String groupId: String group: CommunityGroupEntity }
  type MembershipPage { success: Boolean results: [Membership] pagination: Pagination }
  type GroupMemberPage { success: Boolean results: [CommunityGroupMemberEntity] pagination: Pagination }
  type Follow {
    id: String deleted: Boolean active: Boolean followingDate: String followingId: Float following: Author
    followerId: Float follower: Author
  }
  type FollowPage { success: Boolean results: [Follow] pagination: Pagination counts: JSON }
  type Block {
    id: String deleted: Boolean active: Boolean blockedByUserId: Float blockedOnDate: String blockedUserId: Float
    blockedUser: Author
  }
  type BlockPage { success: Boolean results: [Block] pagination: Pagination }
  type Written { id: String }

  input PostSearchDTO {
    page: Float size: Float sortBy: String sortOrder: Float groupId: String isNew: Boolean isTrending: Boolean
    createdById: Float createdByUser: Boolean name: String seen: [String!]
  }
  input PostCommentSearchDTO {
    page: Float size: Float sortBy: String sortOrder: Float isTrending: Boolean postId: String commentId: String
    createdById: Float seen: [String!]
  }
  input IdDTO { id: String }
  input PollDTO { title: String allowMultiple: Boolean options: [String!] endDate: String }
  input PostCreateDTO {
    title: String! slug: String content: String! groupId: String! isAnonymous: Boolean media: [IdDTO!] poll: PollDTO draftId: String
  }
  input PostCommentCreateDTO {
    postId: String! content: String! mediaId: Float isReplyToComment: Boolean commentId: String draftId: String
  }
  input PostReportDTO { reason: String! comments: String! }
  input GroupSearchDTO { page: Float size: Float sortBy: String sortOrder: Float autoComplete: Boolean name: String }
  input GroupMemberSearchDTO { page: Float size: Float autoComplete: Boolean name: String }

  extend type Query {
    community_post_getMyFeed(page: Float!, size: Float!, seen: [String!]): PostPage
    community_post_search(searchDTO: PostSearchDTO!): PostPage
    community_post_get_reported(page: Float!, seen: [String!]): PostPage
    community_post_getFavourites(page: Float!, size: Float!, createdById: Float!, seen: [String!]): PostPage
    community_post_getById(postId: String!): PostPage
    community_post_comment_search(searchDTO: PostCommentSearchDTO!): CommentPage
    community_post_get_report_reasons: JSON
    community_group_search(searchDTO: GroupSearchDTO!): GroupPage
    community_group_getPopular: GroupPage
    community_group_getRecommeneded: [CommunityGroupEntity]
    community_group_myGroups(page: Float!, size: Float!): MembershipPage
    community_group_getById(groupId: String!): CommunityGroupEntity
    community_member_getTopContributors(page: Float!, size: Float!, groupId: String): GroupMemberPage
    community_member_getRecommeneded: JSON
    community_member_getStats(userId: Float): JSON
    community_member_getFollowing(page: Float!, size: Float!, userId: Float!): FollowPage
    community_member_getFollowers(page: Float!, size: Float!, userId: Float!): FollowPage
    community_member_getByGroupId(page: Float!, size: Float!, groupId: String!): GroupMemberPage
    community_member_getBlockedUsers(page: Float!, size: Float!): BlockPage
    community_member_search(searchDTO: GroupMemberSearchDTO!): GroupMemberPage
  }
  extend type Mutation {
    community_post_add(createDTO: PostCreateDTO!): Written
    community_post_update(postId: String!, createDTO: PostCreateDTO!): Written
    community_post_remove(postId: String!): JSON
    community_post_view(postId: String!): JSON
    community_post_addReaction(postId: String!, reaction: String!): JSON
    community_post_removeReaction(postId: String!): JSON
    community_post_markFavourite(postId: String!): JSON
    community_post_unmarkFavourite(postId: String!): JSON
    community_post_report(postId: String!, details: PostReportDTO!): JSON
    community_post_poll_vote(pollId: String!, options: [String!]!): JSON
    community_post_comment_add(createDTO: PostCommentCreateDTO!): Written
    community_post_comment_update(commentId: String!, createDTO: PostCommentCreateDTO!): Written
    community_post_comment_remove(commentId: String!): JSON
    community_post_comment_addReaction(commentId: String!, reaction: String!): JSON
    community_post_comment_removeReaction(commentId: String!): JSON
    community_group_follow(groupId: String!): JSON
    community_group_unfollow(groupId: String!): JSON
    community_member_follow(userId: Float!): JSON
    community_member_unfollow(userId: Float!): JSON
    community_member_blockUser(blockedUserId: Float!, comments: String): JSON
    community_member_unblockUser(blockedUserId: Float!): JSON
  }
`;
