import type { CommunityReaction } from '@contract/codes';
import type { Id, UserId } from '@contract/types';
import { inWords } from '../../content/catalogue';
import { groups, rulesInHtml } from '../../content/community';
import { sql } from '../../db/connection';
import { isOpen, once, type Reader, together } from './reader';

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

/** "#food" anywhere in what was written, each once. */
const tagsIn = (text: string) =>
  [...new Set(text.match(/(?<![\p{L}\p{M}\p{N}_&/#])#[\p{L}\p{M}\p{N}_]+/gu))].map((tag) => ({ name: tag.slice(1) }));

/** What others have done with a post, and what the reader has. */
interface Marks {
  id: Id;
  comments: number;
  reactions: number;
  reaction: CommunityReaction | null;
  options: string[] | null;
  votedAt: Date | null;
  isFavourite: boolean;
}

async function marksOf(reader: Reader, postIds: Id[]) {
  const rows = await reader.services.db.rows<Marks>`
    select p.id, r.reaction, v.options, v.voted_at, f.post_id is not null as is_favourite,
      (select count(*)::int from ${visibleComments(reader)} c where c.post_id = p.id and c.author_id is not null) as comments,
      (select count(*)::int from community_reactions where post_id = p.id) as reactions
    from community_posts p
      left join community_reactions r on r.post_id = p.id and r.user_id = ${reader.id}
      left join community_votes v on v.post_id = p.id and v.user_id = ${reader.id}
      left join community_favourites f on f.post_id = p.id and f.user_id = ${reader.id}
    where p.id = any(${postIds}::text[])`;
  return new Map(rows.map((row) => [row.id, row]));
}

/** Of each post the comment with most reactions, if it has any. */
async function topComments(reader: Reader, postIds: Id[]) {
  const rows = await reader.services.db.rows<CommentRow>`
    select top.* from unnest(${postIds}::text[]) as post(id) cross join lateral (
      select * from community_comments c
      where c.post_id = post.id and c.parent_id is null and c.reaction_count > 0 and ${isOpen(reader, sql`c.face`)}
      order by c.reaction_count desc, c.created_at desc, c.id limit 1) top`;
  return new Map(rows.map((row) => [row.postId, row]));
}

/** What others know of an author follows from this number alone. */
const authorId = (reader: Reader, row: { authorId: UserId | null; face: number | null }) =>
  row.authorId === reader.id ? reader.id : row.face;

/** The name that a file had on its owner's phone is theirs: "Ana's birthday.jpg". */
const nameless = <File extends { name?: string }>({ name, ...file }: File) => file;

const header = (createdById: number | null, { createdAt, updatedAt }: { createdAt: Date; updatedAt: Date }) => ({
  createdById,
  updatedById: createdById,
  createdDate: createdAt.toISOString(),
  updatedDate: updatedAt.toISOString(),
  approved: true,
});

/** Posts as the reader may know them, with all that a screen shows beside them. What isn't asked for is never fetched. */
export function pageFrom(reader: Reader, rows: PostRow[], pagination?: object) {
  const { db } = reader.services;
  const ids = rows.map(({ id }) => id);
  const marks = once(() => marksOf(reader, ids));
  const tops = once(() => topComments(reader, ids));
  const marked = async (isMarked: (post: Marks) => unknown) => [...(await marks()).values()].filter(isMarked);

  const results = rows.map((row) => {
    const { id, title, content, language, isAnonymous, pollId, poll, viewCount } = row;
    const createdById = authorId(reader, row);
    const group = groups.get(row.groupId);
    return {
      id,
      deleted: false,
      active: true,
      ...header(createdById, row),
      groupId: row.groupId,
      title,
      slug: title,
      language,
      content,
      pollId,
      isPinned: false,
      isAnonymous,
      tags: tagsIn(`${title} ${content}`),
      group: group && { id: group.slug, name: inWords(group.name), rules: () => rulesInHtml(group) },
      poll: poll && { id: pollId, deleted: false, active: true, ...poll },
      topCommentId: async () => (await tops()).get(id)?.id,
      media: async () => (await reader.files(id))?.map(nameless) ?? [],
      createdBy: () => reader.author(createdById),
      stats: {
        viewCount,
        commentCount: async () => (await marks()).get(id)?.comments ?? 0,
        reactionCount: async () => (await marks()).get(id)?.reactions ?? 0,
      },
    };
  });

  return {
    success: true,
    results,
    pagination,
    topComments: async () => commentsFrom(reader, [...(await tops()).values()]),
    topCommentsReactions: async () => {
      const comments = [...(await tops()).values()];
      return myCommentReactions(
        reader,
        comments.map(({ id }) => id),
      );
    },
    myVotes: async () =>
      (await marked(({ options }) => options)).map(({ id, options, votedAt }) => {
        const { pollId } = rows.find((row) => row.id === id)!;
        const voted = { createdAt: votedAt!, updatedAt: votedAt! };
        return { id: `${pollId}:${reader.id}`, ...header(reader.id, voted), postId: id, pollId, options };
      }),
    myReactions: async () =>
      (await marked(({ reaction }) => reaction)).map(({ id, reaction }) => ({
        createdById: reader.id,
        postId: id,
        reaction,
      })),
    favourites: async () => (await marked(({ isFavourite }) => isFavourite)).map(({ id }) => ({ a_post_id: id })),
    async pollVoteCount() {
      const polls = rows.filter(({ poll }) => poll).map(({ id }) => id);
      if (!polls.length) return [];
      const votes = await db.rows<{ pollId: Id; option: string; count: number }>`
        select p.poll_id, option, count(*)::int as count
        from community_votes v join community_posts p on p.id = v.post_id, unnest(v.options) as option
        where v.post_id = any(${polls}::text[]) group by 1, 2 order by 1, 2`;
      return votes.map(({ pollId, option, count }) => ({ poll_id: pollId, option, count }));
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

export function commentsFrom(reader: Reader, rows: CommentRow[]) {
  const posts = together(async (ids: Id[]) => {
    const found = await reader.services.db.rows<PostRow>`
      select * from community_posts where id = any(${ids}::text[])`;
    return new Map(pageFrom(reader, found).results.map((post) => [post.id, post]));
  });
  const replies = together((ids: Id[]) => countReplies(reader, ids));

  return rows.map((row) => {
    const { id, postId, parentId, content, reactionCount } = row;
    const createdById = authorId(reader, row);
    const file = async () => (await reader.files(id))?.map(nameless)[0];
    return {
      id,
      deleted: row.authorId === null,
      active: row.authorId !== null,
      ...header(createdById, row),
      postId,
      isReplyToComment: parentId !== null,
      commentId: parentId,
      content,
      media: file,
      mediaId: async () => (await file())?.id,
      createdBy: () => reader.author(createdById),
      post: () => posts(postId),
      stats: { viewCount: 0, reactionCount, commentCount: async () => (await replies(id)) ?? 0 },
    };
  });
}

export async function countReplies(reader: Reader, commentIds: Id[]) {
  const rows = await reader.services.db.rows<{ parentId: Id; count: number }>`
    select c.parent_id, count(*)::int as count from ${visibleComments(reader)} c
    where c.parent_id = any(${commentIds}::text[]) group by 1`;
  return new Map(rows.map(({ parentId, count }) => [parentId, count]));
}

/** With `authors` also what the authors of the posts like, unless nobody is to know who they are. */
export async function myCommentReactions({ services, id }: Reader, commentIds: Id[], authors = false) {
  if (!commentIds.length) return [];
  return services.db.rows`
    select r.user_id as created_by_id, c.post_id, r.comment_id, r.reaction
    from community_reactions r
    join community_comments c on c.id = r.comment_id join community_posts p on p.id = c.post_id
    where r.comment_id = any(${commentIds}::text[])
      and (r.user_id = ${id} or (${authors} and r.user_id = p.author_id and not p.is_anonymous))`;
}
