import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Upload } from '@contract/files';
import type { FastifyInstance } from 'fastify';
import { THUMBNAILS, thumbnailName } from './media';
import { servePhotoFolder } from './photoFolder';

/** Photos and a film for the demonstration's family. */
export const ALBUM = path.join(import.meta.dirname, '../content/album');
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

export const serveAlbum = (server: FastifyInstance) =>
  servePhotoFolder(server, { root: ALBUM, place: PLACE, names: Object.keys(index()) });
