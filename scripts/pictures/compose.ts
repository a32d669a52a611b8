import { glyphBody, linePath } from './icons';

/** What a picture shows: one of `glyph`, `line`, `text` and `art`, and what stands behind and beside it. */
export interface Recipe {
  /** A flat colour glyph. */
  glyph?: string;
  /** A thin line icon, in `color`. */
  line?: string;
  /** A number or a few letters, in `color`. */
  text?: string;
  /** A drawing of our own, on a square of 32. */
  art?: string;
  color?: string;
  /** Width of the line icon's strokes, on its own square of 24. */
  stroke?: number;
  /** What the shapes of a line icon are filled with. */
  fill?: string;
  /** The colour behind, and its shape. */
  on?: string;
  shape?: 'tile' | 'round' | 'full';
  /** The share of the square that the subject takes. */
  size?: number;
  turn?: number;
  /** A small picture at the lower right. */
  badge?: Recipe;
}

/** A picture put together from others: each at its centre, `size` wide. */
export interface Scene {
  width: number;
  height: number;
  back?: string;
  items: (Recipe & { x: number; y: number; width: number; opacity?: number })[];
}

const DIGITS: Record<string, string> = {
  0: 'M7 2C3.7 2 2 5.700 2 10s1.700 8 5 8 5-3.700 5-8-1.700-8-5-8z',
  1: 'M3.500 5.500 8 2v16',
  2: 'M2.500 6.500C2.500 3.800 4.500 2 7 2s4.500 1.800 4.500 4.300c0 1.800-1 3.100-2.300 4.500L2.300 18H12',
  3: 'M2.800 3.800C3.900 2.600 5.300 2 7 2c2.700 0 4.500 1.500 4.500 3.800S9.700 9.500 6.500 9.500c3.500 0 5.500 1.600 5.500 4.200S9.900 18 7 18c-2.100 0-3.800-.800-5-2.300',
  4: 'M9.500 18V2L1.800 13H12.500',
  5: 'M11 2H4l-.800 7.300C4.300 8.400 5.600 8 7 8c3 0 5 2 5 5s-2.100 5-5 5c-2 0-3.700-.700-4.800-2.200',
  6: 'M10.500 3C9.500 2.300 8.500 2 7.500 2 4 2 2 5.500 2 11.500 2 15.700 4 18 7 18s5-2.100 5-5-2-4.800-4.800-4.800C4.500 8.200 2.600 9.700 2 12',
  7: 'M2 2h10L5.500 18',
  8: 'M7 9.300c-2.600 0-4.300-1.400-4.300-3.600S4.400 2 7 2s4.300 1.500 4.300 3.700S9.600 9.300 7 9.300zm0 0c-3 0-5 1.700-5 4.300S4 18 7 18s5-1.800 5-4.400-2-4.300-5-4.300z',
  9: 'M3.500 17c1 .700 2 1 3 1 3.500 0 5.500-3.500 5.500-9.500C12 4.300 10 2 7 2S2 4.100 2 7s2 4.800 4.800 4.800c2.700 0 4.600-1.500 5.200-3.800',
};

/** Letters as strokes: every player of SVG files draws them alike, with no font at hand. */
function writing(text: string, color: string) {
  const advance = 15.5;
  const width = text.length * advance - 1.5;
  const scale = Math.min(1, 24 / width);
  const strokes = [...text].map((letter, index) => {
    const at = `translate(${round(index * advance)} 0)`;
    if (DIGITS[letter]) return `<path transform="${at}" d="${DIGITS[letter]}"/>`;
    const path = linePath(letter === '+' ? 'plus' : `letter-${letter.toLowerCase()}`);
    return `<path transform="${at} translate(-5 -2)" d="${path}"/>`;
  });
  const place = `translate(${round(16 - (width * scale) / 2)} ${round(16 - 10 * scale)}) scale(${round(scale)})`;
  return `<g transform="${place}" fill="none" stroke="${color}" stroke-width="2.800" stroke-linecap="round" stroke-linejoin="round">${strokes.join('')}</g>`;
}

const round = (value: number) => Math.round(value * 100) / 100;

function subject({ glyph, line, text, art, color = '#303136', stroke = 1.8, fill = 'none' }: Recipe) {
  if (glyph) return glyphBody(glyph);
  if (text) return writing(text, color);
  if (art) return art;
  if (!line) return '';
  return `<path transform="scale(1.3333)" d="${linePath(line)}" fill="${fill}" stroke="${color}" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round"/>`;
}

const BEHIND = {
  tile: (color: string) => `<rect width="32" height="32" rx="9" fill="${color}"/>`,
  round: (color: string) => `<circle cx="16" cy="16" r="16" fill="${color}"/>`,
  full: (color: string) => `<rect width="32" height="32" fill="${color}"/>`,
};

function placed(body: string, x: number, y: number, scale: number, turn = 0) {
  if (!body || (scale === 1 && !turn && x === 16 && y === 16)) return body;
  const rotate = turn ? ` rotate(${turn} 16 16)` : '';
  return `<g transform="translate(${round(x - 16 * scale)} ${round(y - 16 * scale)}) scale(${round(scale)})${rotate}">${body}</g>`;
}

/** The inside of a picture, on a square of 32. */
export function draw(recipe: Recipe): string {
  const { on, shape = 'tile', badge, turn } = recipe;
  const size = recipe.size ?? (on ? 0.62 : 1);
  const main = placed(subject(recipe), 16, 16, size, turn);
  return `${on ? BEHIND[shape](on) : ''}${main}${badge ? placed(draw(badge), 24.5, 24.5, 0.46) : ''}`;
}

const file = (width: number, height: number, shown: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${round(width * shown)}" height="${round(height * shown)}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

/** The text of an SVG file. */
export function compose(recipe: Recipe | Scene): string {
  if (!('items' in recipe)) return file(32, 32, 3, draw(recipe));
  const { width, height, back = '', items } = recipe;
  const drawn = items.map(({ x, y, width: across, opacity, ...item }) => {
    const body = placed(draw(item), x, y, across / 32);
    return opacity ? `<g opacity="${opacity}">${body}</g>` : body;
  });
  return file(width, height, 1, back + drawn.join(''));
}
