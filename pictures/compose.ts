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
  /** Drawn without its colours, for what is switched off. */
  grey?: boolean;
  /** Another picture on top, `overY` down from the upper edge. */
  over?: Recipe;
  overY?: number;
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
  0: 'M7 2C3.7 2 2 5.7 2 10s1.7 8 5 8 5-3.7 5-8-1.7-8-5-8z',
  1: 'M3.5 5.5 8 2v16',
  2: 'M2.5 6.5C2.5 3.8 4.5 2 7 2s4.5 1.8 4.5 4.3c0 1.8-1 3.1-2.3 4.5L2.3 18H12',
  3: 'M2.8 3.8C3.9 2.6 5.3 2 7 2c2.7 0 4.5 1.5 4.5 3.8S9.7 9.5 6.5 9.5c3.5 0 5.5 1.6 5.5 4.2S9.9 18 7 18c-2.1 0-3.8-.8-5-2.3',
  4: 'M9.5 18V2L1.8 13H12.5',
  5: 'M11 2H4l-.8 7.3C4.3 8.4 5.6 8 7 8c3 0 5 2 5 5s-2.1 5-5 5c-2 0-3.7-.7-4.8-2.2',
  6: 'M10.5 3C9.5 2.3 8.5 2 7.5 2 4 2 2 5.5 2 11.5 2 15.7 4 18 7 18s5-2.1 5-5-2-4.8-4.8-4.8C4.5 8.2 2.6 9.7 2 12',
  7: 'M2 2h10L5.5 18',
  8: 'M7 9.3c-2.6 0-4.3-1.4-4.3-3.6S4.4 2 7 2s4.3 1.5 4.3 3.7S9.6 9.3 7 9.3zm0 0c-3 0-5 1.7-5 4.3S4 18 7 18s5-1.8 5-4.4-2-4.3-5-4.3z',
  9: 'M3.5 17c1 .7 2 1 3 1 3.5 0 5.5-3.5 5.5-9.5C12 4.3 10 2 7 2S2 4.1 2 7s2 4.8 4.8 4.8c2.7 0 4.6-1.5 5.2-3.8',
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
  return `<g transform="${place}" fill="none" stroke="${color}" stroke-width="2.8" stroke-linecap="round" stroke-linejoin="round">${strokes.join('')}</g>`;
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

const colourless = (body: string) =>
  body.replace(/#([0-9a-f]{6})\b/gi, (_, hex: string) => {
    const [red, green, blue] = [0, 2, 4].map((at) => Number.parseInt(hex.slice(at, at + 2), 16)) as [
      number,
      number,
      number,
    ];
    const light = Math.round(70 + (red * 0.3 + green * 0.59 + blue * 0.11) * 0.7);
    return `#${light.toString(16).padStart(2, '0').repeat(3)}`;
  });

/** The inside of a picture, on a square of 32. */
export function draw(recipe: Recipe): string {
  const { on, shape = 'tile', badge, turn, grey, over, overY = 16 } = recipe;
  const size = recipe.size ?? (on ? 0.62 : 1);
  const main = placed(subject(recipe), 16, 16, size, turn);
  const all = [
    on && BEHIND[shape](on),
    main,
    over && placed(draw(over), 16, overY, 1),
    badge && placed(draw(badge), 24.5, 24.5, 0.46),
  ];
  const body = all.filter(Boolean).join('');
  return grey ? colourless(body) : body;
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
