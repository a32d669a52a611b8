import type { IncomingMessage } from 'node:http';
import { ACCESS_TYPE, type AccessType, type ErrorCode } from '@contract/codes';
import type { Id, UserId } from '@contract/types';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { ZodType } from 'zod';
import { sql } from './db/connection';
import { LIMITS, type Limit } from './limits';
import { type Language, languageOf, refuse, say, type Text } from './refusals';
import { hashToken } from './secrets';
import type { Services } from './services';

/**
 * Who may make a call. `public`: everybody, whatever token comes along. `user`: whoever is signed in, and of records only their own.
 * The others need an active access to the baby that the call names.
 */
export type Who = 'public' | 'user' | 'member' | 'creator' | 'creatorOrManager' | 'manager' | 'primary';

export type Account = {
  id: UserId;
  sessionId: Id;
  email: string;
  displayName: string;
  /** Where the user's days begin. */
  zone: string;
};
export type Access = { id: Id; babyId: Id; type: AccessType; dob: Date };
/** What a call finds behind the id in its path: the baby it belongs to, if any, and who made it. */
type Owned = { babyId?: Id | null; creators: UserId[] };

const RIGHTS: Record<Exclude<Who, 'public' | 'user'>, (type: AccessType, isCreator: boolean) => boolean> = {
  member: () => true,
  creator: (type, isCreator) => isCreator || type === ACCESS_TYPE.PRIMARY,
  creatorOrManager: (type, isCreator) => isCreator || type !== ACCESS_TYPE.CAREGIVER,
  manager: (type) => type !== ACCESS_TYPE.CAREGIVER,
  primary: (type) => type === ACCESS_TYPE.PRIMARY,
};

type Values = Record<string, any>;
/** A call before its body and query are checked. */
export type Raw = { params: Record<string, string>; body: Values; query: Values };

type Options<W extends Who, Body, Query, Found> = {
  who: W;
  body?: ZodType<Body>;
  query?: ZodType<Query>;
  /** POST answers 201 and everything else 200, unless the contract says otherwise. */
  status?: number;
  /** The record that the path names; without one the answer is 404. */
  record?: (raw: Raw) => Promise<Found | undefined>;
  limit?: Limit;
  /** A POST that only asks. */
  reads?: true;
  /** Writing calls run in one transaction: all or nothing. Off for calls that wait for a file or a mail. */
  atomic?: false;
  /** Taken without an API key. */
  keyless?: true;
  /** What a deleted account hears, in place of a plain 401. */
  whenDeleted?: ErrorCode;
};

export type Call<W extends Who, Body, Query, Found> = {
  params: Record<string, string>;
  body: Body;
  query: Query;
  user: W extends 'public' ? Account | undefined : Account;
  access: W extends 'public' | 'user' ? undefined : Access;
  record: Found;
  language: Language;
  say: (text: Text) => string;
  /** The address that the call comes from. */
  sender: string;
  request: FastifyRequest;
  reply: FastifyReply;
};

type Define = <W extends Who, Body = undefined, Query = undefined, Found extends Owned = never>(
  path: string,
  options: Options<W, Body, Query, Found>,
  handle: (call: Call<W, Body, Query, Found>) => unknown,
) => void;
export type Api = { get: Define; post: Define; put: Define; delete: Define };

export const bearerOf = ({ headers }: Pick<IncomingMessage, 'headers'>) =>
  /^Bearer (\S+)$/i.exec(headers.authorization ?? '')?.[1];

/** The accesses that count. What was given to an address opens only once its owner has proved it. */
export const openAccesses = sql`(
  select a.* from accesses a join users u on u.id = a.user_id
  where a.active and (a.type = 'primary' or u.email_verified))`;

/** The account behind an access token, deleted ones included. */
export async function accountOf({ db, settings }: Services, token: string | undefined) {
  if (!token) return undefined;
  return db.row<Account & { deletedAt: Date | null }>`
    select u.id, s.id as session_id, u.email, u.display_name, coalesce(u.timezone, 'UTC') as zone, u.deleted_at
    from tokens t join sessions s on s.id = t.session_id join users u on u.id = s.user_id
    where t.hash = ${hashToken(token)} and t.kind = 'access' and t.expires_at > ${settings.now()}`;
}

