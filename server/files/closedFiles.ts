import type { FileFor } from '@contract/codes';
import type { FileId, UserId } from '@contract/types';
import files from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { refuse } from '../foundation/refusals';
import { openAccesses } from '../identity/people';
import type { Services } from '../services';
import { CLOSED, namesOf, usesSeenBy } from './files';

/** A file, if the user sees something that uses it, or has sent it for something that isn't saved yet. */
export const fileSeenBy = ({ db }: Services, userId: UserId, fileId: FileId) =>
  db.row<{ id: FileId; filename: string; forType: FileFor | null }>`
    select id, filename, for_type from files f where id = ${fileId} and (
      user_id = ${userId} and not exists (select 1 from file_uses u where u.file_id = f.id) or exists (
      select 1 from file_uses u where u.file_id = f.id and ${usesSeenBy(userId)} and (u.seen_by is not null
        or exists (select 1 from ${openAccesses} a where a.baby_id = u.baby_id and a.user_id = ${userId}))))`;

/** Health documents. Each request is asked for its right: an access that was withdrawn ends with the next picture. */
export const serveClosedFiles = (server: FastifyInstance, services: Services) =>
  server.register(async (scope) => {
    scope.addHook<{ Querystring: { pass?: string }; Params: { '*'?: string } }>('onRequest', async (request) => {
      const { query, params } = request;
      const pass = services.files.passes.read(String(query.pass));
      const file = pass && (await fileSeenBy(services, pass.userId, pass.fileId));
      if (!file || !namesOf(file.filename).includes(params['*'] ?? '')) throw refuse(404);
    });
    await scope.register(files, {
      root: services.files.closedFolder,
      prefix: `/files/${CLOSED}/`,
      decorateReply: false,
      index: false,
      cacheControl: false,
      setHeaders: (reply) => reply.header('cache-control', 'private, no-store'),
    });
  });
