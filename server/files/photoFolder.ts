import path from 'node:path';
import files from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';
import { THUMBNAILS, within } from './media';

const LASTING = 'public, max-age=31536000, immutable';

/** Photos that came with the server, below `/files`. They get smaller when somebody looks, so that its start needn't wait. */
export async function servePhotoFolder(
  server: FastifyInstance,
  { root, place, names }: { root: string; place: string; names: string[] },
) {
  const stems = new Set(names.map((name) => path.parse(name).name));
  const small = new Map<string, Promise<Buffer>>();
  await server.register(files, {
    root,
    prefix: `/files/${place}/`,
    decorateReply: false,
    wildcard: false,
    immutable: true,
    maxAge: '365d',
  });
  server.get<{ Params: { name: string } }>(`/files/${place}/:name`, async ({ params: { name } }, reply) => {
    const [, stem = '', edge] = /^([a-z-]+)-(\d+)\.webp$/.exec(name) ?? [];
    if (!stems.has(stem) || !Object.values<number>(THUMBNAILS).includes(Number(edge))) return reply.callNotFound();
    const made =
      small.get(name) ??
      sharp(path.join(root, `${stem}.jpg`))
        .resize(within(Number(edge)))
        .webp()
        .toBuffer();
    small.set(name, made);
    return reply
      .type('image/webp')
      .header('cache-control', LASTING)
      .send(await made);
  });
}
