import { randomUUID } from 'node:crypto';
import type { Id, UserId } from '@contract/types';
import { MOST } from '../foundation/bounds';
import { refuse, type Text } from '../foundation/refusals';
import type { Services } from '../services';
import { json, type Sql, sql } from './connection';

export type Stored<Data> = {
  id: Id;
  babyId: Id | null;
  userId: UserId;
  /** The record's own moment, by which lists are ordered. */
  at: Date;
  data: Data;
  createdAt: Date;
  updatedAt: Date;
  updatedBy: UserId | null;
  /** So that a call's `record` knows who may change it. */
  creators: UserId[];
};

const NO_ROOM: Text = [
  'There is no room for more of these. Please write less, or ask the support.',
  'इनके लिए अब जगह नहीं बची। कम लिखें, या सपोर्ट से पूछें।',
];
/** In characters. */
const SHORT = 500;

/** Records of one kind that need no table of their own: `const memories = recordsOf<Memory>(services, 'memory')`. */
export function recordsOf<Data extends object>({ db, files, settings }: Services, kind: string) {
  const columns = sql`*, array[user_id] as creators`;
  /** Oldest first. `where` narrows: sql`baby_id = ${id} and data ->> 'type' = ${type}`. */
  const all = (where: Sql) =>
    db.rows<Stored<Data>>`select ${columns} from records where kind = ${kind} and ${where} order by at, id`;

  /** Lists are read whole: nobody writes more into them than a call can read. */
  async function ensureRoom(text: string, writer: Sql, id?: Id) {
    const others = await db.row<{ size: number }>`
      select coalesce(sum(octet_length(data::text)), 0)::int8 as size from records
      where kind = ${kind} and user_id = ${writer} and id is distinct from ${id}`;
    if (others!.size + Buffer.byteLength(text) > MOST.kept) throw refuse(413, NO_ROOM);
  }
  return {
    all,
    find: async (id: Id | undefined) => (await all(sql`id = ${id}`))[0],

    async add(
      owner: { userId: UserId; babyId?: Id },
      data: Data,
      at = settings.now(),
      id: Id = randomUUID(),
    ): Promise<Stored<Data>> {
      const now = settings.now();
      const text = json(data)!;
      await ensureRoom(text, sql`${owner.userId}`);
      return (await db.row<Stored<Data>>`
        insert into records (id, kind, baby_id, user_id, at, data, created_at, updated_at)
        values (${id}, ${kind}, ${owner.babyId}, ${owner.userId}, ${at}, ${text}, ${now}, ${now})
        returning ${columns}`)!;
    },

    /** Adds it, or puts it in the place of what was sent before, of which nothing stays. */
    async store(owner: { userId: UserId; babyId?: Id }, data: Data, sentBefore?: { id: Id }) {
      if (!sentBefore) return this.add(owner, data);
      const text = json(data)!;
      await ensureRoom(text, sql`${owner.userId}`, sentBefore.id);
      return (await db.row<Stored<Data>>`
        update records set data = ${text}, updated_at = ${settings.now()}, updated_by = ${owner.userId}
        where id = ${sentBefore.id} returning ${columns}`)!;
    },

    /** Replaces the given fields of the data and leaves the others. `by` is told where several people may do so. */
    async change(id: Id, data: Partial<Data>, by?: UserId): Promise<Stored<Data>> {
      const text = json(data)!;
      // A plan must end, and a letter be marked as read, however full the list is.
      if (text.length > SHORT) await ensureRoom(text, sql`(select user_id from records where id = ${id})`, id);
      return (await db.row<Stored<Data>>`
        update records set data = data || ${text}::jsonb, updated_at = ${settings.now()},
          updated_by = coalesce(${by}, updated_by)
        where kind = ${kind} and id = ${id} returning ${columns}`)!;
    },

    /** Frees the record's files too. */
    async remove(id: Id) {
      await files.free([id]);
      await db.rows`delete from records where kind = ${kind} and id = ${id}`;
    },
  };
}
