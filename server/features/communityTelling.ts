import type { Id, UserId } from '@contract/types';
import { inWords } from '../content/catalogue';
import { groups, rulesInHtml } from '../content/community';
import { sql } from '../db/connection';
import { authorsOf, isOpen, once, type Reader } from './communityReader';

export interface Poll {
  title: string;
  options: string[];
  allowMultiple: boolean;
  endDate: string | null;
}
export interface PostRow {
  id: Id;
  authorId: UserId;
  /** The author as others know them: below 0 it stands for nobody. */
  face: number;
  groupId: Id;
  isAnonymous: boolean;
  title: string;
  content: string;
  language: string;
  pollId: Id | null;
  poll: Poll | null;
  viewCount: number;
  createdAt: Date;
  updatedAt: Date;
}

const byPost = <Row extends { postId: Id; count: number }>(rows: Row[]) =>
  new Map(rows.map(({ postId, count }) => [postId, count]));

/** Posts as the reader may know them. Everything about an author follows from `createdById`, which is what others see. */
export function tellPosts(
  reader: Reader,
  rows: PostRow[],
  tops = once(() =>
    topComments(
      reader,
      rows.map(({ id }) => id),
    ),
  ),
) {
  const { services, id: me } = reader;
  const { db, files } = services;
  const ids = rows.map(({ id }) => id);
  const authorId = (row: PostRow) => (row.authorId === me ? me : row.face);
  const authors = once(() => authorsOf(services, rows.map(authorId)));
  const media = once(() => files.of(ids));
  const comments = once(async () =>
    byPost(
      await db.rows<{ postId: Id; count: number }>`
        select c.post_id, count(*)::int as count from ${visibleComments(reader)} c
        where c.post_id = any(${ids}::text[]) and c.author_id is not null group by 1`,
    ),
  );
  const reactions = once(async () =>
    byPost(
      await db.rows<{ postId: Id; count: number }>`
        select post_id, count(*)::int as count from community_reactions where post_id = any(${ids}::text[]) group by 1`,
    ),
  );

  return rows.map((row) => {
    const { id, isAnonymous, title, content, language, pollId, poll, viewCount } = row;
    const createdById = authorId(row);
    const group = groups.get(row.groupId);
    return {
      id,
      deleted: false,
      active: true,
      createdById,
      updatedById: createdById,
      createdDate: row.createdAt.toISOString(),
      updatedDate: row.updatedAt.toISOString(),
      approved: true,
      groupId: row.groupId,
      title,
      slug: title,
      language,
      content,
      pollId,
      isPinned: false,
      isAnonymous,
      tags: [],
      group: group && { id: group.slug, name: inWords(group.name), rules: () => rulesInHtml(group) },
      poll: poll && { id: pollId, deleted: false, active: true, ...poll },
      topCommentId: async () => (await tops()).find(({ postId }) => postId === id)?.id,
      // The name of a file is its owner's: "Ana's birthday.jpg".
      media: async () => (await media()).get(id)?.map(({ name, ...file }) => file) ?? [],
      createdBy: async () => (await authors()).get(createdById),
      stats: {
        viewCount,
        commentCount: async () => (await comments()).get(id) ?? 0,
        reactionCount: async () => (await reactions()).get(id) ?? 0,
      },
    };
  });
}

/** Of each post the comment with most reactions, if it has any. */
const topComments = (reader: Reader, postIds: Id[]) => reader.services.db.rows<CommentRow>`
  select top.* from unnest(${postIds}::text[]) as post(id) cross join lateral (
    select * from community_comments c
    where c.post_id = post.id and c.parent_id is null and c.reaction_count > 0 and ${isOpen(reader, sql`c.face`)}
    order by c.reaction_count desc, c.created_at desc, c.id limit 1) top`;

