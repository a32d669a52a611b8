import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';
import type { Attachment } from '@contract/files';
import type { FastifyInstance } from 'fastify';
import sharp from 'sharp';
import { entryOf } from '../foundation/lists';
import type { Language } from '../foundation/refusals';

type Icons = { icons: Record<string, { body: string; height?: number }>; width: number };

const { resolve } = createRequire(import.meta.url);
const read = (file: string) =>
  JSON.parse(readFileSync(resolve(`@iconify-json/fluent-emoji-flat/${file}.json`), 'utf8'));
let icons: Icons | undefined;
let namesOfSigns: Record<string, string> | undefined;
/** Read when the first picture is drawn: most starts of the server never need it. */
const iconSet = () => (icons ??= read('icons') as Icons);
function nameOf(sign: string) {
  namesOfSigns ??= read('chars') as Record<string, string>;
  const codes = [...sign].map((letter) => letter.codePointAt(0)!.toString(16)).filter((code) => code !== 'fe0f');
  return namesOfSigns[codes.join('-')] ?? '';
}

/** A glyph, on a coloured ground or by itself. */
type Drawing = {
  /** Its name, or the sign itself: 🥕. */
  glyph: string;
  width?: number;
  height?: number;
  /** Ground, from the first colour to the second; without it the picture is transparent. */
  colors?: [from: string, to: string];
};

const GLYPH = 32;

function svgOf({ glyph, width = 256, height = 256, colors }: Drawing) {
  const icon = iconSet().icons[glyph] ?? iconSet().icons[nameOf(glyph)];
  if (!icon) throw new Error(`There is no glyph "${glyph}"`);
  const size = Math.min(width, height) * (colors ? 0.56 : 1);
  const [left, top] = [(width - size) / 2, (height - size) / 2];
  const ground = colors
    ? `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${colors[0]}"/><stop offset="1" stop-color="${colors[1]}"/></linearGradient></defs>
       <rect width="${width}" height="${height}" fill="url(#g)"/>
       <circle cx="${width / 2}" cy="${height / 2}" r="${size * 0.72}" fill="#fff" fill-opacity=".4"/>`
    : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${ground}
    <svg x="${left}" y="${top}" width="${size}" height="${size}" viewBox="0 0 ${GLYPH} ${icon.height ?? GLYPH}">${icon.body}</svg></svg>`;
}

const drawings = new Map<string, Drawing>();

/**
 * Where a picture of our own lies, below the address of files. It is drawn when somebody asks for it, which may be long
 * after: name every picture while the server starts, since logs keep these addresses.
 */
export function picturePath(drawing: Drawing) {
  const name = `${createHash('sha256').update(JSON.stringify(drawing)).digest('hex').slice(0, 20)}.png`;
  drawings.set(name, drawing);
  return `art/${name}`;
}

const FIRST_ID = 1_000_000_000;
/** Stable, and out of reach of the ids of uploaded files. */
const idOf = (original: string) =>
  FIRST_ID + (createHash('sha256').update(original).digest().readUInt32BE() % FIRST_ID);

type Details = Required<Pick<Attachment, 'width' | 'height' | 'size' | 'averageColor'>> & Pick<Attachment, 'name'>;
const attachment = (original: string, details: Omit<Details, 'averageColor'>): Attachment => ({
  id: idOf(original),
  filename: original,
  type: 'image/png',
  original,
  forType: 0,
  ...details,
});

/** The same as a registered file. */
export function picture(drawing: Drawing): Attachment {
  const { width = 256, height = 256 } = drawing;
  return attachment(picturePath(drawing), { width, height, size: width * height });
}

const STORED = path.join(import.meta.dirname, '../content/pictures');
const stored: Record<string, Details> = JSON.parse(readFileSync(path.join(STORED, 'index.json'), 'utf8'));

/** A picture of a banner or a page, such as "slides/sleep-1". Its name holds the words that stand in it. */
export function storedPicture(name: string, language: Language = 'en'): Attachment {
  const translated = `${name}.${language}`;
  const found = stored[translated] ? translated : name;
  const details = stored[found];
  if (!details) throw new Error(`There is no picture "${name}": has "npm run pictures" drawn it?`);
  return attachment(`art/${found}.png`, details);
}

/** What the icon of that name in a folder shows. */
type IconFolders = Record<string, (name: string) => string | undefined>;

/** Pictures of our own: avatars and symptoms as files, the rest drawn once and kept. */
export function servePictures(server: FastifyInstance, icons: IconFolders) {
  const cache = new Map<string, Promise<Buffer>>();
  function draw(drawing: Drawing) {
    const key = JSON.stringify(drawing);
    let drawn = cache.get(key);
    if (!drawn) {
      drawn = sharp(Buffer.from(svgOf(drawing)))
        .png({ palette: true })
        .toBuffer();
      cache.set(key, drawn);
    }
    return drawn;
  }
  const readStored = (folder: string, name: string) =>
    readFile(path.join(STORED, folder, path.basename(name))).catch(() => undefined);

  const pictures: Record<string, (name: string, folder: string) => Promise<Buffer | undefined> | undefined> = {
    '/files/art/:folder/:name': (name, folder) =>
      (folder === 'avatars' || stored[`${folder}/${path.parse(name).name}`]) && readStored(folder, name),
    '/files/art/:name': (name) => {
      const drawing = drawings.get(name);
      return drawing && draw(drawing);
    },
    '/media/avatars/:name': (name) => readStored('avatars', name),
    '/media/icons/:folder/:name': async (name, folder) => {
      const glyphOf = entryOf(icons, folder);
      const glyph = glyphOf?.(name.replace(/\.png$/, ''));
      return glyphOf && ((await readStored(folder, name)) ?? (glyph ? draw({ glyph }) : undefined));
    },
  };
  for (const [url, find] of Object.entries(pictures)) {
    server.get<{ Params: { name: string; folder: string } }>(url, async ({ params }, reply) => {
      const picture = await find(params.name, params.folder);
      if (!picture) return reply.callNotFound();
      return reply.type('image/png').header('cache-control', 'public, max-age=604800').send(picture);
    });
  }
}
