import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';
import type { Attachment } from '@contract/types';
import type { FastifyInstance } from 'fastify';
import { create, type Font } from 'fontkit';
import sharp from 'sharp';

type Icons = { icons: Record<string, { body: string; height?: number }>; width: number };

const require = createRequire(import.meta.url);
const read = (module: string) => readFileSync(require.resolve(module));
/** Read when the first picture is drawn: most starts of the server never need it. */
const once = <T>(make: () => T) => {
  let made: T | undefined;
  return () => (made ??= make());
};
const iconSet = once(() => JSON.parse(read('@iconify-json/fluent-emoji-flat/icons.json').toString()) as Icons);
const font = once(() => create(read('@expo-google-fonts/outfit/600SemiBold/Outfit_600SemiBold.ttf')) as Font);

/** What the content shows beside its texts: a glyph, on a coloured ground with words or by itself. */
export type Drawing = {
  glyph?: string;
  width?: number;
  height?: number;
  /** Ground, from the first colour to the second; without it the picture is transparent. */
  colors?: [from: string, to: string];
  /** Radius of the corners. */
  round?: number;
  title?: string;
  subTitle?: string;
};

const INK = '#2F2B43';
const GLYPH = 32;

function glyph(name: string, x: number, y: number, size: number) {
  const icon = iconSet().icons[name];
  if (!icon) throw new Error(`There is no glyph "${name}"`);
  return `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 ${GLYPH} ${icon.height ?? GLYPH}">${icon.body}</svg>`;
}

const widthOf = (text: string, size: number) => (font().layout(text).advanceWidth * size) / font().unitsPerEm;

/** Words become outlines: the machine that draws needs no fonts. */
function words(text: string, x: number, y: number, size: number) {
  const scale = size / font().unitsPerEm;
  const { glyphs, positions } = font().layout(text);
  let advance = 0;
  const outlines = glyphs.map((letter, index) => {
    const path = `<path transform="translate(${advance} 0)" d="${letter.path.toSVG()}"/>`;
    advance += positions[index]!.xAdvance;
    return path;
  });
  return `<g fill="${INK}" transform="translate(${x} ${y}) scale(${scale} ${-scale})">${outlines.join('')}</g>`;
}

function wrap(text: string, size: number, width: number) {
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length && widthOf(longer, size) <= width) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines.map((line) => ({ text: line, size }));
}

export function svgOf({ glyph: name, width = 256, height = 256, colors, round = 0, title, subTitle }: Drawing) {
  // Wide cards have their words at the left of the glyph, others below it.
  const isWide = width > height * 1.5;
  const size = title ? height * (isWide ? 0.62 : 0.42) : Math.min(width, height) * (colors ? 0.56 : 1);
  const left = title && isWide ? width - size * 1.2 : (width - size) / 2;
  const top = (height - size) * (isWide || !title ? (height > width ? 0.35 : 0.5) : 0.28);
  const ground = colors
    ? `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${colors[0]}"/><stop offset="1" stop-color="${colors[1]}"/></linearGradient>
       <clipPath id="c"><rect width="${width}" height="${height}" rx="${round}"/></clipPath></defs>
       <g clip-path="url(#c)"><rect width="${width}" height="${height}" fill="url(#g)"/>
       <circle cx="${left + size / 2}" cy="${top + size / 2}" r="${size * 0.72}" fill="#fff" fill-opacity=".4"/></g>`
    : '';
  const titleSize = height * (isWide ? 0.15 : 0.105);
  const margin = height * (isWide ? 0.12 : 0.06);
  const room = isWide ? left - margin * 1.5 : width - margin * 2;
  const lines = [
    ...(title ? wrap(title, titleSize, room) : []),
    ...(subTitle ? wrap(subTitle, titleSize * 0.62, room) : []),
  ];
  const lineHeight = (line: { size: number }) => line.size * 1.25;
  const block = lines.reduce((sum, line) => sum + lineHeight(line), 0);
  let baseline = isWide ? (height - block) / 2 : height - margin * 1.6 - block;
  const texts = lines.map((line) => {
    baseline += lineHeight(line);
    const x = isWide ? margin : (width - widthOf(line.text, line.size)) / 2;
    return words(line.text, x, baseline - line.size * 0.3, line.size);
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${ground}${name ? glyph(name, left, top, size) : ''}${texts.join('')}</svg>`;
}

const drawings = new Map<string, Drawing>();

/** Where a picture of our own lies, below the address of files. It is drawn when somebody asks for it. */
export function picturePath(drawing: Drawing) {
  const name = `${createHash('sha256').update(JSON.stringify(drawing)).digest('hex').slice(0, 20)}.png`;
  drawings.set(name, drawing);
  return `art/${name}`;
}

const FIRST_ID = 1_000_000_000;

/** The same as a registered file, for banners and pages. */
export function picture(drawing: Drawing): Attachment {
  const original = picturePath(drawing);
  const { width = 256, height = 256 } = drawing;
  return {
    id: FIRST_ID + (Number.parseInt(original.slice(4, 11), 16) % FIRST_ID),
    filename: original,
    type: 'image/png',
    size: width * height,
    original,
    width,
    height,
    averageColor: drawing.colors?.[0],
    forType: 0,
  };
}

const STORED = path.join(import.meta.dirname, 'content/pictures');

/** Pictures of our own: avatars and symptoms as files, the rest drawn once and kept. */
export function servePictures(server: FastifyInstance, symptomGlyph: (name: string) => string | undefined) {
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
  const stored = (folder: string, name: string) =>
    readFile(path.join(STORED, folder, path.basename(name))).catch(() => undefined);

  const pictures: Record<string, (name: string) => Promise<Buffer | undefined> | undefined> = {
    '/files/art/:name': (name) => {
      const drawing = drawings.get(name);
      return drawing && draw(drawing);
    },
    '/media/avatars/:name': (name) => stored('avatars', name),
    '/media/icons/symptoms/:name': async (name) => {
      const glyph = symptomGlyph(name.replace(/\.png$/, ''));
      return (await stored('symptoms', name)) ?? (glyph ? draw({ glyph }) : undefined);
    },
  };
  for (const [url, find] of Object.entries(pictures)) {
    server.get<{ Params: { name: string } }>(url, async ({ params }, reply) => {
      const picture = await find(params.name);
      if (!picture) return reply.callNotFound();
      return reply.type('image/png').header('cache-control', 'public, max-age=604800').send(picture);
    });
  }
}