/** The one place that declares calls: keys, limits, rights, validation, transaction and answer are the same for all. */
export function createApi(server: FastifyInstance, services: Services): Api {
  const { db, settings, limits, events, files } = services;

  function checkKey(path: string, request: FastifyRequest) {
    const key = path.startsWith('/healthcare/') ? settings.directoryKey : settings.apiKey;
    if (request.headers['x-api-key'] !== key) throw refuse(403);
  }

  async function accessTo(babyId: unknown, user: Account, writes: boolean): Promise<Access> {
    // Writes for one baby wait for each other, so that what a call has checked still holds when it saves.
    if (writes) await db.rows`select id from babies where id = ${String(babyId)} for no key update`;
    const access = await db.row<Access>`
      select a.id, a.baby_id, a.type, b.dob from ${openAccesses} a join babies b on b.id = a.baby_id
      where a.baby_id = ${String(babyId)} and a.user_id = ${user.id}`;
    if (!access) throw refuse(403);
    return access;
  }

  function define(method: 'GET' | 'POST' | 'PUT' | 'DELETE'): Define {
    return (path, options, handle) => {
      const who: Who = options.who;
      const writes = method !== 'GET' && !options.reads;

      async function answer(request: FastifyRequest, reply: FastifyReply, user: Account | undefined) {
        const raw: Raw = {
          params: request.params as Record<string, string>,
          body: (request.body ?? {}) as Values,
          query: request.query as Values,
        };
        const find = async () => {
          const record = await options.record?.(raw);
          if (options.record && !record) throw refuse(404);
          return record;
        };
        const isCreator = (record?: Owned) => !!user && !!record?.creators.includes(user.id);
        let record: Owned | undefined;
        let access: Access | undefined;
        if (who === 'public' || who === 'user') {
          // As with babies below: writes of one user wait for each other.
          if (who === 'user' && writes) await db.rows`select id from users where id = ${user!.id} for no key update`;
          record = await find();
          if (who === 'user' && record && !isCreator(record)) throw refuse(404);
        } else {
          // Whoever has no access to the baby in the path doesn't learn which records it has.
          const { patientId } = raw.params;
          const babyId = patientId ?? (options.record ? (await find())!.babyId : raw.body.patientId);
          access = await accessTo(babyId, user!, writes);
          // Read once its turn has come: the call before may have changed or deleted it.
          record = await find();
          if (!RIGHTS[who](access.type, isCreator(record))) throw refuse(403);
        }
        const language = languageOf(request.headers['accept-language']);
        return handle({
          params: raw.params,
          body: options.body?.parse(raw.body),
          query: options.query?.parse(raw.query),
          user,
          access,
          record,
          language,
          say: (text: Text) => say(text, language),
          sender: request.ip,
          request,
          reply,
        } as Parameters<typeof handle>[0]);
      }

      server.route({
        method,
        url: path,
        handler: async (request, reply) => {
          if (!options.keyless) checkKey(path, request);
          if (events.appStatus.maintenance?.is_under_maintenance && !options.keyless) throw refuse(502);
          await limits.takeOften(LIMITS.everything, request.ip);

          const account = await accountOf(services, bearerOf(request));
          const user = account?.deletedAt ? undefined : account;
          if (who !== 'public') {
            if (account?.deletedAt && options.whenDeleted) throw refuse(400, options.whenDeleted);
            if (!user) throw refuse(401);
            const { userId } = request.params as { userId?: string };
            if (userId !== undefined && userId !== String(user.id)) throw refuse(403);
          }
          if (options.limit) await limits.take(options.limit, user?.id ?? request.ip);
          if (writes && !settings.databaseUrl) await files.ensureRoom();

          const work = () => answer(request, reply, user);
          const result = writes && options.atomic !== false ? await db.transaction(work) : await work();
          if (reply.sent || reply.raw.headersSent) return reply;
          return reply
            .status(options.status ?? (method === 'POST' ? 201 : 200))
            .header('cache-control', 'no-store')
            .type('application/json')
            .send(JSON.stringify(result ?? { success: true }));
        },
      });
    };
  }

  return { get: define('GET'), post: define('POST'), put: define('PUT'), delete: define('DELETE') };
}
