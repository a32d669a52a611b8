import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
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
  glyph: string;
  width?: number;
  height?: number;
  /** Ground, from the first colour to the second; without it the picture is transparent. */
  colors?: [from: string, to: string];
  title?: string;
  subTitle?: string;
  ink?: string;
};

const GLYPH = 32;

function glyph(name: string, x: number, y: number, size: number) {
  const icon = iconSet().icons[name];
  if (!icon) throw new Error(`There is no glyph "${name}"`);
  return `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 ${GLYPH} ${icon.height ?? GLYPH}">${icon.body}</svg>`;
}

/** Words become outlines: the machine that draws needs no fonts. */
function words(text: string, x: number, y: number, size: number, ink: string) {
  const scale = size / font().unitsPerEm;
  const run = font().layout(text);
  let advance = 0;
  const outlines = run.glyphs.map((letter, index) => {
    const path = `<path transform="translate(${advance} 0)" d="${letter.path.toSVG()}"/>`;
    advance += run.positions[index]!.xAdvance;
    return path;
  });
  return `<g fill="${ink}" transform="translate(${x} ${y}) scale(${scale} ${-scale})">${outlines.join('')}</g>`;
}

function wrap(text: string, size: number, width: number) {
  const fits = (line: string) => (font().layout(line).advanceWidth * size) / font().unitsPerEm <= width;
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length && fits(longer)) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}

export function svgOf({ glyph: name, width = 256, height = 256, colors, title, subTitle, ink = '#2F2B43' }: Drawing) {
  const isPortrait = height > width;
  const size = title ? Math.min(height * 0.62, width * 0.34) : Math.min(width, height) * (colors ? 0.56 : 1);
  const left = title && !isPortrait ? width - size * 1.2 : (width - size) / 2;
  const top = isPortrait ? height * 0.24 : (height - size) / 2;
  const ground = colors
    ? `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${colors[0]}"/><stop offset="1" stop-color="${colors[1]}"/></linearGradient></defs>
       <rect width="100%" height="100%" fill="url(#g)"/>
       <circle cx="${left + size / 2}" cy="${top + size / 2}" r="${size * 0.78}" fill="#fff" fill-opacity=".35"/>`
    : '';
  const margin = height * 0.12;
  const titleSize = height * 0.15;
  const room = left - margin * 1.5;
  const lines = [
    ...(title ? wrap(title, titleSize, room).map((text) => ({ text, size: titleSize })) : []),
    ...(subTitle ? wrap(subTitle, titleSize * 0.62, room).map((text) => ({ text, size: titleSize * 0.62 })) : []),
  ];
  const lineHeight = (line: { size: number }) => line.size * 1.25;
  let baseline = (height - lines.reduce((sum, line) => sum + lineHeight(line), 0)) / 2;
  const texts = lines.map((line) => {
    baseline += lineHeight(line);
    return words(line.text, margin, baseline - line.size * 0.3, line.size, ink);
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${ground}${glyph(name, left, top, size)}${texts.join('')}</svg>`;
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

const AVATARS: Record<string, string[]> = {
  male: [
    'boy',
    'man',
    'old-man',
    'man-beard',
    'man-curly-hair',
    'man-red-hair',
    'man-white-hair',
    'man-bald',
    'prince',
    'man-blonde-hair',
  ],
  female: [
    'girl',
    'woman',
    'old-woman',
    'woman-curly-hair',
    'woman-red-hair',
    'woman-white-hair',
    'woman-blonde-hair',
    'princess',
    'woman-with-headscarf',
    'woman-bald',
  ],
};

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
  const find: Record<string, (name: string) => Drawing | undefined> = {
    '/files/art/:name': (name) => drawings.get(name),
    '/media/icons/symptoms/:name': (name) => {
      const icon = symptomGlyph(name.replace(/\.png$/, ''));
      return icon ? { glyph: icon } : undefined;
    },
    '/media/avatars/:name': (name) => {
      const [, kind = '', number] = /^(male|female)_(\d{3})\.png$/.exec(name) ?? [];
      const face = AVATARS[kind]?.[Number(number) - 1];
      return face ? { glyph: face, width: 512, height: 512 } : undefined;
    },
  };
  for (const [url, drawingOf] of Object.entries(find)) {
    server.get<{ Params: { name: string } }>(url, async ({ params }, reply) => {
      const drawing = drawingOf(params.name);
      if (!drawing) return reply.callNotFound();
      return reply
        .type('image/png')
        .header('cache-control', 'public, max-age=604800')
        .send(await draw(drawing));
    });
  }
}
