import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Upload } from '@contract/types';
import files from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';
import { THUMBNAILS, thumbnailName, within } from './files';

/** Photos and a film for the demonstration's family. Its start needn't wait: they get smaller when somebody looks. */
export const ALBUM = path.join(import.meta.dirname, 'content/album');
const PLACE = 'album';

type Entry = Required<Pick<Upload, 'width' | 'height' | 'size' | 'averageColor'>>;
const index = () => JSON.parse(readFileSync(path.join(ALBUM, 'index.json'), 'utf8')) as Record<string, Entry>;

/** All of them by their names, as if they had been uploaded. */
export const albumFiles = () =>
  new Map(
    Object.entries(index()).map(([name, entry]): [string, Upload] => {
      const thumbnails = Object.entries(THUMBNAILS).map(([field, edge]) => [
        field,
        `${PLACE}/${thumbnailName(path.parse(name).name, edge)}`,
      ]);
      const filename = `${PLACE}/${name}`;
      const type = name.endsWith('.mp4') ? 'video/mp4' : 'image/jpeg';
      return [name, { filename, original: filename, type, ...entry, ...Object.fromEntries(thumbnails) }];
    }),
  );

export async function serveAlbum(server: FastifyInstance) {
  const stems = new Set(Object.keys(index()).map((name) => path.parse(name).name));
  const small = new Map<string, Promise<Buffer>>();
  const lasting = { immutable: true, maxAge: '365d' } as const;
  await server.register(files, {
    root: ALBUM,
    prefix: `/files/${PLACE}/`,
    decorateReply: false,
    wildcard: false,
    ...lasting,
  });
  server.get<{ Params: { name: string } }>(`/files/${PLACE}/:name`, async ({ params: { name } }, reply) => {
    const [, stem = '', edge] = /^([a-z-]+)-(\d+)\.webp$/.exec(name) ?? [];
    if (!stems.has(stem) || !Object.values<number>(THUMBNAILS).includes(Number(edge))) return reply.callNotFound();
    const made =
      small.get(name) ??
      sharp(path.join(ALBUM, `${stem}.jpg`))
        .resize(within(Number(edge)))
        .webp()
        .toBuffer();
    small.set(name, made);
    return reply
      .type('image/webp')
      .header('cache-control', 'public, max-age=31536000, immutable')
      .send(await made);
  });
}