/** Posts with all that a screen shows beside them. What isn't asked for is never fetched. */
export function tellPage(reader: Reader, rows: PostRow[], pagination: object) {
  const { services, id: me } = reader;
  const { db } = services;
  const ids = rows.map(({ id }) => id);
  const tops = once(() => topComments(reader, ids));
  return {
    success: true,
    results: tellPosts(reader, rows, tops),
    pagination,
    topComments: async () => tellComments(reader, await tops()),
    topCommentsReactions: async () =>
      myCommentReactions(
        reader,
        (await tops()).map(({ id }) => id),
      ),
    async myVotes() {
      const votes = await db.rows<{ postId: Id; pollId: Id; options: string[]; votedAt: Date }>`
        select v.post_id, p.poll_id, v.options, v.voted_at from community_votes v join community_posts p on p.id = v.post_id
        where v.user_id = ${me} and v.post_id = any(${ids}::text[])`;
      return votes.map(({ votedAt, ...vote }) => ({
        ...vote,
        id: `${vote.pollId}:${me}`,
        deleted: false,
        active: true,
        createdById: me,
        updatedById: me,
        createdDate: votedAt.toISOString(),
        updatedDate: votedAt.toISOString(),
      }));
    },
    myReactions: () => db.rows`
      select user_id as created_by_id, post_id, reaction from community_reactions
      where user_id = ${me} and post_id = any(${ids}::text[])`,
    async pollVoteCount() {
      const votes = await db.rows<{ pollId: Id; option: string; count: number }>`
        select p.poll_id, option, count(*)::int as count
        from community_votes v join community_posts p on p.id = v.post_id, unnest(v.options) as option
        where v.post_id = any(${ids}::text[]) group by 1, 2 order by 1, 2`;
      return votes.map(({ pollId, option, count }) => ({ poll_id: pollId, option, count }));
    },
    async favourites() {
      const marked = await db.rows<{ postId: Id }>`
        select post_id from community_favourites where user_id = ${me} and post_id = any(${ids}::text[])`;
      return marked.map(({ postId }) => ({ a_post_id: postId }));
    },
  };
}

// Comments

export interface CommentRow {
  id: Id;
  postId: Id;
  /** What it answers. */
  parentId: Id | null;
  /** Nobody, once it was taken back while the answers of others stand. */
  authorId: UserId | null;
  /** As with posts. Under their own anonymous post authors stay what they are there. */
  face: number | null;
  content: string;
  reactionCount: number;
  createdAt: Date;
  updatedAt: Date;
}

/** With a blocked member go the answers to them: nobody would know what they are about. */
export const visibleComments = (reader: Reader) => sql`(
  select c.* from community_comments c left join community_comments answered on answered.id = c.parent_id
  where ${isOpen(reader, sql`c.face`)} and ${isOpen(reader, sql`answered.face`)})`;

export function tellComments(reader: Reader, rows: CommentRow[]) {
  const { services, id: me } = reader;
  const { db, files } = services;
  const authorId = (row: CommentRow) => (row.authorId === me ? me : row.face);
  const authors = once(() => authorsOf(services, rows.map(authorId)));
  const media = once(() => files.of(rows.map(({ id }) => id)));
  const posts = once(async () => {
    const found = await db.rows<PostRow>`
      select * from community_posts where id = any(${rows.map(({ postId }) => postId)}::text[])`;
    return new Map(tellPosts(reader, found).map((post) => [post.id, post]));
  });
  const replies = once(() =>
    repliesOf(
      reader,
      rows.map(({ id }) => id),
    ),
  );

  return rows.map((row) => {
    const { id, postId, parentId, content, reactionCount } = row;
    const createdById = authorId(row);
    const file = async () => {
      const { name, ...picture } = (await media()).get(id)?.[0] ?? {};
      return 'id' in picture ? picture : undefined;
    };
    return {
      id,
      deleted: row.authorId === null,
      active: row.authorId !== null,
      createdById,
      updatedById: createdById,
      createdDate: row.createdAt.toISOString(),
      updatedDate: row.updatedAt.toISOString(),
      approved: true,
      postId,
      isReplyToComment: parentId !== null,
      commentId: parentId,
      content,
      media: file,
      mediaId: async () => (await file())?.id,
      createdBy: async () => createdById && (await authors()).get(createdById),
      post: async () => (await posts()).get(postId),
      stats: { viewCount: 0, reactionCount, commentCount: async () => (await replies()).get(id) ?? 0 },
    };
  });
}

export async function repliesOf(reader: Reader, commentIds: Id[]): Promise<Map<Id, number>> {
  const rows = await reader.services.db.rows<{ parentId: Id; count: number }>`
    select c.parent_id, count(*)::int as count from ${visibleComments(reader)} c
    where c.parent_id = any(${commentIds}::text[]) group by 1`;
  return new Map(rows.map(({ parentId, count }) => [parentId, count]));
}

export const myCommentReactions = ({ services, id }: Reader, commentIds: Id[]) => services.db.rows`
  select r.user_id as created_by_id, c.post_id, r.comment_id, r.reaction
  from community_reactions r join community_comments c on c.id = r.comment_id
  where r.user_id = ${id} and r.comment_id = any(${commentIds}::text[])`;
