import path from 'node:path';
import type { Upload } from '@contract/files';
import type { FastifyInstance } from 'fastify';
import { THUMBNAILS, thumbnailName } from '../files/media';
import { servePhotoFolder } from '../files/photoFolder';
import { inWords, readRows } from './catalogue';

/** Photographs for articles, guides and recipes. Anybody can change one: `photos/README.md`. */
const FOLDER = path.join(import.meta.dirname, 'photos');
const PLACE = 'photos';

const list = readRows(`${PLACE}/index.csv`, (field) => {
  const words = (name: string) => field(name).split(' ').filter(Boolean);
  return {
    file: field('file'),
    alt: { en: field('alt_en'), hi: field('alt_hi') },
    recipes: words('recipes'),
    articles: words('articles'),
    themes: words('themes'),
  };
});
export type Photo = (typeof list)[number];

export const servePhotos = (server: FastifyInstance) =>
  servePhotoFolder(server, { root: FOLDER, place: PLACE, names: list.map(({ file }) => file) });

/** The picture of a recipe or an article. */
export const photoFor = (kind: 'recipes' | 'articles', slug: string) =>
  list.find((photo) => photo[kind].includes(slug));

/** One that suits the first of these themes for which there is any. */
export const photoAbout = (...themes: string[]) =>
  themes.map((theme) => list.find((photo) => photo.themes.includes(theme))).find(Boolean);

/** As a stored file. Its name says what it shows, in the language of the call. */
export function photoFile({ file, alt }: Photo): Upload & { name: string } {
  const original = `${PLACE}/${file}`;
  const smaller = Object.entries(THUMBNAILS).map(([field, edge]) => [
    field,
    `${PLACE}/${thumbnailName(path.parse(file).name, edge)}`,
  ]);
  return {
    filename: original,
    original,
    type: 'image/jpeg',
    size: 0,
    name: inWords(alt),
    ...Object.fromEntries(smaller),
  };
}
