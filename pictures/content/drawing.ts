import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { create, type Font } from 'fontkit';
import { draw, type Recipe } from '../compose';
import { tint } from '../recipes';

/** The pieces of which banners and slides are put together. All measures are points of the app's screen. */

const require = createRequire(import.meta.url);
const fontOf = (file: string) => create(readFileSync(require.resolve(`@expo-google-fonts/${file}.ttf`))) as Font;
const OUTFIT = {
  regular: fontOf('outfit/400Regular/Outfit_400Regular'),
  medium: fontOf('outfit/500Medium/Outfit_500Medium'),
  semibold: fontOf('outfit/600SemiBold/Outfit_600SemiBold'),
};
/** For Hindi, which Outfit doesn't have. */
const NOTO = {
  regular: fontOf('noto-sans/400Regular/NotoSans_400Regular'),
  medium: fontOf('noto-sans/500Medium/NotoSans_500Medium'),
  semibold: fontOf('noto-sans/600SemiBold/NotoSans_600SemiBold'),
};

/** The run of a text in a font that has its letters. Hindi is named: a text may begin with a name in Latin letters. */
function shaped(text: string, weight: Weight) {
  const isHindi = /\p{Script=Devanagari}/u.test(text);
  const font = (isHindi ? NOTO : OUTFIT)[weight];
  return { run: font.layout(text, undefined, isHindi ? 'dev2' : null), unitsPerEm: font.unitsPerEm };
}

export const INK = '#303136';

type Weight = keyof typeof OUTFIT;
export interface Letters {
  size: number;
  color?: string;
  weight?: Weight;
  /** Where the text stands by its `x`. */
  align?: 'left' | 'middle' | 'right';
}

export function widthOf(text: string, { size, weight = 'regular' }: Letters) {
  const { run, unitsPerEm } = shaped(text, weight);
  return (run.advanceWidth * size) / unitsPerEm;
}

let wordOf = (text: string) => text;
/** Draws with other words in the place of every line. */
export function translated(translate: typeof wordOf, drawing: () => string): string {
  const before = wordOf;
  wordOf = translate;
  try {
    return drawing();
  } finally {
    wordOf = before;
  }
}

/** A line of text as outlines, standing on `y`. */
export function line(words: string, x: number, y: number, letters: Letters): string {
  const text = wordOf(words);
  const { size, color = INK, weight = 'regular', align = 'left' } = letters;
  const { run, unitsPerEm } = shaped(text, weight);
  let advance = 0;
  const outlines = run.glyphs.map((glyph, at) => {
    const { xAdvance, xOffset, yOffset } = run.positions[at]!;
    const outline = `<path transform="translate(${advance + xOffset} ${yOffset})" d="${glyph.path.toSVG()}"/>`;
    advance += xAdvance;
    return outline;
  });
  const scale = size / unitsPerEm;
  const left = x - { left: 0, middle: 0.5, right: 1 }[align] * advance * scale;
  return `<g fill="${color}" transform="translate(${left} ${y}) scale(${scale} ${-scale})">${outlines.join('')}</g>`;
}

function fill(text: string, width: number, letters: Letters): string[] {
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length && widthOf(longer, letters) <= width) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}

/** The text in as few lines as the width allows, all of them about as long: no word is left alone. */
export function wrap(text: string, width: number, letters: Letters): string[] {
  let lines = fill(text, width, letters);
  for (let room = width; room > 0; room -= 4) {
    const narrower = fill(text, room, letters);
    if (narrower.length > lines.length) break;
    lines = narrower;
  }
  return lines;
}

/** A subject of the picture tables, around its centre. */
export const subject = (recipe: Recipe, x: number, y: number, width: number) =>
  `<g transform="translate(${x - width / 2} ${y - width / 2}) scale(${width / 32})">${draw(recipe)}</g>`;

export const circle = (x: number, y: number, r: number, color: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}" fill-opacity="${opacity}"/>`;
export const box = (x: number, y: number, width: number, height: number, color: string, r = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${color}"/>`;

/** White and a little above the ground. */
export const card = (x: number, y: number, width: number, height: number, r = 22) =>
  `<g filter="url(#lifted)">${box(x, y, width, height, '#fff', r)}</g>`;
export const token = (recipe: Recipe, x: number, y: number, size: number) =>
  `<g filter="url(#lifted)">${circle(x, y, size / 2, '#fff')}</g>${subject(recipe, x, y, size * 0.62)}`;
export const badge = (recipe: Recipe, x: number, y: number, size: number, color: string) =>
  box(x - size / 2, y - size / 2, size, size, tint(color, 0.2), size * 0.3) + subject(recipe, x, y, size * 0.66);

export function picture(width: number, height: number, body: string, r = 0): string {
  const lifted = `<filter id="lifted" x="-30%" y="-30%" width="160%" height="170%"><feDropShadow dx="0" dy="5" stdDeviation="7" flood-color="#2b2850" flood-opacity=".13"/></filter>`;
  const shape = `<clipPath id="shape">${box(0, 0, width, height, '#fff', r)}</clipPath>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${lifted}${shape}</defs><g clip-path="url(#shape)">${body}</g></svg>`;
}
